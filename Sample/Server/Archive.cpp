#include "Sample/Server/Archive.h"

#include "Sample/Server/GalgeRun.h"
#include "Sample/Server/Values.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

using Page = TheaterRoomConst::EpisodePage;
using Row = Value::Map;
using Rows = Value::List;

namespace Sample::Archive {
static constexpr int FIRST_COSTUME_EPISODE = 1'000'000, GEMS_FOR_COSTUME = 50, GEMS_FOR_TRUST = 30;

Rows WrittenLines(const Value& episodeId) {
  Rows lines;
  for (auto& line : Content::Table("EpisodeLine"))
    if (line["episode_id"] == episodeId) lines.push_back(line);
  return lines;
}
static void AddWritten(Rows& all) {
  for (Value episode : Content::Table("Episode")) {
    Row& row = episode.EditMap();
    row["page_id"] = Content::Find("EpisodeCategory", "category", row.Get("category"))->Get("page_id");
    row["lines"] = WrittenLines(row.Get("episode_id"));
    all.push_back(episode);
  }
}
static void AddMemories(Rows& all) {
  auto add = [&](const Value& episodeId, const Value& seriesId, Row row) {
    row["episode_id"] = episodeId;
    row["page_id"] = int(Page::Memory);
    row["category"] = FIRST_MEMORY_CATEGORY + seriesId.Or(0);
    row["bg"] = Format("MemoryStill/still_memory_{0:D4}/still_memory_{0:D4}.png", seriesId.Or(0));
    row["lines"] = WrittenLines(episodeId);
    all.push_back(std::move(row));
  };
  for (auto& memory : Content::Table("MstMemory"))
    add(memory["episode_id"], memory["series_id"],
        {{"title", "メモリー"},
         {"sub_title", memory["name"]},
         {"memory_id", memory["memory_id"]},
         {"thumbnail_src", Format("Icon/memory/icon_memory_{0:D6}.png", memory["memory_id"].Or(0))}});
  for (auto& series : Content::Table("MstMemorySeries"))
    add(series["episode_id_csv"].Or(0), series["series_id"],
        {{"title", "シリーズ"},
         {"sub_title", series["name"]},
         {"series_id", series["series_id"]},
         {"thumbnail_src",
          Format("Thumbnail/MemoryStill/still_memory_s_{0:D4}.png", series["series_id"].Or(0))}});
}

static Row OfIdol(int episodeId, const Value& characterId, const Value& unitId) {
  return {{"episode_id", episodeId},
          {"page_id", int(Page::Character)},
          {"category", characterId},
          {"bg", "Bg/common/bg_000001.png"},
          {"thumbnail_src", Format("unit_icon/unit_icon_{0:D6}.png", unitId.Or(0))}};
}
static void AddTrust(Rows& all, const Value& character) {
  const Value &id = character["character_id"], &unit = character["default_unit_id"];
  auto* says = Content::Find("IdolLine", "character_id", id);
  auto* told = Content::Find("IdolStory", "character_id", id);
  if (!says || !told) return;
  for (auto& outline : Content::Table("TrustEpisode")) {
    Row row = OfIdol(TrustEpisodeId(id.Or(0), outline["trust_level"].Or(0)), id, unit);
    for (auto& [key, value] : outline.AsMap()) row[key] = value;
    if (const std::string bg = told->Get("arrival_bg").Or(""); outline["trust_level"] == 1 && !bg.empty())
      row["bg"] = bg;
    row["trust_of"] = id;
    row["gems"] = GEMS_FOR_TRUST;
    for (auto& line : Content::Table("TrustEpisodeLine")) {
      if (line["trust_level"] != outline["trust_level"]) continue;
      const std::string key = line["says"].ToText();
      auto& lines = row["lines"].EditList();
      lines.push_back(Row{
          {"bg", line["bg"]},
          {"text", Format(line["text"].ToText(), character["like"].ToText(), told->Get("arrival").ToText(),
                          told->Get("evening").ToText(), told->Get("curtain").ToText())}});
      lines.push_back(Row{{"unit_id", unit},
                          {"face", line["face"]},
                          {"text", key == "word" ? character[key] : says->Get(key)}});
    }
    all.push_back(std::move(row));
  }
}
static void AddCostume(Rows& all, const Value& unit) {
  if (!Content::Find("IdolLine", "character_id", unit["character_id"])) return;
  Row row = OfIdol(FIRST_COSTUME_EPISODE + unit["unit_id"].Or(0), unit["character_id"], unit["unit_id"]);
  row["title"] = "衣装ノート";
  row["sub_title"] = unit["dress_name"];
  row["costume"] = unit["unit_id"];
  row["lock_message"] = TheaterRoomConst::UNIT_LOCK_MESSAGE;
  row["episode_type"] = int(TheaterRoomConst::EpisodeType::NOVEL);
  row["gems"] = GEMS_FOR_COSTUME;
  row["lines"] = Rows{Row{{"text", Format("{0}のために仕立てた一着。\n\n{1}", unit["name"].ToText(),
                                          unit["description"].ToText())}}};
  all.push_back(std::move(row));
}

int TrustEpisodeId(int characterId, int level) {
  constexpr int LEVELS = 100;
  constexpr int WITH_EPISODE[] = {1, 3, 8};
  return std::ranges::count(WITH_EPISODE, level) ? characterId * LEVELS + level : 0;
}
const Rows& Episodes() {
  static const Rows episodes = [] {
    Rows all;
    AddWritten(all);
    AddMemories(all);
    for (auto& character : Content::Table("MstCharacter")) AddTrust(all, character);
    for (auto& unit : Content::Table("MstUnit")) AddCostume(all, unit);
    return all;
  }();
  return episodes;
}
Rows GiftsOf(const Value& episode) {
  if (episode["gems"].Or(0) == 0) return {};
  return {Row{{"gift_type", 3}, {"gift_id", GEM}, {"amount", episode["gems"]}}};
}

static bool HasEnoughOf(Call& call, const Value& seriesId) {
  const auto owned = std::ranges::count_if(call.Player("UserMemory").AsList(), [&](const Value& memory) {
    return Content::Find("MstMemory", "memory_id", memory["memory_id"])->Get("series_id") == seriesId;
  });
  return owned >= Content::Find("MstMemorySeries", "series_id", seriesId)->Get("open_still_count").Or(0);
}
bool IsUnlocked(Call& call, const Value& episode) {
  if (auto* id = episode.Find("costume")) return call.Find("UserUnit", "unit_id", *id);
  if (auto* id = episode.Find("unlock_item"))
    return call.Amount(id->Or(0)) >= episode["unlock_amount"].Or(0) ||
           std::ranges::count(call.Player(UNLOCKED_FOR_GOOD).AsList(), episode["episode_id"]);
  if (auto* id = episode.Find("memory_id")) return call.Find("UserMemory", "memory_id", *id);
  if (auto* id = episode.Find("series_id")) return HasEnoughOf(call, *id);
  if (auto* id = episode.Find("diary_id"))
    return std::ranges::all_of(Content::Table("MstUnitDiaryUnit"), [&](const Value& place) {
      return place["diary_id"] != *id || call.Find("UserUnitDiary", "diary_unit_id", place["diary_unit_id"]);
    });
  if (auto* id = episode.Find("galge_id"))
    return int(GalgeRun::Received(call, id->Or(0))) >= episode["galge_received_status"].Or(0);
  if (auto* id = episode.Find("trust_of")) {
    auto* trust = call.Find("UserCharacter", "character_id", *id);
    return trust && trust->Get("trust_level").Or(0) >= episode["trust_level"].Or(0);
  }
  const Value& next = call.Player("UserAreaStage");
  return std::pair(next["area_id"].Or(0), next["stage_id"].Or(0)) >
         std::pair(episode["unlock_area"].Or(0), episode["unlock_stage"].Or(0));
}
bool WasRead(Call& call, const Value& episode) {
  return std::ranges::count(call.Player("read_episodes").AsList(), episode["episode_id"]);
}
bool HasUnread(Call& call, std::string_view field, const Value& value) {
  return std::ranges::any_of(Episodes(), [&](const Value& episode) {
    return episode[field] == value && IsUnlocked(call, episode) && !WasRead(call, episode);
  });
}

static constexpr Page PAGES[] = {Page::Story,  Page::Event, Page::Character,
                                 Page::Memory, Page::Extra, Page::Galge};
bool HasUnread(Call& call) {
  return std::ranges::any_of(PAGES, [&](Page page) { return HasUnread(call, "page_id", int(page)); });
}
void SendTabBadges(Call& call) {
  Rows badges;
  for (Page page : PAGES)
    badges.push_back(Row{{"page_id", int(page)}, {"is_on", int(HasUnread(call, "page_id", int(page)))}});
  call.reply["TabBadges"] = std::move(badges);
}
}  // namespace Sample::Archive
