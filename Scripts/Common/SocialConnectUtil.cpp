#include "Scripts/Common/SocialConnectUtil.h"

#include <sys/utsname.h>

#include "Engine/Data/Format.h"
#include "Engine/Data/Percent.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Payment/VuvirNativeSdkHandler.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/CheckboxWindow.h"

using namespace Engine;

static std::string Page(std::string name) { return Settings::Text(name); }
std::string SocialConnectUtil::URL::OFFICIAL_SITE() { return Page("OFFICIAL_SITE"); }
std::string SocialConnectUtil::URL::HELP() { return Page("INQUIRY"); }
std::string SocialConnectUtil::URL::DISCORD_URL() { return Page("COMMUNITY_SERVER"); }
std::string SocialConnectUtil::URL::OFFICIAL_SNS() { return Page("SOCIAL_MEDIA"); }

static bool CanShowWindows() { return Common::Inst()->AssetCatalog->IsInitialized(); }
static constexpr const char* LEAVE_TITLE = "外部接続";
static constexpr const char* LEAVE_MESSAGE = "外部ブラウザへ移動します\nよろしいでしょうか？";
static constexpr const char* LEAVE_PREFS_KEY = "a2d5e14bc1b342749f9b2d115ceba202";

static Task<> Ask(LayerName layer, std::string title, std::string message, std::string url,
                  std::function<void()> onClose = {}) {
  if (co_await AskYesNo(
          {.Title = title, .Message = message, .YesButtonText = "はい", .NoButtonText = "いいえ"}, layer))
    Device::OpenPage(url);
  if (onClose) onClose();
}
// The player can switch this question off for the day.
static void AskToLeave(LayerName layer, std::string url) {
  CheckboxWindow::Create(
      LEAVE_PREFS_KEY, layer,
      [](const CheckboxWindow::InitMember& member) {
        member.Title->text = LEAVE_TITLE;
        member.Message->text = LEAVE_MESSAGE;
      },
      [url] { Device::OpenPage(url); });
}
static void AskForInquiry(LayerName layer, std::function<void()> onDone) {
  std::string url = SocialConnectUtil::URL::HELP();
  if (CanShowWindows())
    return Ask(layer, "お問い合わせ", "外部のお問い合わせサイトを開きます\nよろしいですか？", url, onDone)
        .Forget();
  Device::OpenPage(url);
  if (onDone) onDone();
}

void SocialConnectUtil::OpenOfficialSite() { Device::OpenPage(URL::OFFICIAL_SITE()); }
void SocialConnectUtil::OpenOfficialSNS(bool fromSystemWindow) {
  if (fromSystemWindow && !CanShowWindows()) return Device::OpenPage(URL::OFFICIAL_SNS());
  AskToLeave(fromSystemWindow ? LayerName::OVERLAY : LayerName::MAIN, URL::OFFICIAL_SNS());
}
void SocialConnectUtil::OpenDiscord() { AskToLeave(LayerName::MAIN, URL::DISCORD_URL()); }
void SocialConnectUtil::OpenInquiry() { AskForInquiry(LayerName::MAIN, {}); }
void SocialConnectUtil::OpenInquiryFromSystemWindow(std::function<void()> onDone) {
  AskForInquiry(LayerName::OVERLAY, std::move(onDone));
}
void SocialConnectUtil::OpenExternalSite(std::string url) {
  Ask(LayerName::MAIN, LEAVE_TITLE, LEAVE_MESSAGE, std::move(url)).Forget();
}
void SocialConnectUtil::OpenAppUpdateURL() { Common::Inst()->VuvirNativeSdkHandler->OpenUpdateMenu(); }

std::string SocialConnectUtil::GenerateInquiryUriForNative() {
  auto& account = *Common::Inst()->AccountManager;
  int64_t player = UserData::Inst().USER_STATUS->user_id;
  if (!player) player = account.CurrentUserID();
  utsname system{};
  uname(&system);
  std::string body =
      "PlayerID: " + (player ? std::to_string(player) : "0-" + std::to_string(account.AccountID)) +
      "\nOS: " + system.sysname + " " + system.release + "\nModel: " + system.machine +
      "\n\n・発生の状況、日時\n（アプリ内の画面名や頻度、日時をご記入ください）\n\n\n"
      "・現象が発生するまでの手順\n（直前の状況を覚えている限りご記入ください）\n\n\n"
      "・その他の詳しい状況\n（エラーメッセージがでた場合や、お気づきの点などありましたらご記入ください）\n\n"
      "\n"
      "・返信について\n（「必要」または「不要」を記載ください）\n\n\n"
      "※メール受信が可能なメールアドレスからお問い合わせください";
  return "mailto:" + Page("SUPPORT_MAIL") + "?body=" + PercentEncoded(Replace(body, "\n", "\r\n"));
}
