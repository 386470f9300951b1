#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

struct CashLogEntry;

/// One gain or loss in the log beside the company's cash.
class WidgetCashLog : public CachedComponentsBehaviour {
public:
    static constexpr char LAYOUT[] = "ui/CashLogEntry";

    void SetCashLogEntry(const CashLogEntry& entry);
    /// From 0, slid out and transparent, to 1, in its place.
    void UpdateAnimation(float arrival) { object().set("arrival", arrival); }
    /// The share of its height that it takes in the log.
    void SetHeight01(float share);

private:
    Label& textAmount = attach<Label>("amount");
    Label& textLabel = attach<Label>("label");
};

} // namespace bwk
