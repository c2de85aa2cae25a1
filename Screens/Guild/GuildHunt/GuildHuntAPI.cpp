/*
 * Keeps what the server has told of the guild hunt and answers questions about it. Requests pass
 * their replies to GetResult, or to GetBattleResult after a fight, which write them into the
 * stored lists; the lookups and counts then read those lists. For a battle, ToBattleAsync puts
 * together the enemies and the party and leaves a callback that stores the outcome before showing
 * it. The object has to be owned by a shared pointer, since requests and battles keep it alive
 * through one.
 */
#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildHunt/GuildHuntResultWinContent.h"
#include "Screens/Guild/GuildHunt/GuildHuntSceneManager.h"
#include "Screens/Guild/Shared/GuildBossBattle.h"
#include "Screens/Guild/Shared/GuildReply.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;

// ---------------------------------------------------------------- requests
Task<APIResult> GuildHuntAPI::Request(std::string operation, NetManager::Parameters post,
                                      NetManager::ErrorPredicate onError) {
  // Holds the store until the reply has been written into it, even if its other owners let go
  // during the wait.
  const Shared kept = shared_from_this();
  const APIResult reply = co_await Server::Change("GuildHunt", operation, post, {.onError = onError});
  GetResult(reply);
  co_return reply;
}
Task<> GuildHuntAPI::GetHuntLogAndBonusData(int stageId) {
  return Request("getHuntBonusAmount", {{"stage_id", stageId}});
}
Task<> GuildHuntAPI::StageUnlock(int stageId) {
  return Request("stageUnlock", {{"stage_id", stageId}}, [stageId](const NetManager::ResultInfo& result) {
    // Only a lack of activity is dealt with here; for other codes false leaves the error to the
    // caller of this predicate.
    if (result.Code != ResultCode::GUILD_NOT_ENOUGH_ACTIVITY) return false;
    // The stage id goes along with the reload, so the hunt screen is told which boss the player
    // was looking at.
    GuildFacilityScreen::TellAndReload("解放", "解放できなかったため、再読み込みを行います。",
                                       ScreenName::GuildHunt,
                                       {{GuildHuntSceneManager::GUILD_HUNT_SHOW_BOSS_STAGE_ID, stageId}});
    return true;
  });
}
Task<APIResult> GuildHuntAPI::Expulsion(int stageId) {
  const Shared kept = shared_from_this();
  // Doesn't go through Request, which would store the reply with GetResult and so leave the spoils
  // of an earlier battle in place.
  const APIResult reply =
      co_await Server::Change("GuildHunt", "expulsion", {{"stage_id", stageId}, {"is_assistant", 0}});
  GetBattleResult(reply);
  co_return reply;
}

void GuildHuntAPI::GetResult(const APIResult& reply) {
  const auto hunt = reply["Result"]["GuildHunt"];
  GuildAPI::Inst().SetAPIResult(reply["Result"]);
  GuildReply::ReadBossUnits(reply);
  ReadReply(hunt, {{"MstGuildBoss", MST_GUILD_BOSS_LIST},
                   {"MstGuildHuntStage", MST_GUILD_HUNT_STAGE_LIST},
                   {"MstGuildHuntGauge", MST_GUILD_HUNT_GAUGE},
                   {"MstGuildHuntEnemyGroup", MST_GUILD_HUNT_ENEMY_GROUP},
                   {"MstGuildBossPassiveSkill", MASTER_GUILD_BOSS_PASSIVE_SKILL},
                   {"GuildHuntLog", GLD_GUILD_HUNT_LOG_LIST},
                   {"GldGuildHuntUnlock", GLD_GUILD_HUNT_UNLOCK_LIST},
                   {"UsrGuildHuntStatus", USR_USER_GUILD_HUNT_STATUS_LIST}});
  ReadReply(hunt, {"UserGuildHuntParty", GuildReply::FirstInto(USER_GUILD_HUNT_PARTY)});
  // Both kinds of treasure go into the same list, so Rewards can treat them alike.
  ReadReply(hunt, {{"GuildHuntBonus", GuildHuntBonus},
                   {"GuildHuntTreasure", GUILD_HUNT_TREASURE},
                   {"GuildHuntExpulsionTreasure", GUILD_HUNT_TREASURE},
                   {"GuildHuntDamageBonus", GuildHuntDamageBonus}});
}
void GuildHuntAPI::GetBattleResult(const APIResult& reply) {
  // Cleared before reading: a reply that brings no bonus or treasure would otherwise leave the
  // last battle's rewards to be shown again, and clearing afterwards would lose the new ones.
  GuildHuntDamageBonus.clear();
  GUILD_HUNT_TREASURE.clear();
  GetResult(reply);
}

// ---------------------------------------------------------------- what is known
const MstGuildHuntStage* GuildHuntAPI::FindStage(int stageId) const {
  // Null if the stage is unknown. The pointer leads into the stored list, which a later reply may
  // refill, so it shouldn't be kept across a request. The same goes for the two lookups below.
  return FindBy(MST_GUILD_HUNT_STAGE_LIST, &MstGuildHuntStage::stage_id, stageId);
}
const GuildHuntUnlock* GuildHuntAPI::FindUnlock(int stageId) const {
  return FindBy(GLD_GUILD_HUNT_UNLOCK_LIST, &GuildHuntUnlock::stage_id, stageId);
}
const UserGuildHuntStatus* GuildHuntAPI::FindStatus(int stageId) const {
  return FindBy(USR_USER_GUILD_HUNT_STATUS_LIST, &UserGuildHuntStatus::stage_id, stageId);
}
// Gives an empty boss instead of null for an unknown id, so callers can read its name without a
// check.
MstGuildBoss GuildHuntAPI::BossOf(int unitId) const {
  auto* boss = FindBy(MST_GUILD_BOSS_LIST, &MstGuildBoss::boss_id, unitId);
  return boss ? *boss : MstGuildBoss();
}
// Goes from the stage to its enemy group and takes the first enemy listed there as the boss; a gap
// anywhere on the way gives an empty one.
MstGuildBoss GuildHuntAPI::GetMstBoss(int stageId) const {
  auto* stage = FindStage(stageId);
  if (!stage) return {};
  auto* first = FindBy(MST_GUILD_HUNT_ENEMY_GROUP, &MstGuildHuntEnemyGroup::group_id, stage->enemy_group_id);
  return first ? BossOf(first->unit_id) : MstGuildBoss();
}
bool GuildHuntAPI::IsStageClosed(int stageId) const {
  auto* unlock = FindUnlock(stageId);
  // A stage without an unlock record counts as closed, just like one outside its opening times.
  return !unlock || !ServerTimeKeeper::Inst().IsCheckOpen(unlock->open_time, unlock->close_time);
}
GuildHuntAPI::Challenges GuildHuntAPI::GetRemainingCountAndMaxCount(int stageId) const {
  auto* vip = MstVipLevel::getDataByLevel(UserData::Inst().USER_STATUS->vip_level,
                                          MasterData::Inst().MASTER_VIP_LEVEL_LIST);
  const int max = GuildConst::HUNT_CHALLENGE_COUNT + (vip ? vip->guild_hunt_add : 0);
  auto* status = FindStatus(stageId);
  // Without a status record for the stage, the full number of challenges is left, including what
  // the VIP level adds.
  return {status ? status->remaining_count : max, max};
}
int64_t GuildHuntAPI::LastTotalDamage(int stageId) const {
  auto* status = FindStatus(stageId);
  return status ? status->last_total_damage : 0;
}
int GuildHuntAPI::GaugeStepOf(int stageId, int64_t damage) const {
  int step = 0;
  for (auto& gauge : MST_GUILD_HUNT_GAUGE) {
    if (gauge.stage_id != stageId) continue;
    // Relies on the rows of a stage being in rising order of gauge_max. With step 1 at 100 and
    // step 2 at 500, a damage of 99 gives 0, 499 gives 1 and 500 gives 2.
    if (gauge.gauge_max > damage) break;
    step = gauge.step;
  }
  return step;
}
std::vector<GiftData> GuildHuntAPI::Rewards() const {
  std::vector<GiftData> gifts;
  for (auto& bonus : GuildHuntDamageBonus) gifts.emplace_back(bonus.Type, bonus.ID, bonus.Amount);
  for (auto& treasure : GUILD_HUNT_TREASURE)
    gifts.emplace_back(GiftData::GiftType(treasure.type), treasure.id, treasure.amount);
  return gifts;
}
std::vector<GuildHuntLog> GuildHuntAPI::ShownLogs(int stageId) const {
  // A sorted copy, so the erasing below leaves the stored log whole. Entries of other stages,
  // without damage or by people no longer in the group are left out.
  auto logs = SortedBy(GLD_GUILD_HUNT_LOG_LIST, &GuildHuntLog::create_time);
  std::erase_if(logs, [stageId](auto& log) {
    return log.stage_id != stageId || log.damage <= 0 || !GuildAPI::Inst().FindMember(log.user_id);
  });
  return logs;
}
bool GuildHuntAPI::IsReleaseExpulsion() {
  return ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_GUILD_HUNT_EXPULSION);
}

// ---------------------------------------------------------------- battles
static Task<> ShowHuntResult(GuildHuntAPI::Shared store, int stageId, APIResult reply,
                             Ptr<SceneObject> parent) {
  // Stored first, because the total damage passed on below is read from the status that this reply
  // may have updated.
  store->GetBattleResult(APIResult(reply));
  co_await GuildHuntResultWinContent::Proc(stageId, store, store->LastTotalDamage(stageId), true)(reply,
                                                                                                  parent);
}
Task<> GuildHuntAPI::ToBattleAsync(int stageId, bool usePartyEdit) {
  auto* stage = FindStage(stageId);
  if (!stage) co_return;
  // The bound callback holds the store through its shared pointer until the battle has its result;
  // the reply and the parent are filled in when it is called.
  GuildBossBattle battle{.stageMode = BattleConst::StageMode::GUILD_HUNT,
                         .stageId = stageId,
                         .party = USER_GUILD_HUNT_PARTY,
                         .resultProc = std::bind_front(ShowHuntResult, shared_from_this(), stageId)};
  // Each row of the group becomes an enemy, in the order of the table. The stage is read only
  // before the wait below, as its pointer might not outlast a new reply.
  for (auto& enemy : MST_GUILD_HUNT_ENEMY_GROUP)
    if (enemy.group_id == stage->enemy_group_id)
      battle.enemies.push_back(GuildBossBattle::Preview(enemy, BossOf(enemy.unit_id).name));
  co_await battle.Open(usePartyEdit);
}
