// Sales jobs: a lineup that is dealt anew each day or on request, and the idols who are out on it.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::DispatchMission;
using AppConstData::Item::ItemId;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int TICKET = ItemId::DISPATCH_MISSION_ITEM_ID, HIGH_RANK = 4;

Row& Status(Call& call) { return call.Player("UserDispatchMissionStatus").EditMap(); }
Rows& Slots(Call& call) { return call.Player("UserDispatchMission").EditList(); }
const Row& JobOf(const Value& slot) {
  return *Content::Find("SalesJob", "dispatch_mission_id", slot["dispatch_mission_id"]);
}
const Row& Allowance(Call& call) {
  auto* level = Content::Find("MstDispatchMissionLevel", "vip_level", call.Player("UserStatus")["vip_level"]);
  return level ? *level : Content::Table("MstDispatchMissionLevel").back().AsMap();
}
bool IsOut(const Value& slot) { return slot["dispatched"].Or(0) != 0; }
bool IsBack(const Call& call, const Value& slot) {
  return IsOut(slot) && slot["dispatch_end_time"].To<DateTime>() <= call.now;
}

// The jobs come round in the order of their table. Those that idols are out on stay.
void Deal(Call& call) {
  Rows offered = Content::Table("SalesJob");
  if (!Status(call).Get("high_rarity").Or(0))
    std::erase_if(offered, [](const Value& job) { return job["rank"].Or(0) >= HIGH_RANK; });
  std::erase_if(Slots(call), [](const Value& slot) { return !IsOut(slot); });
  for (int index = 1, count = Allowance(call).Get("mission_num").Or(0); index <= count; ++index) {
    if (call.Find("UserDispatchMission", "dispatch_index", index)) continue;
    const int dealt = Status(call).Get("dealt").Or(0);
    Status(call)["dealt"] = dealt + 1;
    Slots(call).push_back(
        Row{{"dispatch_index", index},
            {"dispatch_mission_id", offered[size_t(dealt) % offered.size()]["dispatch_mission_id"]},
            {"rate", dealt % 4 == 1 ? 150 : 100}});
  }
}
void BeginDay(Call& call) {
  if (!TurnDay(call, Status(call)["day"])) return;
  Status(call)["update_count"] = 0;
  call.Give(TICKET, std::max<int64_t>(Allowance(call).Get("item_max").Or(0) - call.Amount(TICKET), 0));
  Deal(call);
}
void SendLineup(Call& call) {
  Rows jobs;
  for (auto& slot : Slots(call)) {
    auto& job = jobs.emplace_back(JobOf(slot)).EditMap();
    job["priority"] = slot["dispatch_index"];
    job["dispatch_index"] = slot["dispatch_index"];
  }
  call.reply["MasterData"] = Row{{"MstDispatchMission", std::move(jobs)}};
  call.Send({"UserDispatchMission", "UserDispatchMissionStatus"});
  SendDispatchMark(call);
}

bool SendOut(Call& call, const std::string& suffix) {
  const auto idols = call.Numbers("user_unit_id_csv" + suffix);
  auto* slot = call.Find("UserDispatchMission", "dispatch_index", call.Number("dispatch_index" + suffix));
  if (!slot || IsOut(*slot) || std::ssize(idols) != JobOf(*slot).Get("unit_num").Or(0) ||
      !call.Pay(TICKET, CONSUME_DISPATCH_MISSION_ITEM))
    return false;
  (*slot)["dispatched"] = 1;
  (*slot)["dispatch_end_time"] = call.Time(JobOf(*slot).Get("second").Or(0));
  for (size_t i = 0; i < idols.size(); ++i) (*slot)[Format("user_unit_id_{0}", int(i) + 1)] = idols[i];
  CountForMissions(call, "dispatch");
  return true;
}
// Of one slot, or without an index of all.
void Collect(Call& call, std::optional<int64_t> index) {
  Rows gifts;
  std::erase_if(Slots(call), [&](const Value& slot) {
    if (!IsBack(call, slot) || (index && slot["dispatch_index"] != *index)) return false;
    gifts.push_back(ItemGift(JobOf(slot).Get("item_id").Or(0),
                             JobOf(slot).Get("item_num").Or(0) * slot["rate"].Or(100) / 100));
    return true;
  });
  for (auto& gift : gifts) Receive(call, gift);
  call.reply["AddGift"] = std::move(gifts);
  SendLineup(call);
}
}  // namespace

void Sample::SendDispatchMark(Call& call) {
  call.reply["IsDispatchMissionBadgeActive"] =
      int(std::ranges::any_of(Slots(call), [&](auto& slot) { return IsBack(call, slot); }));
}

OPERATION(DispatchMission, index) {
  BeginDay(call);
  SendLineup(call);
}
OPERATION(DispatchMission, dispatch) {
  call.reply["IsDispatch"] = SendOut(call, "");
  SendLineup(call);
}
OPERATION(DispatchMission, dispatchAll) {
  for (int i = 0; call.parameters.Contains(Format("dispatch_index_{0}", i)); ++i)
    SendOut(call, Format("_{0}", i));
  SendLineup(call);
}
OPERATION(DispatchMission, receiveReward) { Collect(call, call.Number("dispatch_index")); }
OPERATION(DispatchMission, receiveRewardAll) { Collect(call, {}); }
OPERATION(DispatchMission, finishImmediately) {
  auto* slot = call.Find("UserDispatchMission", "dispatch_index", call.Number("dispatch_index"));
  if (!slot || !IsOut(*slot) || (!IsBack(call, *slot) && !call.Pay(GEM, CONSUME_GEM_FINISH_IMMEDIATELY)))
    return call.Refuse("この営業は完了できません");
  (*slot)["dispatch_end_time"] = call.Time(-1);
  DispatchMission_receiveReward(call);
}
OPERATION(DispatchMission, updateDispatchMission) {
  const int count = Status(call).Get("update_count").Or(0);
  if (count >= FREE_UPDATE_COUNT_BY_DAY &&
      !call.Pay(ItemId::DISPATCH_MISSION_UPDATE_ITEM_ID, CONSUME_ITEM_UPDATE_LINE_UP) &&
      !call.Pay(GEM, CONSUME_GEM_UPDATE_LINE_UP))
    return call.Refuse("ジェムが足りません");
  Status(call)["update_count"] = count + 1;
  Deal(call);
  SendLineup(call);
}
OPERATION(DispatchMission, switchAutoDispatch) {
  Status(call)["auto_dispatch"] = int(call.Number("isAuto") == 0);
  SendLineup(call);
}
OPERATION(DispatchMission, setDispatchMissionHighRarity) {
  if (Status(call).Get("high_rarity").Or(0) ||
      !PayAll(call, {{GEM, GiftPackConst::CONSUME_DISPATCH_MISSION_HIGH_RARITY}}))
    return call.Refuse("凄腕営業マンは呼べません");
  Status(call)["high_rarity"] = 1;
  Deal(call);
}
