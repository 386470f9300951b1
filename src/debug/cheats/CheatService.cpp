/*
 * Keeps the register of cheat pages and the stored choice to open the menu at the start.
 * Registering makes the declared pages, picks those of one context and resolves their groups
 * before listing them, so the caller gets pages ready to show. Unregistering takes a context's
 * pages out and returns them.
 */
#include "debug/cheats/CheatService.h"

#include "engine/core/Log.h"
#include "engine/system/Preferences.h"
#include "foundation/helpers/Lists.h"

#include <fmt/format.h>

namespace bwk {
namespace {

CheatPages inContext(const CheatPages& pages, const CheatService::ContextKey& contextKey) {
    // An empty key matches just the pages without a context.
    return BWKExtensions::filter(pages, [&](const auto& page) { return page->Context == contextKey; });
}

} // namespace

CheatPages CheatService::RegisterCheats(const ContextKey& contextKey) {
    const CheatPages pages = inContext(declaredPages(*this), contextKey);
    for (const auto& page : pages) {
        for (CheatGroupReference& group : page->Groups)
            group.ResolveCheatDependencies();
        registered.push_back(page);
    }
    Log::info(fmt::format("{} cheat classes found, registered by the context key: {}", pages.size(),
                          contextKey.value_or("null")));
    return pages;
}

CheatPages CheatService::UnregisterCheats(const ContextKey& contextKey) {
    const CheatPages pages = inContext(registered, contextKey);
    registered = BWKExtensions::except(registered, pages);
    Log::info(fmt::format("Unregistered {} cheats by context key: {}", pages.size(), contextKey.value_or("null")));
    // The returned pointers keep the pages alive while the caller removes their views.
    return pages;
}

bool CheatService::ShowOnStart() const {
    return Preferences::getInt(SHOW_ON_START_KEY) == 1;
}

void CheatService::SetShowOnStart(bool show) {
    Preferences::setInt(SHOW_ON_START_KEY, show ? 1 : 0);
    // Raised after the value is stored, so a listener that asks `ShowOnStart` gets the new one.
    OnShowOnStartChanged();
}

} // namespace bwk
