#include "Screens/Guild/Shared/GuildFacilityScreen.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

FIELDS_IN(GuildFacilityScreen, BaseLoadWaitScreen, _btn_return)

void GuildFacilityScreen::SetUpFrame(std::string title, std::string infoName) {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Common::Inst()->GlobalMenu()->SetHelpButton([infoName] { ShowWindow<InfoWindow>(infoName); });
  SetPanelTitleView(std::move(title), HeaderColorMode::TERRITORY);
  _btn_return->OnlyOnClick(this, [this] { return ReturnToBeforeScene(); });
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
