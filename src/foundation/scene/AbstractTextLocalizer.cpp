#include "foundation/scene/AbstractTextLocalizer.h"

#include "foundation/Logger.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::AbstractTextLocalizer"};

} // namespace

void AbstractTextLocalizer::awake() {
    if (locaCode.starts_with('"') || locaCode.ends_with('"'))
        logger.WarnDefault("The locaCode starts or ends with \". Make sure that this is not a copy&paste error.");

    if (OnAddLabelToAutoLocaList().hasListeners())
        OnAddLabelToAutoLocaList()(*this, locaCode, comment);
    else if (autoLocaListWarningCount++ == 0)
        logger.WarnDefault(
            "OnAddLabelToAutoLocaList == null. Supressing further warnings. However, this indicates that loca "
            "initialization happens after some UI elements with TextLocalizer have been loaded.");
}

void AbstractTextLocalizer::onEnable() {
    if (IsRightToLeft && fixAlignmentIfRtl)
        OnFixAlignment();
}

void AbstractTextLocalizer::onDestroy() {
    OnRemoveLabelFromAutoLocaList()(*this);
}

Event<AbstractTextLocalizer&, const std::string&, const std::string&>&
AbstractTextLocalizer::OnAddLabelToAutoLocaList() {
    static Event<AbstractTextLocalizer&, const std::string&, const std::string&> event;
    return event;
}

Event<AbstractTextLocalizer&>& AbstractTextLocalizer::OnRemoveLabelFromAutoLocaList() {
    static Event<AbstractTextLocalizer&> event;
    return event;
}

} // namespace bwk
