// The skill lessons and the posters of the lesson room.
#include "Sample/Server/Home.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Tutorial.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using AppConstData::Item::ItemId;
namespace ContentID = AppConstData::ContentRelease::ContentID;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int OVERALL = 0, RESET_GEMS = 300, POWDER_FOR_A_RANK = 20;
constexpr int OVERALL_ITEM = ItemId::RODEZO_POWDER, POSITION_ITEM = ItemId::MULTI_POWDER;
constexpr auto POSTER_IDOLS = "UserUnitDiaryEntryUnitList";

Value& LevelOf(Call& call, int job) {
  return call.Player("UserJobBuff")
      .EditMap()[job == OVERALL ? "job_all_level" : Format("job_{0}_level", job)];
}
const Value* LessonAt(int job, int level) {
  for (auto& row : Content::Table(job == OVERALL ? "MstJobBuffAll" : "MstJobBuff"))
    if (row["job"].Or(OVERALL) == job && row["level"] == level) return &row;
  return nullptr;
}
// What the next level takes; none when there is none, or the overall lesson holds it back.
std::optional<Costs> NextCosts(Call& call, int job) {
  auto* next = LessonAt(job, LevelOf(call, job).Or(0) + 1);
  auto* overall = LessonAt(OVERALL, LevelOf(call, OVERALL).Or(0));
  if (!next ||
      (job != OVERALL && (!overall || (*overall)["multisphere_level_max"].Or(0) < (*next)["level"].Or(0))))
    return {};
  return Costs{{job == OVERALL ? OVERALL_ITEM : POSITION_ITEM, (*next)["amount"].Or(0)}};
}
void SendLessons(Call& call) {
  SendLessonMark(call);
  call.Send("UserJobBuff");
}
void Raise(Call& call, int job) {
  auto costs = NextCosts(call, job);
  if (!costs || !PayAll(call, *costs)) return call.Refuse("レベルアップできません");
  auto& level = LevelOf(call, job);
  level = level.Or(0) + 1;
  SendLessons(call);
}
int64_t SpentOn(Call& call, int job) {
  int64_t spent = 0;
  for (int level = LevelOf(call, job).Or(0); level > 0; --level)
    spent += (*LessonAt(job, level))["amount"].Or(0);
  return spent;
}
// Each idol earns powder once for each rank that she reaches.
Rows EarnedPowder(Call& call) {
  Rows earned;
  const Value paid = call.Player("powder_ranks");
  for (auto& idol : call.Player("UserUnit").AsList())
    if (int ranks = idol["rank"].Or(0) - paid[idol["user_unit_id"].ToText()].Or(0); ranks > 0)
      earned.push_back(
          Row{{"user_unit_id", idol["user_unit_id"]}, {"getItemNum", POWDER_FOR_A_RANK * ranks}});
  return earned;
}

Row EntryOf(const Value& idol, const Value& userId, const Value& userName) {
  auto* unit = Content::Find("MstUnit", "unit_id", idol["unit_id"]);
  return {{"user_id", userId},
          {"user_name", userName},
          {"user_unit_id", idol["user_unit_id"]},
          {"unit_id", idol["unit_id"]},
          {"character_id", unit->Get("character_id")},
          {"level", idol["level"]},
          {"rank", idol["rank"]}};
}
void SendPosters(Call& call) {
  call.Player(POSTER_IDOLS).EditList();
  ListForPosters(call);
  call.Send({"UserUnitDiary", "UserUnitDiarySupport"});
}
Row& PlaceOf(Call& call) {
  const Value id = call.Number("diary_unit_id");
  if (auto* place = call.Find("UserUnitDiary", "diary_unit_id", id)) return *place;
  return call.Player("UserUnitDiary").EditList().emplace_back(Row{{"diary_unit_id", id}}).EditMap();
}
}  // namespace

void Sample::SendLessonMark(Call& call) {
  using namespace ContentID;
  bool canRaise = false;
  for (int job = OVERALL; job <= int(AppConstData::Unit::Job::SUPPORT); ++job)
    for (auto& [item, amount] : NextCosts(call, job).value_or(Costs()))
      canRaise |= call.Amount(item) >= amount &&
                  IsOpen(call, job == OVERALL ? CONTENT_ID_JOB_BUFF : CONTENT_ID_JOB_BUFF_JOB);
  call.reply["IsJobBuffBadgeActive"] = int(canRaise);
}
void Sample::ListForPosters(Call& call) {
  if (!call.player.Contains(POSTER_IDOLS) && !IsOpen(call, ContentID::CONTENT_ID_UNIT_DIARY)) return;
  Rows entries;
  const Value status = call.Player("UserStatus");
  for (auto& idol : call.Player("UserUnit").AsList())
    entries.push_back(EntryOf(idol, status["user_id"], status["name"]));
  for (auto& lent : Content::Table("PosterSupporter"))
    entries.push_back(EntryOf(lent, lent["user_id"], lent["user_name"]));
  call.Player(POSTER_IDOLS) = std::move(entries);
  call.Send(POSTER_IDOLS);
}

CONTENT_TABLE(MstJobBuffSkill) {
  constexpr int LEVELS_BETWEEN_SLOTS = 5, LEVELS_BETWEEN_STEPS = 20;
  Rows rows;
  for (auto& skill : Content::Table("LessonSkill"))
    for (int level = 1; auto& value : Split(skill["values"].ToText(), "/")) {
      const int slot = skill["slot"].Or(1);
      rows.push_back(Row{{"job", skill["job"]},
                         {"position_id", slot},
                         {"open_level", slot * LEVELS_BETWEEN_SLOTS + (level - 1) * LEVELS_BETWEEN_STEPS},
                         {"effect_name", skill["name"]},
                         {"description", Format(skill["description"].ToText(), value)},
                         {"skill_id", skill["skill_id"]},
                         {"skill_level", level}});
      ++level;
    }
  return rows;
}
CONTENT_TABLE(MstUnitDiaryStatus) {
  using enum AppConstData::Unit::Rank;
  Rows rows;
  for (auto& poster : Content::Table("MstUnitDiary"))
    for (int size = 1; auto step : {RARE, ELITE, EPIC}) {
      rows.push_back(Row{{"diary_id", poster["diary_id"]},
                         {"step", int(step)},
                         {"hp", 900 * size},
                         {"atk", 70 * size},
                         {"def", 10 * size},
                         {"critical_rate", size / 2 * 100}});
      size *= 2;
    }
  return rows;
}

OPERATION(Reference, getJobBuffItemStatus) {
  call.reply["UserData"] = Row{{"UserJobBuffItem", EarnedPowder(call)}};
}
OPERATION(Reference, receiveJobBuffItem) {
  for (auto& earned : EarnedPowder(call)) {
    call.Give(OVERALL_ITEM, earned["getItemNum"].Or(0));
    const Value rank = call.Find("UserUnit", "user_unit_id", earned["user_unit_id"])->Get("rank");
    call.Player("powder_ranks").EditMap()[earned["user_unit_id"].ToText()] = rank;
  }
  Reference_getJobBuffItemStatus(call);
  SendLessons(call);
}
OPERATION(Reference, JobBuffAllLevelUp) { Raise(call, OVERALL); }
OPERATION(Reference, JobBuffLevelUp) { Raise(call, int(call.Number("job_id"))); }
OPERATION(Reference, getReturnItemByReset) {
  call.reply["ReturnItem"] = GiftsOf({{POSITION_ITEM, SpentOn(call, int(call.Number("job_id")))}});
  call.reply["Consume"] = Row{{"ItemId", GEM}, {"Amount", RESET_GEMS}};
}
OPERATION(Reference, JobBuffLevelReset) {
  const int job = int(call.Number("job_id"));
  if (job == OVERALL || !LevelOf(call, job).Or(0) || !call.Pay(GEM, RESET_GEMS))
    return call.Refuse("リセットできません");
  call.Give(POSITION_ITEM, SpentOn(call, job));
  LevelOf(call, job) = 0;
  SendLessons(call);
}

OPERATION(UnitDiary, index) { SendPosters(call); }
// A place is released for good once the player's own idol for it has passed the poster's last step.
OPERATION(UnitDiary, checkDiary) {
  auto* place = Content::Find("MstUnitDiaryUnit", "diary_unit_id", call.Number("diary_unit_id"));
  auto* own = place ? call.Find("UserUnit", "unit_id", place->Get("unit_id")) : nullptr;
  if (own && own->Get("rank").Or(0) >= int(AppConstData::Unit::Rank::EPIC_PLUS)) {
    PlaceOf(call)["unit_open"] = 1;
    call.reply["is_unit_open"] = 1;
  }
  SendPosters(call);
}
OPERATION(UnitDiary, setDiaryUnit) {
  auto& place = PlaceOf(call);
  place["target_id"] = call.Number("target_id");
  place["user_unit_id"] = call.Number("user_unit_id");
  SendPosters(call);
}
OPERATION(UnitDiary, setSupportUnit) {
  for (auto& [key, id] : call.parameters)
    if (key.starts_with("support_")) call.Player("UserUnitDiarySupport").EditMap()[key] = call.Number(key);
  SendPosters(call);
}
OPERATION(UnitDiary, getDiaryScenario) {
  call.reply["Script"] = Story(Format("poster_{0}", call.Number("diary_id")));
}
