#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A row of a category grid, with a name ("text"), a picture ("icon") and perhaps a mark of its own for being
/// selected ("imageSelected").
template <class Value = ResearchItemPtr>
class AbstractSelectionItemResearch : public AbstractSelectionItem<Value> {
protected:
    void OnSetSelected(bool selected) override {
        if (imageSelected)
            imageSelected->setActive(selected);
    }

    Label& text = this->template attach<Label>("text");
    Picture& imageIcon = this->template attach<Picture>("icon");
    SceneObject* imageSelected = this->object().tryFind("imageSelected");
};

} // namespace bwk
