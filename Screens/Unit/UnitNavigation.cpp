#include "Screens/Unit/UnitNavigation.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

Task<> UnitNavigation::GotoLessonRoom(std::shared_ptr<UserUnit> selected) {
  if (!ContentLock::Admit(CONTENT_ID_UNIT_RANK_UP)) co_return;
  SoundManager::Inst()->PlayButtonSE();
  co_await ScreenFlows::Open(ScreenName::UnitRankUp,
                             {{"selectedUserUnitRefId", selected->UserUnitRefId()},
                              {"selectedUserUnitRefType", selected->UserUnitRefType}});
}
Task<> UnitNavigation::GotoLevelSync() {
  if (!ContentLock::Admit(CONTENT_ID_LEVEL_SYNC)) co_return;
  SoundManager::Inst()->PlayButtonSE();
  co_await ScreenFlows::Open(ScreenName::LevelSync);
}
Task<> UnitNavigation::GotoTheaterRoom(SceneParameters parameters) {
  if (ContentLock::Admit(CONTENT_ID_THEATER_ROOM))
    co_await ScreenFlows::Open(ScreenName::TheaterRoom, std::move(parameters));
}
Task<> UnitNavigation::GotoEpisodes(int characterId, int showUnitId) {
  SceneParameters parameters{{"Page", int(TheaterRoomConst::EpisodePage::Character)},
                             {"CharacterId", characterId}};
  if (showUnitId) parameters.SetValue("ShowUnitId", showUnitId);
  return GotoTheaterRoom(std::move(parameters));
}
Task<> UnitNavigation::ReturnToUnitScreen(UnitSceneContentVariety content) {
  SceneParameters parameters;
  parameters.SetValue(UnitSceneContentSwitcher::PARAM_KEY_CONTENT, content);
  return ScreenFlows::Open(ScreenName::Unit, std::move(parameters), ScreenFlows::How::Single);
}

void UnitNavigation::ClearFrame(std::string helpPage) {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  if (!helpPage.empty()) menu->SetHelpButton([helpPage] { ShowWindow<InfoWindow>(helpPage); });
}
