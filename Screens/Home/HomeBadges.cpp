#include "Screens/Home/HomeBadges.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/UserData/UserData.h"

namespace {
constexpr std::pair<const char*, bool UserDataRecords::*> STORED_FLAGS[]{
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

bool Flag(const APIResult& reply, const char* key) { return reply[key].Or(0) != 0; }

void RefreshMenu(const APIResult& reply) {
  auto menu = Common::Inst()->GlobalMenu();
  auto buttons = menu->ButtonGroupView;
  buttons->SetMissionAttentionActive(reply["NewMissionReward"].Or(0));
  buttons->SetTalkAttentionActive(reply["NewTalkMessage"].Or(0));
  buttons->SetEventRewardUpIcon(reply["MstEventRewardUp"].As<Table<MstEventRewardUp>>());
  buttons->CheckShowBadgeBagItem();
  buttons->SetDispatchMissionBadgeActive(UserData::Inst().IsDispatchMissionBadgeActive);
  buttons->SetControlMenuBadge();
  menu->UserInfoView->SetAchievementAttentionActive(reply["NewAchievementReward"].Or(0) == 1);
  menu->UserInfoView->SwitchActivateAttentionVip();
  menu->globalFooter->UpdateFieldBadge();
  menu->globalFooter->UpdateTerritoryBadge();
}
}  // namespace

void HomeBadges::ApplyIndex(const APIResult& reply) {
  auto menu = Common::Inst()->GlobalMenu();
  menu->ButtonGroupView->SetMailAttentionActive(Flag(reply, "NewMail"));
  menu->ButtonGroupView->SetShopAttentionActive(Flag(reply, "BadgeGiftPack"));
  menu->TimeSaleView->UpdateTimeSaleData(reply);
  menu->globalFooter->SetGachaFreeIcon(Flag(reply, "IsExistFreeGacha"));
  menu->globalFooter->SetGachaStepUpEventIcon(Flag(reply, "IsStepUpGachaEvent"));
  menu->KeepGachaView->SetKeepGachaView(reply["OpenKeepGachaID"].Or(0), reply["KeepGachaDrawCount"].Or(0));
  UserData::Inst().IsNewsBadgeActive = Flag(reply, "IsNewsBadgeActive");
}
void HomeBadges::ApplySeparated(const APIResult& reply) {
  for (auto& [key, flag] : STORED_FLAGS) UserData::Inst().*flag = Flag(reply, key);
  LevelSyncAPI::SetDisplayBadge(Flag(reply, "IsLevelSyncBadgeActive"));
  MarketSceneManager::SetDisplayBadge(Flag(reply, "IsMarketBadgeActive"));
  LabyrinthAPI::SetHubResult(reply);
  RefreshMenu(reply);
}
