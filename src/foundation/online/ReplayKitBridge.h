/*
 * Declares a bridge whose requests and answers are separate halves. A recording request raises a
 * "Pre" event and leaves `IsRecording` as it is; the `On...` handlers change the flags and raise
 * the events that tell the outcome. Whoever drives the bridge must therefore call those handlers,
 * or a request stays open.
 */
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Geometry.h"

#include <string_view>

namespace bwk {

// `errorFrom` casts the number it reads straight to this type, so the values must stay equal to
// the codes that arrive as text. A number without a name here can occur too, so a `switch` needs a
// default.
enum class ReplayKitError {
    RPRecordingErrorUnknown = -5800,
    RPRecordingErrorUserDeclined = -5801,
    RPRecordingErrorDisabled = -5802,
    RPRecordingErrorFailedToStart = -5803,
    RPRecordingErrorFailed = -5804,
    RPRecordingErrorInsufficientStorage = -5805,
    RPRecordingErrorInterrupted = -5806,
    RPRecordingErrorContentResize = -5807,
    RPRecordingErrorBroadcastInvalidSession = -5808,
    RPRecordingErrorSystemDormancy = -5809,
};

enum class WidgetAnchor { TopLeft, TopRight, BottomLeft, BottomRight, Custom };

/// The menus' line to the operating system's screen recorder and broadcaster.
///
/// This platform has neither: requests only announce themselves, and no answer comes.
class ReplayKitBridge {
public:
    bool IsReplayKitAvailable() const { return false; }
    bool IsBroadcastAvailable() const { return false; }

    // Record.
    void StartRecording() { PreStart(); }
    // `IsRecording` stays true until one of the two stop handlers runs.
    void StopRecording() { PreStop(); }
    void StopRecordingAndShowPreview();
    void ShowPreview() { PreShowPreview(); }
    void Discard() { PreDiscard(); }

    // Broadcast.
    void SelectBroadcastingService() {}
    void StartBroadcast() {}
    void StopBroadcast() {}
    // Takes effect at once, without an event and without asking whether a broadcast is running.
    void PauseBroadcast() { IsBroadcastPaused = true; }
    void ResumeBroadcast() { IsBroadcastPaused = false; }

    // The recorder's answers. An error is its code in decimal digits.
    void OnPreStartRecording() { PreStart(); }
    void OnStartRecordingSuccess();
    void OnStartRecordingFailure(std::string_view error);
    // Raises the same event as `StopRecording`, so a listener may hear `PreStop` twice for one
    // stop if both are called.
    void OnPreStopRecording() { PreStop(); }
    void OnStopRecordingSuccess();
    void OnStopRecordingFailure(std::string_view error);
    void OnDiscardRecordingSuccess() { Discarded(); }
    void OnPreviewRecordingCompleted();
    void OnSelectBroadcastServiceSuccess() { BroadcastServiceSelected(); }
    void OnSelectBroadcastServiceFailure(std::string_view error);
    void OnStartBroadcastSuccess();
    void OnStartBroadcastFailure(std::string_view error);
    void OnStopBroadcastSuccess();
    void OnStopBroadcastFailure(std::string_view error);
    void OnBroadcastFinishedSuccess();
    void OnBroadcastFinishedFailure(std::string_view error);

    // Where the recorder's own controls go on a screen of the given size.
    float CalculateFinalWidgetSize(Vec2 screen) const;
    Vec2 CalculateFinalWidgetPosition(Vec2 screen) const;

    Event<> PreStart, Started, PreStop, Stopped, PreShowPreview, PreviewCompleted, PreDiscard, Discarded;
    Event<> BroadcastServiceSelected, BroadcastStarted, BroadcastStopped, BroadcastFinished;
    // The failure events carry the parsed code, and the flags have already been reset when they
    // are raised.
    Event<ReplayKitError> StartFailed, StopFailed;
    Event<ReplayKitError> BroadcastServiceSelectionFailed, BroadcastStartFailed, BroadcastStopFailed,
        BroadcastFinishFailed;

    // Decides two things: whether a preview follows each successful stop, and whether the handlers
    // keep `isReplayKitNativeUIVisible` up to date.
    bool useNativeOverlay = true;
    WidgetAnchor widgetAnchor = WidgetAnchor::TopRight;
    // An offset from the anchored corner, in the units of the screen size. At a right-hand anchor
    // a negative x moves the controls inwards.
    Vec2 widgetPosition;
    // Counts only while `isWidgetSizeRelative` is false; otherwise `widgetSizeRelative`, a share
    // of the screen's height, is used.
    float widgetSize = 100;
    float widgetSizeRelative = 0.1f;
    bool isWidgetSizeRelative = true;

    // Goes false when a recording has stopped and true again once its preview is done.
    bool isReplayKitNativeUIVisible = false;
    // A request for a preview that waits for the recording to stop; either outcome of the stop
    // clears it.
    bool ShowPreviewImmediately = false;
    bool IsRecording = false;
    bool IsBroadcasting = false;
    bool IsBroadcastPaused = false;

private:
    void setBroadcasting(bool broadcasting);
};

} // namespace bwk
