#include "Screens/Guild/Shared/GuildFacilityScreen.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Window/InfoWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

FIELDS_IN(GuildFacilityScreen, BaseLoadWaitScreen, _btn_return)

static constexpr auto HEADER_COLOR = GlobalPanelTitleView::HeaderColorMode::TERRITORY;

void GuildFacilityScreen::SetUpFrame(std::string title, std::string infoName) {
  _title = std::move(title);
  _infoName = std::move(infoName);
  Common::Inst()->GlobalMenu()->SlideOutUI();
  Common::Inst()->GlobalFooter()->SlideOutUI();
  SetupGlobalButtons();
  SetPanelTitleView(_title, int(HEADER_COLOR));
  _btn_return->OnlyOnClick(this, [this] { return ReturnToBeforeScene(); });
}
void GuildFacilityScreen::SetupGlobalButtons() {
  Common::Inst()->GlobalMenu()->SetHelpButton([name = _infoName] { InfoWindow::Create(name); });
}
std::function<void()> GuildFacilityScreen::FrameRestorer() {
  return Action<>(this, [this] {
    Common::Inst()->ShowPanelTitleView(_title, int(HEADER_COLOR));
    SetupGlobalButtons();
  });
}
Task<> GuildFacilityScreen::ReturnToBeforeScene() {
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Guild,
                                                    FadeHandler::TRANTION_TYPE_BACK_TO_STACKS, token());
  ScreenChanger::Current()->BackToStackedScene(ScreenName::Guild);
}

Task<> GuildFacilityScreen::ReloadScene(ScreenName screen, SceneParameters parameters) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (auto changer = ScreenChanger::Current())
    changer->Execute(screen, std::move(parameters), LoadSceneMode::Single);
}
void GuildFacilityScreen::TellAndReload(std::string title, std::string message, ScreenName screen,
                                        SceneParameters parameters) {
  ErrorWindow::OpenErrorWindow(std::move(title), std::move(message), ErrorWindow::OK_ONLY,
                               [=](ErrorWindow::Result) { ReloadScene(screen, parameters).Forget(); });
}
