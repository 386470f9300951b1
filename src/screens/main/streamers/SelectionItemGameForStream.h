/*
 * Declares the list row for one game; the list base hands it a GamePtr, and the row copies what it
 * shows into its widgets.
 */
#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A game that streamers can be booked for.
class SelectionItemGameForStream : public AbstractSelectionItem<GamePtr> {
public:
    static constexpr char LAYOUT[] = "screens/main/streamers/GameForStreamRow";

private:
    void OnSetContent(const GamePtr& game, const std::any& setContentParams) override;
    void showGenre(Picture& image, const GameGenreType* genre);

    // These references are bound by name while the row is constructed, so renaming a node in the
    // layout needs the same change here.
    Label& textTitle = attach<Label>("textTitle");
    Label& textPlatform = attach<Label>("textPlatform");
    Picture& imagePlatform = attach<Picture>("imagePlatform");
    Picture& imageTopic = attach<Picture>("imageTopic");
    Picture& imageGenre1 = attach<Picture>("imageGenre1");
    Picture& imageGenre2 = attach<Picture>("imageGenre2");
};

} // namespace bwk
