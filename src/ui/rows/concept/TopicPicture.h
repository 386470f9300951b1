#pragma once

#include "catalogue/topics/TopicType.h"
#include "config/GameConfig.h"

namespace bwk {

/// The name of a topic's picture. A licensed show brings its own.
inline std::string pictureOf(const TopicType& topic, const GameConfig& config) {
    return topic.icon.empty() ? config.GetTopicIconSprite(topic.id) : config.GetIconByName(topic.icon);
}

} // namespace bwk
