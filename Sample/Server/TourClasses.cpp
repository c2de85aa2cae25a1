// The classes of the tour: the missions that raise them, and the pass that rewards each rise.
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/TourProgress.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Tour;

Row& Tour::Progress(Call& call) {
  Standing(call);  // a first look at the tour brings its beginnings
  return call.Player("tour_progress").EditMap();
}
int Tour::Count(Call& call, std::string_view deed) { return Progress(call).Get(deed).Or(0); }
void Tour::Note(Call& call, const std::string& deed) { Progress(call).Set(deed, Count(call, deed) + 1); }

namespace {
enum MissionType { OCCUPY = 1, COLLECT, SET_MATERIALS, EXCHANGE };
constexpr int TOUR_PASS_ID = 504;

int ClassId(Call& call) { return Standing(call)["class_id"].Or(1); }

// ---------------------------------------------------------------- missions
int ClearCount(Call& call, int missionType) {
  int highest = 0, lowest = ConstLegion::WEAPON_CORE_LEVEL_MAX, materials = 0;
  for (auto& core : Cores(call)) {
    const int level = core["level"].Or(1);
    highest = std::max(highest, level);
    lowest = std::min(lowest, level);
    materials += (level - 1) * ConstLegion::WEAPON_SLOT_COUNT;
    for (int slot = 1; slot <= ConstLegion::WEAPON_SLOT_COUNT; ++slot)
      materials += core[Format("is_set_{0}", slot)].Or(0);
  }
  switch (missionType) {
    case OCCUPY:
      return Count(call, "occupied");
    case COLLECT:
      return Count(call, "collected");
    case EXCHANGE:
      return Count(call, "exchanged");
    case SET_MATERIALS:
      return materials;
    case ConstLegion::MISSION_TYPE_WEAPON_LEVEL:
      return highest;
    default:
      return lowest;
  }
}
Value::List Missions(Call& call) {
  Value::List missions;
  for (Value mission : Content::Table("TourClassMission")) {
    if (mission["class_id"] != ClassId(call)) continue;
    const Value type = mission["mission_type"], goal = mission["clear_condition"];
    auto& row = mission.EditMap();
    row["detail"] =
        Format(Content::Find("TourClassMissionText", "mission_type", type)->Get("text").ToText(), goal);
    row["clear_count"] = std::min(ClearCount(call, type.Or(0)), goal.Or(0));
    row["is_completed"] = Progress(call)["completed"].Find(type.ToText()) != nullptr;
    missions.push_back(mission);
  }
  return missions;
}
bool IsDue(const Value& mission) {
  return mission["clear_count"] == mission["clear_condition"] && !mission["is_completed"].Or(false);
}
void CompleteMissions(Call& call, std::optional<int64_t> only) {
  if (!AdmitToMap(call)) return;
  bool hasCompleted = false;
  for (auto& mission : Missions(call))
    if (IsDue(mission) && (!only || mission["mission_type"] == *only)) {
      Progress(call)["completed"].EditMap()[mission["mission_type"].ToText()] = true;
      hasCompleted = true;
    }
  if (!hasCompleted) return call.Refuse("達成できるミッションがありません");

  const auto missions = Missions(call);
  if (std::ranges::all_of(missions, [](auto& mission) { return mission["is_completed"].Or(false); })) {
    Standing(call).Set("class_id", ClassId(call) + 1);
    Progress(call).Remove("completed");
    call.reply["IsClassUp"] = true;
    call.reply["PrevUserLegionClassMission"] = missions;
  }
  call.reply["UserLegionClassMission"] = Missions(call);
  SendStatus(call);
}

// ---------------------------------------------------------------- the pass
// Level n is the rise out of class n.
Row PassLevel(int level, bool isSerious) {
  Value::List gifts;
  for (auto& gift : Content::Table("MstLegionClassMissionGiftSet"))
    if (gift["class_id"] == level && (isSerious || gift["is_serious"] == 0))
      gifts.insert(gifts.begin(), gift);  // the list shows the first: what a serious entry adds
  constexpr int SCOUT_TICKET = 6170001;
  return {{"level", level},
          {"need_point", level + 1},
          {"normal", gifts},
          {"premium", Value::List{ItemGift(GEM, 300 * level), ItemGift(SCOUT_TICKET, level),
                                  ItemGift(ESSENCE, 100 * level)}}};
}
Value::List PassPreview(bool isSerious) {
  Value::List levels;
  for (int level = 1; level < ConstLegion::CLASS_MAX; ++level) levels.push_back(PassLevel(level, isSerious));
  return {Row{{"reward_detail_data", Row{{"items", levels}}}}};
}
bool HasPassReward(Call& call) {
  Value pass = *Content::Find("GiftPack", "gift_pack_id", TOUR_PASS_ID);
  Shop::DescribeTourPass(call, pass);
  return pass["reward_detail_data"]["is_receivable"] == 1;
}

REGISTER Part(START, [](Call& call) {
  if (IsVeteran(call))
    for (auto& [deed, count] : Content::Record("TourVeteranDeeds")) Progress(call).Set(deed, count);
});
REGISTER Part(OCCUPIED, [](Call& call) { Note(call, "occupied"); });
REGISTER Part(COLLECTED, [](Call& call) { Note(call, "collected"); });
REGISTER Part(INDEX, [](Call& call) {
  call.reply["MstLegionClassMissionGiftSet"] = Content::Table("MstLegionClassMissionGiftSet");
});
REGISTER Part(STATUS, [](Call& call) {
  call.reply["IsClassMissionBadgeActive"] = std::ranges::any_of(Missions(call), IsDue);
  call.reply["IsLegionGiftPackRewardBadgeActive"] = HasPassReward(call);
  call.reply["IsOpenLegionGiftPackReward"] = 1;
});
}  // namespace

void Shop::DescribeTourPass(Call& call, Value& pack) {
  const bool isSerious = Standing(call)["entry_type"] == int(ConstLegion::EntryType::SERIOUS);
  const Row state = StateOf(call, pack);
  Value::List levels;
  bool isReceivable = false;
  for (int number = 1; number < ConstLegion::CLASS_MAX; ++number) {
    const bool isReached = ClassId(call) > number, isReceived = state.Contains(Format("normal{0}", number));
    isReceivable |= isReached && !isReceived;
    Row level = PassLevel(number, isSerious);
    level["is_enough_point"] = int(isReached);
    level["is_normal_receive"] = int(isReceived);
    level["is_premium_receive"] = int(state.Contains(Format("premium{0}", number)));
    levels.push_back(level);
  }
  auto& row = pack.EditMap();
  row["close_time"] = Season(call).Get("close");
  row["is_open_premium"] = state.Get("count").Or(0) > 0;
  row["reward_detail_data"] =
      Row{{"point", ClassId(call)}, {"is_receivable", int(isReceivable)}, {"items", levels}};
}
void Tour::SendPassPreviews(Call& call) {
  call.reply["CasualGiftPackData"] = PassPreview(false);
  call.reply["SeriousGiftPackData"] = PassPreview(true);
}

OPERATION(Legion, getClassMissionList) {
  if (AdmitToMap(call)) call.reply["UserLegionClassMission"] = Missions(call);
}
OPERATION(Legion, completeClassMission) { CompleteMissions(call, call.Number("mission_type")); }
OPERATION(Legion, completeAllClassMission) { CompleteMissions(call, {}); }
OPERATION(Legion, getLegionGiftPackRewardStatus) {
  if (Admit(call)) SendStatus(call);
}
