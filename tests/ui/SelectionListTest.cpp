#include "InterfaceFixture.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "ui/lists/SelectionListController.h"

#include <numeric>

namespace bwk {

namespace {

using testing::ElementsAre;

/// The tens are its group. 13 cannot be chosen, and 14 never toggles.
class NumberRow : public AbstractSelectionItem<int> {
public:
    bool IsSelectable() override { return Content() != 13; }

private:
    void OnSetContent(const int& number, const std::any&) override {
        button->SetText(std::to_string(number));
        multiSelectionGroup = std::to_string(number / 10);
        if (number == 14)
            toggleModeOverride = ToggleModeOverride::OverrideToFalse;
    }
};

class SelectionListTest : public InterfaceFixture {
protected:
    using List = SelectionListController<NumberRow>;

    void fill(std::vector<int> values, float delay = 0, List::Params options = {}) {
        list.Populate(
            TestApplication::testLayout("ExampleRow"), rows, std::move(values), delay,
            [this](NumberRow& row) { heard.push_back(row.Content()); }, std::move(options));
    }
    void tap(std::initializer_list<int> numbers) {
        for (int number : numbers)
            app.tap(app.findText(std::to_string(number)));
    }
    std::vector<int> selected() const {
        std::vector<int> numbers;
        for (const NumberRow* row : list.Items(rows)) {
            if (row->object().get<bool>("selected"))
                numbers.push_back(row->Content());
        }
        return numbers;
    }
    static std::vector<int> upTo(int count) {
        std::vector<int> numbers(count);
        std::iota(numbers.begin(), numbers.end(), 1);
        return numbers;
    }

    SceneObject& screen = (start(), app.show(TestApplication::testLayout("ExampleScreen")));
    SceneObject& rows = screen.find("rows");
    List list;
    /// A number for each selection, and its negative for each deselection.
    std::vector<int> heard;
    Subscription deselections =
        list.OnItemDeselectedCallback.subscribe([this](NumberRow& row) { heard.push_back(-row.Content()); });
};

TEST_F(SelectionListTest, OneRowIsSelectedAtATime) {
    fill({1, 2, 13});
    tap({1, 1, 2, 13});
    EXPECT_THAT(heard, ElementsAre(1, 1, -1, 2));
    EXPECT_THAT(selected(), ElementsAre(2));
}

TEST_F(SelectionListTest, ARowsOwnToggleModeDoesNotStickToItsNextContent) {
    list.IsToggleModeEnabled = true;
    fill({14});
    tap({14, 14});
    fill({1});
    tap({1, 1});
    EXPECT_THAT(heard, ElementsAre(14, 14, 1, -1));
    EXPECT_EQ(list.SelectedItem(), nullptr);
}

TEST_F(SelectionListTest, EachGroupKeepsOneRow) {
    list.IsGroupSelectionModeEnabled = true;
    fill({1, 2, 11});
    tap({1, 11, 2, 2});
    EXPECT_THAT(heard, ElementsAre(1, 11, -1, 2));
    EXPECT_THAT(selected(), ElementsAre(2, 11));

    list.IsToggleModeEnabled = true;
    tap({2});
    EXPECT_THAT(selected(), ElementsAre(11));
}

TEST_F(SelectionListTest, RowsAreReusedWithoutTheirOldState) {
    fill(upTo(100), 0, {.autoSelectFirstItem = true});
    EXPECT_THAT(selected(), ElementsAre(1));
    const std::vector<NumberRow*> first = list.Items(rows);
    first[5]->SetIsInteractable(false);

    fill(upTo(100));
    EXPECT_THAT(list.Items(rows), testing::UnorderedElementsAreArray(first));
    EXPECT_THAT(selected(), testing::IsEmpty());
    EXPECT_TRUE(first[5]->button->IsInteractable());
    EXPECT_THAT(app.textOf(rows), testing::StartsWith("1\n2\n3\n"));
}

TEST_F(SelectionListTest, ANewFillStopsASlowOne) {
    int finished = 0;
    fill(upTo(50), 0.1f, {.OnPopulateFinished = [&] { finished += 100; }});
    EXPECT_EQ(list.Items(rows).size(), 1u);
    app.advance(0.5);
    fill({7, 8}, 0.1f, {.OnPopulateFinished = [&] { ++finished; }});
    app.advance(10);
    EXPECT_EQ(app.textOf(rows), "7\n8");
    EXPECT_EQ(finished, 1);
}

TEST_F(SelectionListTest, ARowThatIsNotDrawnYetTakesNoClickFromTheFirst) {
    fill(upTo(20), 0.01f);
    app.frame();
    app.scene().canvas().relayout();
    const Vec2 first = app.findText("1").canvasRect().center();
    app.frame();
    RemoteControl::press(first);
    RemoteControl::release(first);
    EXPECT_THAT(heard, ElementsAre(1));
}

TEST_F(SelectionListTest, ScrollsToTheWantedRow) {
    ScrollView& view = screen.find("list").getOrAdd<ScrollView>();
    fill(upTo(41), 0.1f, {.autoScrollToItem = 21, .scrollRect = &view});
    EXPECT_EQ(list.Items(rows).size(), 41u);
    app.frames(3);
    EXPECT_NEAR(view.normalizedPosition(), 0.5, 0.01);
}

TEST_F(SelectionListTest, ALyingListSharesItsHeightAndSaysWhenItIsEmpty) {
    screen.setActive(false);
    SceneObject& strip = app.show(TestApplication::testLayout("ExampleStrip"));
    app.advance(0.3);
    EXPECT_EQ(app.textOf("list"), "Nothing on offer");

    list.Populate(TestApplication::testLayout("ExampleRow"), strip.find("rows"), upTo(12), 0, {});
    screenshot("interface_strip");
    EXPECT_THAT(app.textOf("list"), testing::EndsWith("12"));
    EXPECT_EQ(app.find("item_000").position().x, app.find("item_001").position().x);
    EXPECT_EQ(app.find("item_000").position().y, app.find("item_002").position().y);
    tap({12});
    EXPECT_EQ(list.SelectedItem()->Content(), 12);
}

TEST_F(SelectionListTest, FillsRowsThatAlreadyStandThere) {
    for (int i = 0; i < 3; ++i)
        rows.spawn<NumberRow>(TestApplication::testLayout("ExampleRow"));
    list.PopulateWithExisting(rows, {4, 5}, 0, [this](NumberRow& row) { heard.push_back(row.Content()); });
    tap({5});
    EXPECT_EQ(app.textOf(rows), "4\n5");
    EXPECT_THAT(heard, ElementsAre(5));
}

} // namespace

} // namespace bwk
