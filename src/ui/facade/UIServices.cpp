// The questions, number formats and look-ups that screens share.

#include "catalogue/FindById.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "engine/canvas/Markup.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/StringExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/news/Media.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

/// From the first plans for an expansion pack until its sales have joined those of the game.
bool isBeingExpanded(const Game& game, const Company& company) {
    const auto expandsIt = [&](const GamePtr& other) {
        return other && other->flags.isExtensionPack && !other->soldOut && other->sequelTo == game.id;
    };
    return expandsIt(company.currentGame) || std::ranges::any_of(company.gameLog, expandsIt);
}

} // namespace

void UI::buyPlatform(const std::string& platformName, std::function<void(bool bought)> callback,
                     const std::string& warning) {
    const Company& company = services.company();
    const PlatformList known = BWKExtensions::concat(company.availablePlatforms, company.licencedPlatforms);
    const auto found = std::ranges::find(known, platformName, &PlatformType::name);
    if (found == known.end())
        return;
    const PlatformPtr platform = *found;

    std::string offer = format(localize("You require a developer license to be able to develop for this platform."),
                               getLongNumberString(static_cast<double>(platform->licencePrize)),
                               Markup::escape(platform->NameLocalized()));
    if (!warning.empty())
        offer += "\n\n" + Markup::escape(warning);
    const auto answer = [this, platform, callback](bool buys) {
        services.sound.click();
        if (buys)
            services.gameManager.buyPlatform(platform);
        CommonExtensions::InvokeSafeNoWarning(callback, buys);
    };
    prompt().ShowNotification(localize("Acquire license?"), StringExtensions::Replace(offer, "<br/>", "\n"), "",
                              std::bind_front(answer, true), std::bind_front(answer, false));
}

bool UI::canTakeOffMarket(const std::string& id) const {
    const Company& company = services.company();
    if (const GamePtr game = company.getGameById(id))
        return game->flags.mmo && !game->flags.saleCancelled && !isBeingExpanded(*game, company);
    const PlatformPtr console = findById(company.licencedPlatforms, id);
    return console && !console->saleCancelled;
}

void UI::salesContainerClick(const std::string& id) {
    if (!canTakeOffMarket(id))
        return;
    const Company& company = services.company();
    if (const GamePtr game = company.getGameById(id)) {
        askToTakeOffMarket(game->title, [this, game] {
            game->flags.saleCancelled = true;
            services.media.createMMOEndStory(*game);
        });
    } else if (const PlatformPtr console = findById(company.licencedPlatforms, id)) {
        askToTakeOffMarket(console->name, [this, console] {
            console->saleCancelled = true;
            services.media.createConsoleEndStory(*console);
        });
    }
}

void UI::askToTakeOffMarket(const std::string& productName, Callback takeOff) {
    prompt().ShowWarning(productName, localize("Do you really want to remove this from the market?", "menu item"),
                         std::move(takeOff));
}

std::string UI::getShortNumberString(double value) {
    return BWKExtensions::ToShortNumberString(value);
}

std::string UI::getLongNumberString(double value) {
    return BWKExtensions::ToLongNumberString(value);
}

std::string UI::getPercentNumberString(double value) {
    return format(localize("{0} percent"), BWKExtensions::RoundToDecimals(value, 1));
}

std::string UI::GetOptionalNotificationImage(const std::string& imageName) const {
    const GameConfig& config = services.gameConfig;
    if (imageName.empty())
        return {};
    if (imageName.ends_with("cake.png"))
        return config.spriteCake;
    if (imageName.ends_with("corvantis.png"))
        return config.spriteCorvantis;
    if (imageName.starts_with("icon_licence"))
        return services.licences.GetMovieLicenseSpriteFromSpriteName(imageName);
    // Topics are named by their id, and platforms mostly by a path.
    const bool isPath = imageName.find('/') != std::string::npos || imageName.ends_with(".png");
    const std::string topicIcon = isPath ? "" : config.GetTopicIconSprite(imageName);
    return topicIcon.empty() ? config.GetPlatformIcon(imageName) : topicIcon;
}

ResearchItems UI::_updateFeatureListContainer(const FeatureListOptions& options, bool sort) const {
    const GamePtr game = services.gameManager.CurrentGame();
    ResearchItems features = services.gameManager.getAvailableGameFeatures(game ? game->engine.get() : nullptr);
    std::erase_if(features, [&game](const ResearchItemPtr& item) { return item->canUse && !item->canUse(game.get()); });
    features = BWKExtensions::groupBy(features, &ResearchItem::category);
    std::erase_if(features, [&options](const ResearchItemPtr& item) {
        const bool isInCategories =
            options.categories.empty() || std::ranges::count(options.categories, item->category) > 0;
        return !isInCategories || (options.filter && !options.filter(*item));
    });
    if (sort) {
        // Reversed afterwards, so that among equals the feature that came last stands first.
        std::ranges::stable_sort(features, {}, &ResearchItem::techLevel);
        std::ranges::reverse(features);
    }
    return features;
}

} // namespace bwk
