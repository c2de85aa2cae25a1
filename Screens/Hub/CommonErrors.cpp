// What the player is told when a request or a screen fails, and what each answer does.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MaintenanceWindow.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

namespace {
struct Notice {
  std::string title, text;
  int buttons;
};
std::string UpdateText(const std::string& begin) {
  return begin +
         "ストアにてバージョンアップしてください\n\n<color=#FF0000>"
         "アプリを削除するとセーブデータが失われます\n"
         "必ずストアからアップデートしてください</color>";
}
void Open(Notice notice);
void Choose(const Notice& notice, ErrorWindow::Result result) {
  auto hub = Common::Inst();
  switch (result) {
    case ErrorWindow::Result::CLOSE:
    case ErrorWindow::Result::OK_ONLY:
      return hub->NetManager->RecoverFromError(false);
    case ErrorWindow::Result::ERROR_RETRY:
      return hub->NetManager->RecoverFromError(true);
    case ErrorWindow::Result::ERROR_TITLE:
      return hub->ReturnTitle();
    case ErrorWindow::Result::UPDATE:
      SocialConnectUtil::OpenAppUpdateURL();
      break;
    case ErrorWindow::Result::INQUIRY:
      return SocialConnectUtil::OpenInquiryFromSystemWindow([notice] { Open(notice); });
    case ErrorWindow::Result::OFFICIAL_SITE:
      SocialConnectUtil::OpenOfficialSite();
      break;
  }
  Open(notice);  // no request goes on, so the player needs the window again
}
void Open(Notice notice) {
  ErrorWindow::OpenErrorWindow(notice.title, notice.text, notice.buttons,
                               [notice](ErrorWindow::Result result) { Choose(notice, result); });
}
}  // namespace

void Common::OnApiResultDefaultError(::NetManager::ResultInfo info) {
  std::string title = info.Title.empty() ? "エラー" : info.Title, body = StringUtil::MultipleLine(info.Body);
  switch (info.Code) {
    case ResultCode::TIME_OUT:
      return Open({title, "通信がタイムアウトしました\nタイトルに戻ります", ErrorWindow::TITLE});
    case ResultCode::UNKNOWN:
      return Open({title, "通信エラーが発生しました\nタイトルに戻ります", ErrorWindow::TITLE});
    case ResultCode::MAINTENANCE_MODE:
      TapGuardActivity(false);
      return void(ShowWindow<MaintenanceWindow>.In(LayerName::OVERLAY)(info));
    case ResultCode::VERSION_UP:
    case ResultCode::PREREGISTER_APP_RELEASE:
      if (auto url = info.parsedResult["store_url"].Or(""); !url.empty())
        SocialConnectUtil::AppUpdate::StoreUpdateURL(url);
      return Open(
          {title,
           UpdateText(info.Code == ResultCode::VERSION_UP ? "新しいバージョンが公開されました\n" : body),
           ErrorWindow::UPDATE});
    case ResultCode::APP_PREPARE:
      if (info.Dialog) return Open({title, body, ErrorWindow::OFFICIAL_SITE});
      TapGuardActivity(false);
      return ErrorWindow::OpenErrorWindow(info.Title, body, 0);
    case ResultCode::ACCOUNT_LINK_ALREADY_MOVED_DEVICE: {
      constexpr auto TITLE = "端末エラー", TEXT =
                                               "この端末のアカウントデータは既に引き継がれました\n"
                                               "初めからプレイする場合はアプリを起動しなおしてください";
      // Downloaded windows are there only after the login.
      if (!AssetCatalog->IsInitialized()) return ErrorWindow::OpenErrorWindow(TITLE, TEXT, 0);
      TapGuardActivity(false);
      return void(Tell(TITLE, TEXT, LayerName::OVERLAY));  // a loading picture may cover the other layer
    }
    default:
      if (body.empty()) body = "通信エラーが発生しました\nタイトルに戻ります";
      return Open({title, body, info.Dialog ? info.Dialog : int(ErrorWindow::TITLE)});
  }
}

static bool IsCancelled(std::exception_ptr error) {
  try {
    std::rethrow_exception(error);
  } catch (const Cancelled&) {
    return true;
  } catch (...) {
    return false;
  }
}
void Common::OnScreenFailed(Ptr<ScreenInstance> screen, std::exception_ptr error) {
  if (_isReturningTitle || !screen) return;
  if (!IsCancelled(error)) return ShowAssetError();
  auto changer = screen->SceneChanger;
  const auto base = ScreenName(changer->CurrentTopScene()->SceneID);
  if (base == ScreenName::Home)
    ReturnTitle();
  else
    changer->BackToStackedScene(base == ScreenName::Legion ? ScreenName::Field : ScreenName::Home);
}
// The picture may be covered for the change. One that was given up leaves the open screen as it was.
void Common::OnScreenChangeFailed(std::exception_ptr error) {
  auto changer = ScreenChanger::Current();
  if (_isReturningTitle || !changer) return;
  if (!IsCancelled(error))
    ShowAssetError();
  else if (changer->CurrentTopScene())
    Fade->In(0.1f).Forget();
  else
    changer->BackToStackedScene(ScreenName::Home);
}
