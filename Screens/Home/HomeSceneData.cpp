// What the home screen loads, and the marks that it sets on the menu.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/EventConst.h"
#include "Screens/LevelSync/LevelSyncAPI.h"

using namespace Engine;

static bool Flag(const APIResult& reply, const char* key) { return reply.GetValue(key, 0) != 0; }

Task<> HomeSceneManager::LoadData() {
  auto hub = Common::Inst();
  const bool isFromTitle = hub->SceneChanger->GetParam<bool>("from_title");
  hub->SceneChanger->RemoveParamIfNeeded("from_title");
  apiResult = co_await hub->NetManager->LoadAsync("Home", "index", {{"from_title", isFromTitle}}, token());
  auto& reply = apiResult;
  auto& user = UserData::Inst();
  user.UpdateData(reply);
  auto menu = hub->GlobalMenu();
  menu->ButtonGroupView->SetMailAttentionActive(Flag(reply, "NewMail"));
  menu->ButtonGroupView->SetShopAttentionActive(Flag(reply, "BadgeGiftPack"));
  Fill(userHomeSettingData, reply["UserHomeSetting"]);
  SoundManager::Inst()->HomeBgmMusicId = userHomeSettingData.music_id;
  homeMessageController->Construct(reply, userHomeSettingData, token());
  for (auto& map : reply.GetNestResultList("ReleaseLessonWindowListIds"))
    canShowLessonListIds.push_back(map.GetValue("lesson_window_id", 0));
  menu->TimeSaleView->UpdateTimeSaleData(reply);
  menu->globalFooter->SetGachaFreeIcon(Flag(reply, "IsExistFreeGacha"));
  menu->globalFooter->SetGachaStepUpEventIcon(Flag(reply, "IsStepUpGachaEvent"));
  hub->BattleVersion = reply["MstVersion"]["Battle"].Or(hub->BattleVersion);
  MasterData::Inst().UpdateData(reply);
  resultMainQuestRewardRate = reply["MasterData"]["ResultMainQuestRewardRate"].Or(0.f);
  menu->KeepGachaView->SetKeepGachaView(reply.GetValue("OpenKeepGachaID", 0),
                                        reply.GetValue("KeepGachaDrawCount", 0));
  firstVisitADVScript = reply.GetValue("FirstVisitUnitADVScript", "");
  for (auto& map : reply.GetNestResultList("MstTopic")) Fill(mstTopicList.emplace_back(), map);
  for (auto& map : reply.GetNestResultList("MstTopicGroup")) Fill(mstTopicGroupList.emplace_back(), map);
  alreadyReadTopicIdList = reply.GetArrayValue<int>("UserReadTopic");
  user.IsNewsBadgeActive = Flag(reply, "IsNewsBadgeActive");
  userAreaStage = user.USER_AREA_STAGE;
}

Task<> HomeSceneManager::LoadDataSeparatedAsync() {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("Home", "getIndexDataSeparatedAsync",
                                                              {{"get_user_ranking", false}}, token());
  auto& user = UserData::Inst();
  user.UpdateData(reply);
  constexpr std::pair<const char*, bool UserDataRecords::*> BADGES[] = {
      {"IsPvpBadgeActive", &UserDataRecords::IsPvpBadgeActive},
      {"IsPvpHighBadgeActive", &UserDataRecords::IsPvpHighBadgeActive},
      {"IsPvpExtraBadgeActive", &UserDataRecords::IsPvpExtraBadgeActive},
      {"IsPvpGloryBadgeActive", &UserDataRecords::IsPvpGloryBadgeActive},
      {"IsPvpSurvivalBadgeActive", &UserDataRecords::IsPvpSurvivalBadgeActive},
      {"IsSugorokuBadgeActive", &UserDataRecords::IsSugorokuBadgeActive},
      {"IsDispatchMissionBadgeActive", &UserDataRecords::IsDispatchMissionBadgeActive},
      {"IsAchievementBadgeActive", &UserDataRecords::IsAchievementBadgeActive},
      {"IsTheaterRoomBadgeActive", &UserDataRecords::IsTheaterRoomBadgeActive},
      {"IsJobBuffBadgeActive", &UserDataRecords::IsJobBuffBadgeActive},
      {"IsPvpGloryBuffBadgeActive", &UserDataRecords::IsPvpGloryBuffBadgeActive},
      {"IsFriendPointBadgeActive", &UserDataRecords::IsFriendPointBadgeActive},
      {"HasPreregisterReward", &UserDataRecords::HasPreregisterReward},
      {"EnableReceiveElderBadge", &UserDataRecords::EnableReceiveElderBadge}};
  for (auto& [key, flag] : BADGES) user.*flag = Flag(reply, key);
  LevelSyncAPI::SetDisplayBadge(Flag(reply, "IsLevelSyncBadgeActive"));
  ShowMarks(reply);
  _hasQuickRewardUp = std::ranges::any_of(reply.GetNestResultList("MstEventRewardUp"), [](auto& map) {
    return map.GetValue("content_id", 0) == int(EventRewardUpConst::ContentID::QUICK_BATTLE);
  });
  ShowQuickMarks();
  MasterData::Inst().UpdateData(reply);
}
void HomeSceneManager::ShowMarks(const APIResult& reply) {
  auto menu = Common::Inst()->GlobalMenu();
  auto buttons = menu->ButtonGroupView;
  buttons->SetMissionAttentionActive(reply.GetValue("NewMissionReward", 0));
  buttons->SetTalkAttentionActive(reply.GetValue("NewTalkMessage", 0));
  buttons->SetDispatchMissionBadgeActive(UserData::Inst().IsDispatchMissionBadgeActive);
  std::vector<MstEventRewardUp> rewardUps;
  for (auto& map : reply.GetNestResultList("MstEventRewardUp")) Fill(rewardUps.emplace_back(), map);
  buttons->SetEventRewardUpIcon(rewardUps);
  buttons->SetControlMenuBadge();
  menu->UserInfoView->SetAchievementAttentionActive(reply.GetValue("NewAchievementReward", 0) == 1);
  menu->UserInfoView->SwitchActivateAttentionVip();
  menu->globalFooter->UpdateFieldBadge();
  menu->globalFooter->UpdateTerritoryBadge();
}
void HomeSceneManager::SetActiveGlobalMenu() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideInUI();
  menu->globalFooter->SlideInUI(ScreenName::Home);
  menu->HomeGlobalMenu->ShowHomeGlobalMenu(true);
}
