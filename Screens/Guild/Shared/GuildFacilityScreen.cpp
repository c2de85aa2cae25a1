#include "Screens/Guild/Shared/GuildFacilityScreen.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/WindowManager.h"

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
Task<> GuildFacilityScreen::ReturnToBeforeScene() { return ScreenFlows::GoBack(ScreenName::Guild); }

Task<> GuildFacilityScreen::ReloadScene(ScreenName screen, SceneParameters parameters) {
  return ScreenFlows::Reopen(screen, std::move(parameters));
}
void GuildFacilityScreen::TellAndReload(std::string title, std::string message, ScreenName screen,
                                        SceneParameters parameters) {
  ErrorWindow::OpenErrorWindow(std::move(title), std::move(message), ErrorWindow::OK_ONLY,
                               [=](ErrorWindow::Result) { ReloadScene(screen, parameters).Forget(); });
}
