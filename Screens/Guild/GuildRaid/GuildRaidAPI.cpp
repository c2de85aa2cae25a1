#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"

#include "Engine/Data/Find.h"
#include "Screens/Guild/GuildRaid/GuildRaidResultWinContent.h"
#include "Screens/Guild/Shared/GuildBossBattle.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"
#include "Screens/Guild/Shared/GuildReply.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;

// ---------------------------------------------------------------- requests
Task<APIResult> GuildRaidAPI::Request(std::string operation) {
  const Shared kept = shared_from_this();
  const APIResult reply = co_await Server::Change("GuildRaid", operation);
  SetResult(reply);
  co_return reply;
}
Task<int64_t> GuildRaidAPI::LoadUserRecord() {
  co_return (co_await Request("getUserRecord"))["DamageMax"].Or(int64_t(0));
}
void GuildRaidAPI::SetResult(const APIResult& reply) {
  const auto raid = reply["GuildRaid"];
  GuildReply::ReadBossUnits(reply);
  ReadReply(raid, {{"MstGuildRaidEnemyGroup", MST_GUILD_RAID_ENEMY_GROUP},
                   {"MstGuildBoss", MST_GUILD_BOSS_LIST},
                   {"MstGuildRaidStage", MST_GUILD_RAID_STAGE},
                   {"MstGuildRaidReward", MST_GUILD_RAID_REWARD},
                   {"MstGuildRaidData", MST_GUILD_RAID_DATA},
                   {"MstGuildRaidNextData", MST_GUILD_NEXT_RAID_DATA},
                   {"MstGuildRaidPrevData", MST_GUILD_PREV_RAID_DATA},
                   {"MstTutorial", MST_TUTORIAL_DATA},
                   {"UserRaidData", UserRaidData}});
  ReadReply(raid, {"UserGuildRaidParty", GuildReply::FirstInto(USER_GUILD_RAID_PARTY)});
  ReadReply(raid, {{"GuildRaidMatching", GuildRaidMatching},
                   {"RankingData", RankingData},
                   {"RankingRecordData", RankingRecordData},
                   {"RecordData", UserRecordData},
                   {"MaxChallengeRemainingTimes", MAX_CHALLENGE_REMAINING_TIMES},
                   {"MaxChallengeResetTimes", MAX_CHALLENGE_RESET_TIMES},
                   {"UseGemCount", USE_GEM_COUNT},
                   {"RewardRate", RewardRate}});
  ReadReply(reply, {"ShowContentTutorial", ShowContentTutorialInfoName});
  SortBy(GuildRaidMatching, Descending{&::GuildRaidMatching::total_damage},
         &::GuildRaidMatching::match_index);
}

// ---------------------------------------------------------------- what is known
const MstGuildRaidEnemyGroup* GuildRaidAPI::EnemyOf(const MstGuildRaidData& raid) const {
  return FindBy(MST_GUILD_RAID_ENEMY_GROUP, &MstGuildRaidEnemyGroup::enemy_group_id, raid.enemy_group_id);
}
MstGuildBoss GuildRaidAPI::BossOf(const MstGuildRaidData& raid) const {
  auto* enemy = EnemyOf(raid);
  auto* boss = enemy ? FindBy(MST_GUILD_BOSS_LIST, &MstGuildBoss::boss_id, enemy->unit_id) : nullptr;
  return boss ? *boss : MstGuildBoss();
}
int GuildRaidAPI::RankOf(int64_t guildId) const {
  auto* own = FindBy(GuildRaidMatching, &::GuildRaidMatching::guild_id, guildId);
  if (!own) return 0;
  return int(std::ranges::count_if(GuildRaidMatching,
                                   [own](auto& group) { return group.total_damage >= own->total_damage; }));
}
float GuildRaidAPI::ShareOf(size_t place) const {
  if (place >= GuildRaidMatching.size()) return 0;
  int64_t sum = 0;
  for (auto& group : GuildRaidMatching) sum += group.total_damage;
  return sum >= 1 ? float(GuildRaidMatching[place].total_damage) / float(sum)
                  : 1 / float(GuildRaidMatching.size());
}
std::vector<GiftData> GuildRaidAPI::RewardsOf(int rank) const {
  std::vector<GiftData> gifts;
  for (auto& reward : MST_GUILD_RAID_REWARD) {
    if (reward.rank != rank) continue;
    auto& gift = gifts.emplace_back(GiftData::GiftType::ITEM, reward.item_id, reward.amount);
    gift.IsRewardUp = RewardRate > 1 && reward.item_id != ItemId::RAID_SYMBOL_ID;
    if (gift.IsRewardUp) gift.Amount = int64_t(RewardRate * float(reward.amount));
  }
  return gifts;
}
const GuildRaidRecord* GuildRaidAPI::FindRankingRecord(int64_t userId) const {
  return FindBy(RankingRecordData, &GuildRaidRecord::user_id, userId);
}

// ---------------------------------------------------------------- challenges
const char* GuildRaidAPI::ChallengeRefusal() const {
  if (GuildRaidMatching.empty()) return "マッチングされていません\n次回のマッチングをお待ちください";
  if (UserRaidData.IsPenalty()) return "次回まで挑戦できません";
  if (UserRaidData.challenge_count < 1 && RemainingRecoveryCount() < 1) return "次回までリセットできません";
  return nullptr;
}
Task<> GuildRaidAPI::ToChallengeAsync(Action<> onRecovered, bool usePartyEdit) {
  if (auto* refusal = ChallengeRefusal()) co_return void(Tell("確認", refusal));
  if (UserRaidData.challenge_count < 1) co_return OpenConfirmRecoveryWindow(onRecovered);
  co_await ToBattleAsync(usePartyEdit);
}
void GuildRaidAPI::OpenConfirmRecoveryWindow(Action<> onRecovered) {
  const std::string message =
      Format("ジェムを{0}消費して\n挑戦回数をリセットしますか？\n(残りリセット回数：{1})", USE_GEM_COUNT,
             RemainingRecoveryCount());
  ShowWindow<CostConfirmWindow>(
      message, ItemId::FREE_GEM, USE_GEM_COUNT,
      [onRecovered, store = shared_from_this()] { store->RecoveryChallengeCount(onRecovered).Forget(); });
}
Task<> GuildRaidAPI::RecoveryChallengeCount(Action<> onRecovered) {
  const APIResult reply = co_await Request("recoveryChallengeCount");
  const std::string refusal = reply["GuildRaid"]["ActionResultMessage"].Or("");
  if (!refusal.empty()) co_return GuildFacilityScreen::TellAndReload("確認", refusal, ScreenName::GuildRaid);
  Tell("確認", "挑戦回数をリセットしました");
  onRecovered();
}

static Task<> ShowRaidResult(GuildRaidAPI::Shared store, APIResult reply, Ptr<SceneObject> parent) {
  store->SetResult(APIResult(reply));
  if (auto content = GuildRaidResultWinContent::Create(parent))
    content->Setup(store, reply["Damage"].Or(int64_t(0)), reply["DamageMax"].Or(int64_t(0)),
                   reply["IsNewRecord"].Or(0) != 0);
  co_return;
}
Task<> GuildRaidAPI::ToBattleAsync(bool usePartyEdit) {
  auto* enemy = EnemyOf(MST_GUILD_RAID_DATA);
  auto* stage =
      FindBy(MST_GUILD_RAID_STAGE, &MstGuildRaidStage::enemy_group_id, MST_GUILD_RAID_DATA.enemy_group_id);
  if (!enemy || !stage) co_return;
  const GuildBossBattle battle{.stageMode = BattleConst::StageMode::GUILD_RAID,
                               .stageId = stage->stage_id,
                               .party = USER_GUILD_RAID_PARTY,
                               .enemies = {GuildBossBattle::Preview(*enemy, GetCurrentBossData().name)},
                               .resultProc = std::bind_front(ShowRaidResult, shared_from_this())};
  co_await battle.Open(usePartyEdit);
}
