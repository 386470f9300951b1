#pragma once

#include "debug/cheats/CheatValue.h"
#include "engine/canvas/widgets/TextField.h"

namespace bwk {

/// Where the value of one of an operation's parameters is typed or picked.
class ACheatInputView : public Component {
public:
    explicit ACheatInputView(const std::string& caption) { object().set("caption", caption); }

    virtual CheatValue InputValue() const = 0;
    virtual bool IsValid() const { return true; }
};

/// For a text or a number. A number's field takes only the characters of one, and may not be empty. A date's takes
/// anything and is never valid.
class CheatTextInputView : public ACheatInputView {
public:
    static constexpr char TEMPLATE[] = "CheatTextInputView";

    explicit CheatTextInputView(const CheatParameter& parameter);

    CheatValue InputValue() const override { return field.text(); }
    bool IsValid() const override;

private:
    void keepToNumber(std::string text);

    TextField& field = attach<TextField>("field");
    CheatType type;
};

class CheatBooleanInputView : public ACheatInputView {
public:
    static constexpr char TEMPLATE[] = "CheatBooleanInputView";

    explicit CheatBooleanInputView(const CheatParameter& parameter);

    CheatValue InputValue() const override { return IsOn(); }

private:
    bool IsOn() const { return object().get<bool>("isOn"); }
};

/// A button that shows one of some options, and unfolds them all. Its value is that option's index.
class CheatDropDownView : public ACheatInputView {
public:
    static constexpr char TEMPLATE[] = "CheatDropDownView";

    CheatDropDownView(const std::string& caption, CheatOptions choices);

    CheatValue InputValue() const override { return static_cast<std::int64_t>(selected); }

    const CheatOptions options;
    /// Raises `onChanged` when it is another than before.
    void select(std::size_t index);
    Event<const std::string&> onChanged;

private:
    SceneObject& list = child("options");
    std::size_t selected = 0;
};

} // namespace bwk
