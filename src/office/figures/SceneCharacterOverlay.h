#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"

namespace bwk {

class Character;

/// A staff member's place in the world, with the name tag. The figure's sprites hang from it.
class SceneCharacterOverlay : public UIComponent {
public:
    static constexpr char LAYOUT[] = "office/SceneCharacterOverlay";

    /// The player goes without a name; an expert wears the icon of their field.
    void refreshName(const Character& character);

private:
    SceneObject& transformName = child("transformName");
    Label& textName = attach<Label>("textName");
    Picture& iconExpert = attach<Picture>("iconExpert");
};

} // namespace bwk
