// The entries of the control menu that concern the program and its service. Only its template names them.
#include "Screens/Download/BulkDownloadController.h"
#include "Screens/Global/ControlMenu/BaseControlMenuButton.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/UserAccountSelectWindow.h"

using namespace Engine;

class DownloadAtOnceControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { BulkDownloadController::Show(); }
};
COMPONENT(DownloadAtOnceControlMenuButton)

class InquryControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { SocialConnectUtil::OpenInquiry(); }
};
COMPONENT(InquryControlMenuButton)

class TwitterControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { SocialConnectUtil::OpenOfficialSNS(); }
};
COMPONENT(TwitterControlMenuButton)

class DiscordControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { SocialConnectUtil::OpenDiscord(); }
};
COMPONENT(DiscordControlMenuButton)

class PrivacyPolicyControlMenuButton : public BaseControlMenuButton {
  void OnClick() override {}
  bool IsShown() const override { return false; }
};
COMPONENT(PrivacyPolicyControlMenuButton)

class SelectServerControlMenuButton : public BaseControlMenuButton {
  void OnClick() override { OpenServerList().Forget(); }
  Task<> OpenServerList() {
    auto hub = Common::Inst();
    co_await hub->AccountManager->LoadData(hub->NetManager).With(token());
    ShowWindow<UserAccountSelectWindow>(UserAccountSelectWindow::Mode::Option);
  }
};
COMPONENT(SelectServerControlMenuButton)

class TitleBackControlMenuButton : public BaseControlMenuButton {
  void OnClick() override {
    AskYesNo({.Title = "確認",
              .Message = "タイトルに戻ります\nよろしいですか？",
              .YesButtonText = "はい",
              .NoButtonText = "いいえ"})
        .IfYes([] { OnChangeTitleScene().Forget(); });
  }
  static Task<> OnChangeTitleScene() {
    auto hub = Common::Inst();
    hub->WindowManager->CloseAllWindow().Forget();
    hub->GlobalMenu()->SlideOutWithFooter();
    co_await hub->Fade->SetupFadeImageType(FadeController::FadeImageType::COLOR);
    hub->Fade->SetColor({0, 0, 0});
    hub->SceneChanger->ChangeSceneFromLocal("Title");
  }
};
COMPONENT(TitleBackControlMenuButton)
