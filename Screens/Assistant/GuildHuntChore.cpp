#include "Screens/Assistant/GuildHuntChore.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Assistant/AssistantDesk.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UserData/GuildHunt.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

static constexpr const char* NOT_IN_GUILD = "グループに所属していません";

static std::vector<GiftData> RewardsOf(const APIResult& hunt) {
  auto gifts = hunt["GuildHuntDamageBonus"].Rows<GiftData>();
  for (auto& treasure : hunt["GuildHuntExpulsionTreasure"].Rows())
    gifts.emplace_back(GiftData::GiftType(treasure["type"].Or(0)), treasure["id"].Or(0),
                       treasure["amount"].Or(int64_t(0)));
  return gifts;
}
static APIResult HuntOf(const APIResult& reply) { return reply["Result"]["GuildHunt"]; }

static Task<> Fight(AssistantRun::Ref run, UserGuildHuntStatus stage, NetManager::ErrorPredicate onError) {
  if (stage.remaining_count <= 0) co_return run->Say("挑戦回数がありません");
  if (stage.last_total_damage <= 0) co_return run->Say("未挑戦のため、前回の記録が参照できません");
  for (int i = 0; i < stage.remaining_count; ++i) {
    run->ShowRewards(RewardsOf(HuntOf(co_await run->Do(
        "GuildHunt", "expulsion", {{"stage_id", stage.stage_id}, {"is_assistant", 1}}, onError))));
    co_await run->Pause();
  }
}
static Task<> FightAll(AssistantRun::Ref run, NetManager::ErrorPredicate onError) {
  const APIResult hunt = HuntOf(co_await run->Ask("GuildHunt", "index", {}, onError));
  co_await run->Pause();
  const auto states = hunt["UsrGuildHuntStatus"].As<Table<UserGuildHuntStatus>>();
  const auto stages = hunt["GldGuildHuntUnlock"].Rows<GuildHuntUnlock>();
  for (auto& stage : stages) {
    auto* state = states.Find(&UserGuildHuntStatus::stage_id, stage.stage_id);
    if (state && ServerTimeKeeper::Inst().IsCheckOpen(stage.open_time, stage.close_time))
      co_await Fight(run, *state, onError);
  }
}

Task<> GuildHuntChore::ExecuteGuildHuntQuick(AssistantRun::Ref run) {
  if (!UserData::Inst().USER_STATUS->IsInGuild()) co_return run->Say(NOT_IN_GUILD);
  run->Say("VRグループライブをクイック参加します");
  auto hasLeft = std::make_shared<bool>(false);
  try {
    co_await FightAll(run, [hasLeft](const NetManager::ResultInfo& result) {
      return *hasLeft = result.Code == ResultCode::NOT_IN_GUILD;
    });
  } catch (const Cancelled&) {
    if (!*hasLeft) throw;
    run->Say(NOT_IN_GUILD);  // that ends this chore only
  }
}
