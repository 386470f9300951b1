#pragma once

#include "ui/UIComponent.h"

namespace bwk {

class FounderLook;

/// The founder at the desk, put together from one picture for each layer, and their face beside it.
class WidgetFounderPreview : public UIComponent {
public:
    void show(const FounderLook& look);

private:
    void drawImage(const char* layer, const std::string& picture);
};

} // namespace bwk
