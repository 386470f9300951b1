#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A genre for one of a game's two slots. Its parameter is the genre now in that slot; the other slot's is refused.
class SelectionItemGenre : public AbstractSelectionItem<const GameGenreType*> {
public:
    bool IsSelectable() override;

private:
    void OnSetContent(const GameGenreType* const& genre, const std::any& setContentParams) override;
};

} // namespace bwk
