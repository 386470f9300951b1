/*
 * Builds the on-screen control for a cheat entry and keeps it in step with the entry.
 * `buildCheatEntryView` picks a view class by the entry's kind, and `Initialize` then subscribes
 * to the listeners, shows the current value and connects the controls, in that order. From then on
 * data flows two ways: a listener's event leads to `Refresh`, which runs the entry or its getter
 * and shows the result, while the user's action runs the entry or its operation. The views share
 * no state with each other beyond the entries they refer to.
 */
#include "debug/cheats/views/CheatEntryViews.h"

#include "debug/cheats/views/CheatInputViews.h"
#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/Slider.h"
#include "engine/core/Log.h"

#include <fmt/format.h>

namespace bwk {
namespace {

using Kind = CheatMethodTypes;

// The conversion comes first because `std::get` throws unless the value really holds a bool.
bool isTrue(const CheatValue& value) {
    return std::get<bool>(convertCheatValue(value, CheatType::Boolean));
}

/// Shows one entry, and keeps up with the events of its listeners even while the menu is hidden.
class CheatEntryView : public Component {
public:
    explicit CheatEntryView(const CheatMethodReference& cheat) : cheat(cheat) {}

    // Separate from the constructor because it calls virtual methods: during construction of this
    // base they wouldn't reach the derived class, whose members don't exist yet either.
    void Initialize() {
        object().setName(cheat.Id);
        object().set("caption", cheat.Name);
        // Dependencies without an event, such as plain getters, are skipped. They supply a value
        // but can't announce a change.
        for (const CheatMethodReference* dependency : cheat.Dependencies)
            if (dependency->changes)
                listen(*dependency->changes, [this] { Refresh(); });
        Refresh();
        // Only now, or showing the current value would apply the cheat.
        bindControls();
    }

protected:
    // Both hooks do nothing by default, since some views have no value to show and others have no
    // controls.
    virtual void Refresh() {}
    virtual void bindControls() {}

    // Held by reference, so the entry must outlive its view.
    const CheatMethodReference& cheat;
    // Null when the entry names no data getter. It is initialized from `cheat`, and so has to be
    // declared after it.
    const CheatMethodReference* getter = cheat.firstDependency(Kind::DataGetter);
};

class CheatOperationView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatOperationView";

    CheatOperationView(const CheatMethodReference& entry, CheatViewBuilder& builder) : CheatEntryView(entry) {
        // A linked entry gets no input for its first parameter. With three parameters, inputs are
        // built for the second and third.
        for (std::size_t index = cheat.isLinked ? 1 : 0; index < cheat.ParametersInfo.size(); ++index)
            inputs.push_back(buildInput(cheat.ParametersInfo[index], builder));
    }

private:
    ACheatInputView* buildInput(const CheatParameter& parameter, CheatViewBuilder& builder) {
        SceneObject& root = child("inputs");
        switch (parameter.type) {
            case CheatType::Boolean: return builder.BuildView<CheatBooleanInputView>(root, {}, parameter);
            case CheatType::Enumeration:
            case CheatType::Choice:
                // The options belong to the entry and not to the parameter, so two choice
                // parameters of one entry would offer the same list.
                return builder.BuildView<CheatDropDownView>(root, {cheat.ColorScheme}, parameter.name, cheat.options());
            default: return builder.BuildView<CheatTextInputView>(root, {}, parameter);
        }
    }

    void bindControls() override {
        attach<Button>("apply").setAction([this] { apply(); });
    }

    // All or nothing: one missing or invalid input ends the call before the cheat is run.
    void apply() const {
        // For a linked entry the first argument is a default value that holds the place of the
        // skipped parameter, so the others keep their positions.
        CheatArguments arguments(cheat.isLinked ? 1 : 0);
        for (const ACheatInputView* input : inputs) {
            if (!input || !input->IsValid())
                return;
            arguments.push_back(input->InputValue());
        }
        cheat.Execute(arguments);
    }

    std::vector<ACheatInputView*> inputs;
};

class CheatDataGetterView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatDataGetterView";
    using CheatEntryView::CheatEntryView;

private:
    void Refresh() override { object().set("value", cheatText(cheat.Execute())); }
};

class CheatMessageView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatMessageView";
    using CheatEntryView::CheatEntryView;

private:
    // A result of another type leaves the view as it was. A message of type `None` hides the view,
    // and a later one of another type brings it back.
    void Refresh() override {
        const CheatValue result = cheat.Execute();
        if (const auto* message = std::get_if<CheatMessageData>(&result)) {
            setActive(message->MessageType != CheatMessageTypes::None);
            object().set("value", message->Message);
            object().set("messageType", static_cast<int>(message->MessageType));
        }
    }
};

class CheatImageGetterView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatImageGetterView";
    using CheatEntryView::CheatEntryView;

private:
    void Refresh() override {
        const std::string name = cheatText(cheat.Execute());
        // Both fields are set every time, so a picture clears an earlier error text and the other
        // way round.
        const bool exists = !name.empty() && Picture::exists(name);
        object().set("picture", exists ? name : "");
        object().set("value", exists ? "" : "Image \"" + name + "\" not found!");
    }
};

class CheatToggleView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatToggleView";
    using CheatEntryView::CheatEntryView;

private:
    // Shows "off" when the entry has no getter.
    void Refresh() override { object().set("isOn", getter && isTrue(getter->Execute())); }

    void bindControls() override {
        // Doesn't change the switch itself. The new state appears when a listener among the
        // dependencies raises its event, so a toggle needs both a getter and a listener.
        attach<Button>("switch").setAction([this] { cheat.Execute(); });
    }
};

class CheatSliderView : public CheatEntryView {
public:
    static constexpr char TEMPLATE[] = "CheatSliderView";
    using CheatEntryView::CheatEntryView;

private:
    void Refresh() override {
        if (getter)
            slider.setValue(
                static_cast<float>(std::get<double>(convertCheatValue(getter->Execute(), CheatType::Float))));
        else
            Log::error(fmt::format("Cheat slider {} (id {}) missing getter method dependency!", cheat.Name, cheat.Id));
    }

    void bindControls() override {
        listen(slider.onChanged, [this](float position) { cheat.Execute({double{position}}); });
    }

    // Attached during construction, because `Initialize` calls `Refresh`, which uses it, before
    // `bindControls`.
    Slider& slider = attach<Slider>("slider");
};

/// A choice list that is an entry by itself.
class CheatChoiceView : public CheatEntryView {
public:
    static constexpr const char* TEMPLATE = CheatDropDownView::TEMPLATE;
    using CheatEntryView::CheatEntryView;

private:
    // Asks the getter about one option after another whether it is the current one, and selects
    // the first that is. If none is, the selection stays as it was.
    void Refresh() override {
        for (std::size_t index = 0; getter && index < list.options.size(); ++index)
            if (isTrue(getter->Execute({list.options[index]})))
                return list.select(index);
    }

    void bindControls() override {
        // The choice is passed to the operation among the dependencies and not to this entry.
        // Without such an operation, choosing has no effect.
        if (const CheatMethodReference* operation = cheat.firstDependency(Kind::Operation))
            listen(list.onChanged, [operation](const std::string& option) { operation->Execute({option}); });
    }

    CheatDropDownView& list = attachHere<CheatDropDownView>(cheat.Name, cheat.options());
};

CheatEntryView* buildView(const CheatMethodReference& cheat, SceneObject& parent, CheatViewBuilder& builder) {
    const CheatViewStyle style{cheat.ColorScheme, cheat.CustomViewId};
    switch (cheat.MethodType) {
        case Kind::Operation: return builder.BuildView<CheatOperationView>(parent, style, cheat, builder);
        case Kind::DataGetter: return builder.BuildView<CheatDataGetterView>(parent, style, cheat);
        case Kind::ImageGetter: return builder.BuildView<CheatImageGetterView>(parent, style, cheat);
        case Kind::Toggle: return builder.BuildView<CheatToggleView>(parent, style, cheat);
        case Kind::Range: return builder.BuildView<CheatSliderView>(parent, style, cheat);
        case Kind::Message: return builder.BuildView<CheatMessageView>(parent, style, cheat);
        case Kind::Dropdown: return builder.BuildView<CheatChoiceView>(parent, style, cheat);
        // A kind without a case above has nothing to show, and the caller passes over the null.
        default: return nullptr;
    }
}

} // namespace

// The view is initialized after `BuildView` has returned, when the derived object is complete.
void buildCheatEntryView(const CheatMethodReference& cheat, SceneObject& parent, CheatViewBuilder& builder) {
    if (CheatEntryView* view = buildView(cheat, parent, builder))
        view->Initialize();
}

} // namespace bwk
