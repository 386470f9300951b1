#pragma once

#include "engine/core/Event.h"
#include "engine/core/routines/Scheduler.h"
#include "engine/scene/Handle.h"
#include "office/OfficePanels.h"

#include <deque>

namespace bwk {

class BlurBehindQuillmoor;
class Stage;

/// The player's view of the office. It follows a dragging finger, settles on a zone, and keeps the company told of the
/// zone that is being looked at.
class GameCamera {
public:
    enum class State { Regular, CreateNewCompany };

    GameCamera(PresentationServices& services, Stage& stage) : services(services), stage(stage), panels(services) {}
    void Initialize();
    /// Once a frame, while there is a company and a room to look at.
    void update();

    // Where it looks.
    void SetState(State state);
    /// Zone 0 is the hardware lab, 1 the office and 2 the R&D lab; none stands for the office.
    void scrollToZone(std::optional<int> zone, bool animate);
    Vec2 CamPositionXY() const;
    /// In canvas units.
    Vec2 WorldToScreenPoint(Vec2 worldPoint) const;
    /// Frames the room that the stage shows.
    void UpdateCameraSize() const;

    /// Whether the current or latest touch has dragged the office, and so is no tap.
    bool wasDragged() const;

    // On a phone, the office makes way for the screen of a finished game.
    bool IsGameFinishPosition() const { return isGameFinishPosition; }
    void SetIsGameFinishPosition(bool value);

    // The blur behind dialogs. Behind any screen but the main one it stays on, whatever closes in front of that.
    bool IsBlurEnabled() const;
    void SetIsBlurEnabled(bool enabled);
    Event<bool> OnBlurEnabledChanged;

private:
    /// The pointer's x as a share of the view's width, and when it was there.
    struct TouchSample {
        float touchPosXRelative;
        double time;
    };

    float restingY() const;
    bool isOnMainScreen() const;
    bool mayBeDragged() const;
    void followTouch();
    void beginDrag();
    float distanceAhead() const;
    float distanceFromStart() const;
    void drag(float canvasDistance);
    void settle();
    float swipeSpeed() const;
    void glide() const;
    std::pair<float, float> openStretch() const;
    int zoneAhead() const;

    PresentationServices& services;
    Stage& stage;
    OfficePanels panels;
    Handle<BlurBehindQuillmoor> blurBehind;
    float posCameraTargetX = 0;
    bool isDragging = false;
    int zoneBeforeDrag = 0;
    float xBeforeDrag = 0;
    /// How far the touch has been followed.
    float followedToX = 0;
    float distanceDragged = 0;
    std::deque<TouchSample> touchHistory;
    bool isGameFinishPosition = false;
    Subscription resizing;
    RoutineGroup lifting;
};

} // namespace bwk
