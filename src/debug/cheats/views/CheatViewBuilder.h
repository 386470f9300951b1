#pragma once

#include "debug/cheats/CheatColors.h"
#include "engine/scene/Component.h"

#include <set>

namespace bwk {

/// How one view differs from its template.
struct CheatViewStyle {
    CheatColorScheme colors{};
    std::string customViewId{};
};

/// Makes the cheat menu's views. Its layout holds a template for each, named by the view's `TEMPLATE`.
class CheatViewBuilder : public Component {
public:
    /// Throws when the layout is missing.
    static CheatViewBuilder& create(SceneObject& parent);

    /// Null, with an error, when there is no template for it.
    template <class View, class... Args>
    View* BuildView(SceneObject& parent, const CheatViewStyle& style, Args&&... args) {
        SceneObject* view = instantiate(View::TEMPLATE, parent, style);
        return view ? &view->add<View>(std::forward<Args>(args)...) : nullptr;
    }

private:
    SceneObject* instantiate(const std::string& templateName, SceneObject& parent, const CheatViewStyle& style);
    Template GetView(const std::string& templateName, const std::string& customViewId);

    /// Each is reported once.
    std::set<std::string> missingCustomViews;
};

} // namespace bwk
