#include "Screens/Assistant/SugorokuChore.h"

#include "Engine/Data/Find.h"
#include "Screens/Assistant/AssistantDesk.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using AppConstData::Sugoroku::SpaceType;
using SugorokuEvent = AppConstData::Sugoroku::EventType;

namespace {
constexpr int LAP_SPACE_ID = 1, QUIZ_ANSWER_ID = 1;
constexpr const char* ASSISTANT_NAME = "アシスタント";  // who stands on the assistant's space

struct Player {
  int dice = 0, space_id = 0, visit_other_count = 0, visit_other_revenge_count = 0;
  int64_t other_user_id = 0;  // on whose map the player is
  FIELDS(dice, space_id, visit_other_count, visit_other_revenge_count, other_user_id)
};
Player PlayerOf(const APIResult& reply) {
  Player player;
  ReadReply(reply["UserData"], {"UserSugoroku", player});
  return player;
}
GiftData Item(int id, int64_t amount) { return {GiftData::GiftType::ITEM, id, amount}; }

// Two items with their amounts, then by how much those are multiplied.
std::optional<AssistantRun::Line> MerchLine(const std::string& detail) {
  std::vector<int64_t> fields;
  for (auto& field : Split(detail, ",")) fields.push_back(Value(field).Or(int64_t(0)));
  if (fields.size() < 5) return {};
  const int64_t times = fields[4];
  return AssistantRun::Line{
      Format("ファンミ：物販コーナー報酬{0}倍", times),
      {},
      {Item(int(fields[0]), fields[1] * times), Item(int(fields[2]), fields[3] * times)}};
}

Task<> AnswerQuiz(AssistantRun::Ref run) {
  // Also after an interruption: the board stands still until its quiz is answered.
  const APIResult reply = co_await Server::Change("Sugoroku", "answerQuiz", {{"answer_id", QUIZ_ANSWER_ID}});
  if (!reply.ContainsKey("QuizReward")) co_return;
  std::vector<GiftData> gifts;
  for (auto& reward : reply["QuizReward"].Rows())
    gifts.push_back(Item(reward["item_id"].Or(0), reward["amount"].Or(int64_t(0))));
  run->AddMessageAndLog({"ファンミ：クイズに正解", {}, gifts});
}
// An interruption shortens the pauses only: all that the roll has brought gets into the report.
Task<> Tell(AssistantRun::Ref run, SugorokuChore::Roll roll) {
  for (auto& line : roll.OnTheWay()) {
    run->AddMessageAndLog(line);
    try {
      co_await run->Pause();
    } catch (const Cancelled&) {
    }
  }
  for (auto& line : roll.AtTheEnd()) run->AddMessageAndLog(line);
  if (roll.Has(SugorokuEvent::Quiz)) co_await AnswerQuiz(run);
}
}  // namespace

SugorokuChore::Roll::Roll(APIResult reply)
    : _reply(std::move(reply)), _all(_reply["Reward"].Rows<Outcome>()), _outcomes(_all) {
  std::erase_if(_outcomes, [](auto& outcome) { return outcome.space_id == LAP_SPACE_ID; });
}
const SugorokuChore::Roll::Outcome* SugorokuChore::Roll::First(SugorokuEvent type) const {
  return FindBy(_outcomes, &Outcome::event_type, type);
}
std::vector<GiftData> SugorokuChore::Roll::ItemsOf(SugorokuEvent type) const {
  std::vector<GiftData> items;
  for (auto& outcome : _outcomes)
    if (outcome.event_type == type) items.push_back(Item(outcome.item_id, outcome.amount));
  return items;
}
bool SugorokuChore::Roll::HasGathered() const {
  auto isHere = [here = PlayerOf(_reply).space_id](const APIResult& space) {
    return space["space_id"].Or(0) == here && space["space_type"].Or(0) == int(SpaceType::GATHER);
  };
  auto gather = std::ranges::find(_outcomes, SpaceType::GATHER, &Outcome::space_type);
  return gather != _outcomes.end() && !gather->detail.empty() &&
         std::ranges::any_of(_reply["UserData"]["UserSugorokuMap"].Rows(), isHere);
}

SugorokuChore::Lines SugorokuChore::Roll::OnTheWay() const {
  Lines lines;
  std::vector<GiftData> lapBonus;
  for (auto& outcome : _all) {
    if (outcome.space_id == LAP_SPACE_ID) lapBonus.push_back(Item(outcome.item_id, outcome.amount));
    if (auto fields = Split(outcome.detail, "#");
        outcome.event_type == SugorokuEvent::Random && fields.size() >= 3)
      lines.push_back({fields[1], fields[2]});
  }
  if (std::ranges::count(_all, SpaceType::MARKET, &Outcome::space_type) > 0)
    lines.push_back({"ファンミ：交換所", "交換できるアイテムが追加されました"});
  if (auto room = std::ranges::find(_all, SugorokuEvent::WaitingRoom, &Outcome::event_type);
      room != _all.end())
    lines.push_back({"ファンミ：警備員室", room->detail.empty() ? "最大まで警備員を配置しています"
                                                                : "控室にいた警備員をマップに配置しました"});
  if (!lapBonus.empty()) lines.push_back({"ファンミ：周回ボーナス", {}, lapBonus});
  return lines;
}
SugorokuChore::Lines SugorokuChore::Roll::AtTheEnd() const {
  using enum SugorokuEvent;
  Lines lines;
  if (HasGathered()) lines.push_back({"ファンミ：全回収", "マップ上のアイドルEXPをすべて回収しました"});
  if (Has(GetItem)) lines.push_back({"ファンミ：アイテム入手", {}, ItemsOf(GetItem)});
  if (_reply["LevelUp"].Or(0) > 0)
    lines.push_back({"イベントLvアップ", "Lvアップによりマップが新しくなりました"});
  if (Has(Reroll)) lines.push_back({"ファンミ：リロール", "サイコロを減らさずにもう一度振れます"});
  if (Has(Assistant))
    lines.push_back({std::string("ファンミ：") + ASSISTANT_NAME,
                     "次のサイコロの出目が6になり、途中のアイテムを全て回収します"});
  if (auto merch = Has(Merch) ? MerchLine(First(Merch)->detail) : std::nullopt) lines.push_back(*merch);
  if (Has(PresentBox)) lines.push_back({"ファンミ：特別プレゼントボックス", {}, ItemsOf(PresentBox)});
  if (Has(Surprise))
    lines.push_back({"ファンミ：ファンサプライズ", "サイコロを3回振るまでEXPマスがジェムマスになります"});
  return lines;
}

Task<> SugorokuChore::ExecuteSugoroku(AssistantRun::Ref run) {
  Player player = PlayerOf(co_await run->Do("Sugoroku", "index"));
  if (player.other_user_id > 0) {
    run->Say("自分たちのイベントから移動中のため進行できません");
    co_return co_await run->Pause();
  }
  if (player.dice < 1) co_return run->Say("サイコロ不足により進行できません");
  run->Say("ファンミーティングを開始します");
  co_await run->Pause();
  while (player.dice > 0) {
    const APIResult reply = co_await run->Do("Sugoroku", "rollDice");
    const Player before = std::exchange(player, PlayerOf(reply));
    UserData::Inst().IsSugorokuBadgeActive =
        player.dice > 0 || player.visit_other_count > 0 || player.visit_other_revenge_count > 0;
    co_await Tell(run, Roll(reply));
    if (player.visit_other_count > before.visit_other_count)
      run->AddMessageAndLog({"ファンミ：訪問チケット", "訪問チケットを入手しました"});
    else if (player.visit_other_revenge_count > before.visit_other_revenge_count)
      run->AddMessageAndLog({"ファンミ：おしのび訪問チケット", "おしのび訪問チケットを入手しました"});
    co_await run->Pause();
  }
}
