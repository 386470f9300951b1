#pragma once

#include "ui/widgets/booths/WidgetBoothPicture.h"

#include <deque>

namespace bwk {

/// The company's booth, and the crowd in front.
class WidgetConventionBooth : public WidgetBoothPicture {
public:
    static constexpr int SMALL_BOOTH = 1;
    static constexpr int MEDIUM_BOOTH = 2;
    static constexpr int LARGE_BOOTH = 3;
    static constexpr int OWN_CONVENTION = 4;
    static constexpr std::size_t MAX_VISITOR_OBJS = 200;

    /// Starts with nobody there.
    void Setup(const Booth& booth);
    /// Fades a figure in. In a full hall, it is the one that came first. Takes a draw of the company's generator.
    void AddVisitor(float fadeSeconds);
    void ClearVisitors();

private:
    /// Where a visitor stands, from the centre of the visitor area and with y running down.
    struct Spot {
        Vec2 position;
        float scale = 1;
    };
    struct Visitor {
        Picture* figure;
        Vec2 place;
        std::string look;
    };

    Spot GetRandomTransform(const BoothArea& area) const;
    const std::vector<std::string>& picturesFor(const Spot& spot, const BoothArea& area) const;
    /// Keeps a visitor from standing in another one, and above all in a twin.
    Spot findRoom(Spot spot, const BoothArea& area, const std::string& look) const;
    Visitor& GetVisitorsObject();

    SceneObject& crowd = child("crowd");
    /// In the order of their arrival.
    std::deque<Visitor> visitors;
    std::size_t arrivals = 0;
};

} // namespace bwk
