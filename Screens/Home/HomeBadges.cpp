#include "Screens/Home/HomeBadges.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/UserData/UserData.h"

namespace {
GlobalMenu& Menu() { return *Common::Inst()->GlobalMenu(); }
template <bool UserDataRecords::* flag>
void Keep(bool isLit) {
  UserData::Inst().*flag = isLit;
}

struct HomeBadge {
  const char* key;  // in the reply
  void (*light)(bool isLit);
};
constexpr HomeBadge AT_ONCE[]{
    {"NewMail", [](bool isLit) { Menu().ButtonGroupView->SetMailAttentionActive(isLit); }},
    {"BadgeGiftPack", [](bool isLit) { Menu().ButtonGroupView->SetShopAttentionActive(isLit); }},
    {"IsExistFreeGacha", [](bool isLit) { Menu().globalFooter->SetGachaFreeIcon(isLit); }},
    {"IsStepUpGachaEvent", [](bool isLit) { Menu().globalFooter->SetGachaStepUpEventIcon(isLit); }},
    {"IsNewsBadgeActive", Keep<&UserDataRecords::IsNewsBadgeActive>}};
constexpr HomeBadge LATER[]{
    {"IsPvpBadgeActive", Keep<&UserDataRecords::IsPvpBadgeActive>},
    {"IsPvpHighBadgeActive", Keep<&UserDataRecords::IsPvpHighBadgeActive>},
    {"IsPvpExtraBadgeActive", Keep<&UserDataRecords::IsPvpExtraBadgeActive>},
    {"IsPvpGloryBadgeActive", Keep<&UserDataRecords::IsPvpGloryBadgeActive>},
    {"IsPvpSurvivalBadgeActive", Keep<&UserDataRecords::IsPvpSurvivalBadgeActive>},
    {"IsSugorokuBadgeActive", Keep<&UserDataRecords::IsSugorokuBadgeActive>},
    {"IsDispatchMissionBadgeActive", Keep<&UserDataRecords::IsDispatchMissionBadgeActive>},
    {"IsAchievementBadgeActive", Keep<&UserDataRecords::IsAchievementBadgeActive>},
    {"IsTheaterRoomBadgeActive", Keep<&UserDataRecords::IsTheaterRoomBadgeActive>},
    {"IsJobBuffBadgeActive", Keep<&UserDataRecords::IsJobBuffBadgeActive>},
    {"IsPvpGloryBuffBadgeActive", Keep<&UserDataRecords::IsPvpGloryBuffBadgeActive>},
    {"IsFriendPointBadgeActive", Keep<&UserDataRecords::IsFriendPointBadgeActive>},
    {"HasPreregisterReward", Keep<&UserDataRecords::HasPreregisterReward>},
    {"EnableReceiveElderBadge", Keep<&UserDataRecords::EnableReceiveElderBadge>},
    {"IsLevelSyncBadgeActive", LevelSyncAPI::SetDisplayBadge},
    {"IsMarketBadgeActive", MarketSceneManager::SetDisplayBadge}};

void Light(std::span<const HomeBadge> badges, const APIResult& reply) {
  for (auto& badge : badges) badge.light(reply[badge.key].Or(0) != 0);
}

void RefreshMenu(const APIResult& reply) {
  auto buttons = Menu().ButtonGroupView;
  buttons->SetMissionAttentionActive(reply["NewMissionReward"].Or(0));
  buttons->SetTalkAttentionActive(reply["NewTalkMessage"].Or(0));
  buttons->SetEventRewardUpIcon(reply["MstEventRewardUp"].As<Table<MstEventRewardUp>>());
  buttons->CheckShowBadgeBagItem();
  buttons->SetDispatchMissionBadgeActive(UserData::Inst().IsDispatchMissionBadgeActive);
  buttons->SetControlMenuBadge();
  Menu().UserInfoView->SetAchievementAttentionActive(reply["NewAchievementReward"].Or(0) == 1);
  Menu().UserInfoView->SwitchActivateAttentionVip();
  Menu().globalFooter->UpdateFieldBadge();
  Menu().globalFooter->UpdateTerritoryBadge();
}
}  // namespace

void HomeBadges::ApplyIndex(const APIResult& reply) {
  Light(AT_ONCE, reply);
  Menu().TimeSaleView->UpdateTimeSaleData(reply);
  Menu().KeepGachaView->SetKeepGachaView(reply["OpenKeepGachaID"].Or(0), reply["KeepGachaDrawCount"].Or(0));
}
void HomeBadges::ApplySeparated(const APIResult& reply) {
  Light(LATER, reply);
  LabyrinthAPI::SetHubResult(reply);
  RefreshMenu(reply);
}
