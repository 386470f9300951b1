/*
 * Fills the cheat menu's pages with buttons, groups and entries, made through one shared builder.
 * The main page makes a button for each page that is not hidden and remembers it by the page's
 * address, so the same pages can later be handed back for removal. A page view goes through its
 * groups, and a group through its cheats, opening enumerators into blocks and passing the rest to
 * buildCheatEntryView.
 */
#include "debug/cheats/views/CheatPageViews.h"

#include "debug/cheats/views/CheatEntryViews.h"
#include "engine/canvas/Markup.h"
#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Label.h"

namespace bwk {
namespace {

class CheatSplitterView : public Component {
public:
    static constexpr char TEMPLATE[] = "CheatSplitterView";
};

class CheatButtonView : public Button {
public:
    static constexpr char TEMPLATE[] = "CheatButtonView";

    explicit CheatButtonView(const CheatPage& page) {
        // The name and context are escaped before the size tag is joined to them, so that only the
        // tag acts as markup.
        const std::string context =
            page.Context ? "\n<size=50%>context: " + Markup::escape(*page.Context) + "</size> " : "";
        attach<Label>("text").setText(Markup::escape(page.Name) + context);
    }
};

class CheatGroupView : public Component {
public:
    static constexpr char TEMPLATE[] = "CheatGroupView";

    CheatGroupView(const CheatGroupReference& group, CheatViewBuilder& builder) : builder(builder) {
        attach<Label>("title").setPlainText(group.Name);
        for (const CheatMethodReference& cheat : group.CheatReferences)
            CreateCheatView(cheat);
    }

private:
    void CreateCheatView(const CheatMethodReference& cheat) {
        if (cheat.IsHidden)
            return;
        if (cheat.MethodType == CheatMethodTypes::Enumerator)
            createEnumeratorBlock(cheat);
        else
            buildCheatEntryView(cheat, object(), builder);
    }

    /// The entries of each value, between separators.
    void createEnumeratorBlock(const CheatMethodReference& enumerator) {
        // Grouped by LinkId in ascending order: links 2, 0, 2 give a block for 0, then one for 2
        // with its two entries in their listed order. That takes three splitters, one before the
        // first block and one after each.
        std::map<int, std::vector<const CheatMethodReference*>> entriesByValue;
        for (const CheatMethodReference* entry : enumerator.Dependencies)
            entriesByValue[entry->LinkId].push_back(entry);

        const CheatViewStyle style{enumerator.ColorScheme, enumerator.CustomViewId};
        builder.BuildView<CheatSplitterView>(object(), style);
        for (const auto& [index, entries] : entriesByValue) {
            // Going back through CreateCheatView leaves out hidden entries and gives a nested
            // enumerator a block of its own.
            for (const CheatMethodReference* entry : entries)
                CreateCheatView(*entry);
            builder.BuildView<CheatSplitterView>(object(), style);
        }
    }

    CheatViewBuilder& builder;
};

} // namespace

void CheatMainPageView::CreateQuickAccess(const CheatPage& page) {
    if (!page.Groups.empty())
        builder.BuildView<CheatPageView>(object(), {}, page, builder);
}

void CheatMainPageView::CreateCheatViews(const CheatPages& pages) {
    for (const auto& page : pages) {
        if (page->IsHidden)
            continue;
        if (auto* button = builder.BuildView<CheatButtonView>(object(), {page->ColorScheme}, *page)) {
            // The handler holds a share of the page, so the page lives at least as long as the
            // handler.
            button->setAction([this, page] { OnPageSelected(page); });
            buttons[page.get()] = button;
        }
    }
}

void CheatMainPageView::DisposeCheatViews(const CheatPages& pages) {
    // For a page without a button, such as a hidden one, extract gives an empty node and nothing
    // happens.
    for (const auto& page : pages)
        if (const auto button = buttons.extract(page.get()))
            button.mapped()->object().destroy();
}

CheatPageView::CheatPageView(const CheatPage& page, CheatViewBuilder& builder) {
    attach<Label>("title").setPlainText(page.Name);
    for (const CheatGroupReference& group : page.Groups) {
        builder.BuildView<CheatGroupView>(object(), {}, group, builder);
        builder.BuildView<CheatSplitterView>(object(), {});
    }
}

} // namespace bwk
