/*
 * Translates the recorder's answers into flags and events. Each handler that changes flags does so
 * before it raises its main event, so a listener that looks at `IsRecording` or `IsBroadcasting`
 * sees the new state. Failures take the same path and carry an error code parsed from text. The
 * last part works out where the recorder's controls go, from the anchor, the offset and the size.
 */
#include "foundation/online/ReplayKitBridge.h"

#include <charconv>

namespace bwk {
namespace {

ReplayKitError errorFrom(std::string_view text) {
    // `from_chars` leaves `code` alone when it finds no number or one too large for an int, so
    // "abc" gives the unknown error, while "-5803" gives `RPRecordingErrorFailedToStart`.
    auto code = static_cast<int>(ReplayKitError::RPRecordingErrorUnknown);
    std::from_chars(text.data(), text.data() + text.size(), code);
    return ReplayKitError{code};
}

} // namespace

void ReplayKitBridge::StopRecordingAndShowPreview() {
    if (!IsRecording) {
        ShowPreview();
        return;
    }
    StopRecording();
    // The preview has to wait until the recording has ended, so this leaves a note for
    // `OnStopRecordingSuccess`.
    ShowPreviewImmediately = true;
}

void ReplayKitBridge::OnStartRecordingSuccess() {
    IsRecording = true;
    Started();
}

void ReplayKitBridge::OnStartRecordingFailure(std::string_view error) {
    IsRecording = false;
    StartFailed(errorFrom(error));
}

void ReplayKitBridge::OnStopRecordingSuccess() {
    IsRecording = false;
    Stopped();
    if (useNativeOverlay)
        isReplayKitNativeUIVisible = false;
    // With the native overlay a preview follows each successful stop, otherwise only one that
    // asked for it. The note is cleared before the preview, so one request counts once.
    if (useNativeOverlay || ShowPreviewImmediately) {
        ShowPreviewImmediately = false;
        ShowPreview();
    }
}

void ReplayKitBridge::OnStopRecordingFailure(std::string_view error) {
    IsRecording = false;
    // Forgets the request, or a later plain stop would bring up a preview that nobody asked for.
    ShowPreviewImmediately = false;
    StopFailed(errorFrom(error));
}

void ReplayKitBridge::OnPreviewRecordingCompleted() {
    if (useNativeOverlay)
        isReplayKitNativeUIVisible = true;
    PreviewCompleted();
}

void ReplayKitBridge::OnSelectBroadcastServiceFailure(std::string_view error) {
    BroadcastServiceSelectionFailed(errorFrom(error));
}

void ReplayKitBridge::OnStartBroadcastSuccess() {
    setBroadcasting(true);
    BroadcastStarted();
}

void ReplayKitBridge::OnStartBroadcastFailure(std::string_view error) {
    setBroadcasting(false);
    BroadcastStartFailed(errorFrom(error));
}

void ReplayKitBridge::OnStopBroadcastSuccess() {
    setBroadcasting(false);
    BroadcastStopped();
}

void ReplayKitBridge::OnStopBroadcastFailure(std::string_view error) {
    setBroadcasting(false);
    BroadcastStopFailed(errorFrom(error));
}

void ReplayKitBridge::OnBroadcastFinishedSuccess() {
    setBroadcasting(false);
    BroadcastFinished();
}

void ReplayKitBridge::OnBroadcastFinishedFailure(std::string_view error) {
    setBroadcasting(false);
    BroadcastFinishFailed(errorFrom(error));
}

float ReplayKitBridge::CalculateFinalWidgetSize(Vec2 screen) const {
    // With the defaults, a screen 1080 high gives 0.1 * 1080 = 108; the width plays no part.
    return isWidgetSizeRelative ? widgetSizeRelative * screen.y : widgetSize;
}

Vec2 ReplayKitBridge::CalculateFinalWidgetPosition(Vec2 screen) const {
    const float size = CalculateFinalWidgetSize(screen);
    const bool atRight = widgetAnchor == WidgetAnchor::TopRight || widgetAnchor == WidgetAnchor::BottomRight;
    const bool atBottom = widgetAnchor == WidgetAnchor::BottomLeft || widgetAnchor == WidgetAnchor::BottomRight;
    // On a 1920 by 1080 screen with size 108, `TopRight` starts at x = 1920 - 108 = 1812 and y =
    // 0, and `widgetPosition` is added to that. `TopLeft` and `Custom` use `widgetPosition` as it
    // stands.
    return widgetPosition + Vec2{atRight ? screen.x - size : 0, atBottom ? screen.y - size : 0};
}

// Clears the pause on each start, end or failure, so that a new broadcast never begins as paused.
void ReplayKitBridge::setBroadcasting(bool broadcasting) {
    IsBroadcasting = broadcasting;
    IsBroadcastPaused = false;
}

} // namespace bwk
