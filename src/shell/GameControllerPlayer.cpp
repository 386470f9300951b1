// The player's language and sign-in.

#include "catalogue/research/Research.h"
#include "engine/canvas/Canvas.h"
#include "engine/core/Log.h"
#include "engine/system/Preferences.h"
#include "foundation/CommonExtensions.h"
#include "foundation/helpers/Localize.h"
#include "foundation/localization/LanguageHelper.h"
#include "foundation/localization/LocalizationManager.h"
#include "foundation/localization/LocalizationService.h"
#include "foundation/localization/TranslationLookup.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/Achievements.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "shell/services/ISocialManager.h"
#include "simulation/GameManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr char CHINESE[] = "zh";
constexpr char TRADITIONAL_CHINESE[] = "zh-TW";
constexpr char ENGLISH[] = "en";
constexpr char ERROR_NOT_AUTHORIZED[] = "ERROR_NOT_AUTHORIZED";
constexpr float ACHIEVEMENT_RETRY_SECONDS = 5;

/// A layout's fixed text is a whole key, such as "ui/btn_ok", or else an English source text.
std::string translateLayoutText(const std::string& key) {
    const std::string keyed = TranslationLookup::GetTranslationByKey(key);
    return keyed.empty() ? BWKExtensions::localize(key) : keyed;
}

const char* toText(bool flag) {
    return flag ? "True" : "False";
}

} // namespace

std::string GameController::closestLanguage(const std::string& wanted, const std::vector<std::string>& offered) {
    const auto isOffered = [&offered](const std::string& code) { return std::ranges::count(offered, code) > 0; };
    if (isOffered(wanted))
        return wanted;
    if (wanted.starts_with(CHINESE) && isOffered(TRADITIONAL_CHINESE))
        return TRADITIONAL_CHINESE;
    const auto relative = std::ranges::find_if(
        offered, [&wanted](const std::string& code) { return code.substr(0, 2) == wanted.substr(0, 2); });
    return relative != offered.end() ? *relative : ENGLISH;
}

void GameController::startLocalization() {
    VelmoraSdkMediator& platform = services.sdkMediator;
    Canvas::current().setTranslator(translateLayoutText);
    lifetime.keep(platform.OnUserLocaleChanged.subscribe([this](const auto&) { OnUserLocaleChangedHandler(); }));
    InvokeDelayedByCondition([this] { OnUserLocaleChangedHandler(); },
                             [&platform] { return platform.IsAuthenticated(); });
}

void GameController::OnUserLocaleChangedHandler() {
    services.gameManager.ResetPreferredLanguage();
    SetLanguageBWK(services.gameManager.getPreferredLanguage());
}

void GameController::SetLanguageBWK(const std::string& language) {
    const std::string code = closestLanguage(language, services.localization.AvailableIsoCodes());
    services.localization.SetGlobalLanguage({code, LocalizationManager::GetLanguageFromCode(code)});
    SetLanguage(code);
    InvokeOnInitializeLoca();
    services.telemetry.OnLocalizationChange(code);
}

void GameController::InvokeOnInitializeLoca() {
    services.research.OnInitializeLocalization();
    Canvas::current().retranslate();
    OnInitializeLocalization();
}

std::string GameController::deviceLanguage() const {
    return GetLanguageISOCode(LanguageHelper::GetDeviceLanguage());
}

std::string GameController::GetLanguageISOCode(ExtendedSystemLanguage language) {
    const bool isChinese =
        language == ExtendedSystemLanguage::ChineseSimplified || language == ExtendedSystemLanguage::ChineseTraditional;
    return isChinese ? CHINESE : LanguageHelper::GetIsoCode(language);
}

void GameController::startSigningIn() {
    if (Preferences::getInt(BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED) != 0)
        OnAuthenticateSocialFinished(false, "User has previously declined social login");
    else
        AuthenticateSocialManager({}, false);
}

bool GameController::SocialAuthenticationState() const {
    return services.sdkMediator.IsAuthenticated();
}

void GameController::AuthenticateSocialManager(std::function<void(bool)> callback, bool resetUserDeclinedFlag) {
    const bool isSignedIn = services.socialManager.IsAuthenticated();
    Log::info(fmt::format("AuthenticateSocialManager. IsAuthenticated: {}", toText(isSignedIn)));
    const auto finish = lifetime.guard([this, callback = std::move(callback)](bool success, const std::string& error) {
        OnAuthenticateSocialFinished(success, error);
        CommonExtensions::InvokeSafeNoWarning(callback, success);
    });
    if (isSignedIn)
        finish(true, "");
    else
        services.socialManager.Authenticate(finish);
    if (resetUserDeclinedFlag)
        Preferences::setInt(BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED, 0);
}

void GameController::SignOutSocialManager() {
    if (services.socialManager.IsAuthenticated())
        services.socialManager.SignOut();
    OnAuthenticateSocialFinished(false, ERROR_NOT_AUTHORIZED);
}

void GameController::OnAuthenticateSocialFinished(bool success, const std::string& errors) {
    LogInMemoryConsole(fmt::format("OnAuthenticateSocialFinished(success: {}, errors: {})", toText(success), errors));
    if (success)
        ProcessAchievementsSettings();
    else if (errors.find(ERROR_NOT_AUTHORIZED) != std::string::npos)
        Preferences::setInt(BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED, 1);
}

void GameController::ProcessAchievementsSettings() {
    VelmoraSdkMediator& platform = services.sdkMediator;
    if (!platform.IsInitialized() || !platform.IsOnline() || !platform.IsAuthenticated())
        return;
    platform.GetAchievements(lifetime.guard([this](const std::vector<PlatformAchievement>& entries) {
        if (entries.empty()) {
            StartDelayedAction([this] { ProcessAchievementsSettings(); }, ACHIEVEMENT_RETRY_SECONDS);
            return;
        }
        services.achievements.LoadPlayerAchievements();
        services.achievements.OnNativeAchievementsLoaded(entries);
    }));
}

} // namespace bwk
