#pragma once

#include <functional>
#include <map>
#include <vector>

namespace bwk {

/// One thing that happens when the player chooses an option.
struct OptionAction {
    enum class Kind {
        Effect,
        /// Draws the next question into the open dialog, which must therefore stay open.
        Dialogue,
    };

    std::function<void()> run;
    Kind kind = Kind::Effect;

    void operator()() const {
        if (run)
            run();
    }
};

/// The actions of a decision by option index.
using OptionActions = std::map<int, std::vector<OptionAction>>;

} // namespace bwk
