// The assistant's desk, and stand-ins for the modes whose daily rounds she makes.
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/LabyrinthConst.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace Sample;
using AppConstData::Item::ItemId;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int DICE_A_DAY = 3, LABYRINTH_COIN = 1030003, BOSS_CELL = 9;

Row& Desk(Call& call) {
  auto& desk = call.Player("UserAssistant");
  if (desk.IsNil()) desk = Row{{"execute_on", "111"}};
  return desk.EditMap();
}
// What has been done today.
Row& Rounds(Call& call) {
  const Value today = Format("{0:yyyy/MM/dd}", call.now);
  auto& rounds = call.Player("assistant_rounds");
  if (rounds["day"] != today) rounds = Row{{"day", today}};
  return rounds.EditMap();
}
Rows Grant(Call& call, int itemId, int64_t amount) {
  const Value gift = ItemGift(itemId, amount);
  Receive(call, gift);
  return {gift};
}
Rows GrantOnceADay(Call& call, const std::string& what, int itemId, int64_t amount) {
  return std::exchange(Rounds(call)[what], true).Or(false) ? Rows() : Grant(call, itemId, amount);
}

// Each floor is no more than its boss.
void SendShoot(Call& call) {
  using namespace LabyrinthConst;
  const int floor = Rounds(call).Get("floor").Or(1);
  const bool isBeaten = Rounds(call).Get("beaten_floor").Or(0) >= floor;
  auto& data = call.reply["UserData"].EditMap();
  data["UserLabyrinthProgress"] = Row{{"floor_id", floor}, {"event_cell_id", BOSS_CELL}};
  data["UserLabyrinthStage"] = Rows{Row{{"floor_id", floor},
                                        {"event_cell_id", BOSS_CELL},
                                        {"event_type", int(EventType::ENEMY_BOSS)},
                                        {"open", isBeaten ? int(CellStatus::REWARD_RECEIVED) : 0}}};
}
int DiceLeft(Call& call) { return Rounds(call).Get("dice").Or(DICE_A_DAY); }
void SendDice(Call& call) {
  call.reply["UserData"].EditMap()["UserSugoroku"] = Row{{"dice", DiceLeft(call)}};
}
}  // namespace

OPERATION(Assistant, index) {
  const int start = Content::Folder("Master").Get("AssistantAvailableStart").Or(0);
  call.reply["WaitTime"] = .4;
  call.reply["StartSecond"] = start;
  call.reply["Available"] = int(call.now.TimeOfDay().TotalSeconds() >= start);
  call.reply["MasterData"] = Row{{"MstAssistant", Content::Table("AssistantChore")}};
  call.reply["UserData"] = Row{{"UserAssistant", Desk(call)}};
}
OPERATION(Assistant, setExecuteOn) {
  Desk(call)["execute_on"] = call.Text("execute0") + call.Text("execute1") + call.Text("execute2");
}
OPERATION(Assistant, setLog) {
  Desk(call)[call.Number("type") == AssistantConst::ASSIST_TYPE_QUICK ? "log_quick_json" : "log_field_json"] =
      call.Text("json");
}

OPERATION(StandInUserRanking, getRankingData) {
  Rows ranking;
  for (auto& rival : Rival::All())
    ranking.push_back(
        rival.Row({{"can_like", int(!Rounds(call).Contains(Format("liked_{0}", rival.userId)))}}));
  call.reply["UserRanking"] = Row{{"RANKING_TOTAL_POWER", Row{{"RankingList", std::move(ranking)}}}};
}
OPERATION(StandInUserRanking, addLiked) {
  call.reply["AddGift"] = GrantOnceADay(call, "liked_" + call.Text("targetUserId"), int(ItemId::GOLD), 3000);
}
OPERATION(StandInFriend, FriendPointAll) {
  if (GrantOnceADay(call, "friends", int(ItemId::FRIEND_GACHAPOINT), 50).empty())
    call.reply["ResultMessage"] = "今日はすでに送受信しています";
}
OPERATION(StandInPvpHigh, aquireArenaCoin) {
  call.reply["Gift"] = Row{{"addGift", GrantOnceADay(call, "league", 1030004, 120)}};
}
OPERATION(StandInHotel, sendLikeToAllFriends) {
  call.reply["RewardList"] = GrantOnceADay(call, "dorms", int(ItemId::INTERIOR_GACHA_COIN), 30);
}

OPERATION(StandInLabyrinth, getStage) { SendShoot(call); }
OPERATION(StandInLabyrinth, proceedToNextFloor) {
  const int next = Rounds(call).Get("beaten_floor").Or(0) + 1;
  Rounds(call)["floor"] = next;
  SendShoot(call);
}
OPERATION(StandInAssistant, skipLabyrinthFloor) {
  const int floor = Rounds(call).Get("floor").Or(1);
  Rounds(call)["beaten_floor"] = floor;
  const Rows gifts = GrantOnceADay(call, Format("floor_{0}", floor), LABYRINTH_COIN, 200 * floor);
  call.reply["Result"] = Row{{"Labyrinth", Row{{"AcquireItem", gifts}}}};
  SendShoot(call);
}

OPERATION(StandInSugoroku, index) { SendDice(call); }
OPERATION(StandInSugoroku, rollDice) {
  constexpr int EXP = int(ItemId::UNIT_EXPERIENCE), SOME_SPACE = 2;
  const int dice = DiceLeft(call), amount = 1000 * (1 + call.Random(6));
  if (dice < 1) return call.Fail(3, "サイコロがありません");
  Rounds(call)["dice"] = dice - 1;
  Grant(call, EXP, amount);
  call.reply["Reward"] = Rows{Row{{"event_type", int(AppConstData::Sugoroku::EventType::GetItem)},
                                  {"space_id", SOME_SPACE},
                                  {"item_id", EXP},
                                  {"amount", amount}}};
  SendDice(call);
}
