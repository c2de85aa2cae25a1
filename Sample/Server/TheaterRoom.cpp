// The lists of the theater room.
#include "Sample/Server/Archive.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

using namespace Sample;
using Page = TheaterRoomConst::EpisodePage;
using Row = Value::Map;
using Rows = Value::List;

namespace {
Rows EpisodesWith(Call& call, std::string_view field, const Value& value) {
  Rows rows;
  for (auto& episode : Archive::Episodes()) {
    if (episode[field] != value) continue;
    Row row = episode.AsMap();
    row.Remove("lines");
    row["is_unlocked"] = Archive::IsUnlocked(call, episode);
    row["was_read"] = Archive::WasRead(call, episode);
    row["Gift"] = Archive::GiftsOf(episode);
    rows.push_back(std::move(row));
  }
  return rows;
}
void SendCategories(Call& call, const Rows& categories) {
  Rows rows;
  for (auto& category : categories) {
    const Rows episodes = EpisodesWith(call, "category", category["category"]);
    if (episodes.empty()) continue;
    Row row = category.AsMap();
    row["category_id"] = category["category"];
    row["all_count"] = episodes.size();
    row["unlocked_count"] =
        std::ranges::count_if(episodes, [](auto& episode) { return episode["is_unlocked"].Or(false); });
    row["was_read"] = !Archive::HasUnread(call, "category", category["category"]);
    rows.push_back(std::move(row));
  }
  call.reply["Categories"] = std::move(rows);
  Archive::SendTabBadges(call);
}
void SendPage(Call& call, Page page) {
  Rows categories = Content::Table("EpisodeCategory");
  std::erase_if(categories, [&](auto& category) { return category["page_id"] != int(page); });
  SendCategories(call, categories);
}
void SendEpisodes(Call& call) {
  call.player.Remove(Archive::STAGE_EPISODE);
  Rows episodes = EpisodesWith(call, "category", call.Number("category_id"));
  for (auto& episode : episodes)  // their panels have no mark for what was received
    if (episode["was_read"].Or(false)) episode.EditMap().Remove("Gift");
  call.reply["Episodes"] = std::move(episodes);
}

Rows VoicesOf(const Value& characterId, int trustLevel) {
  Rows rows;
  for (auto& voice : Content::Table("ArchiveVoice")) {
    const int needed = voice["trust_level"].Or(0);
    rows.push_back(Row{{"title", voice["title"]},
                       {"voice_path", "idol/" + characterId.ToText() + "_" + voice["says"].ToText()},
                       {"lock_message", trustLevel < needed ? Format("信頼度Lv{0}で開放", needed) : ""}});
  }
  return rows;
}
}  // namespace

OPERATION(TheaterRoom, getCategories) { SendPage(call, Page(call.Number("page_id"))); }
OPERATION(TheaterRoom, getStoryCategories) { SendPage(call, Page::Story); }
OPERATION(TheaterRoom, getEventCategories) { SendPage(call, Page::Event); }
OPERATION(TheaterRoom, getEpisodeDetails) { SendEpisodes(call); }
OPERATION(TheaterRoom, getStoryEpisodeDetails) { SendEpisodes(call); }
OPERATION(TheaterRoom, getGalgeEpisodeDetails) { SendEpisodes(call); }
OPERATION(TheaterRoom, getExtraEpisodeDetails) {
  SendEpisodes(call);
  if (auto* category = Content::Find("EpisodeCategory", "category", call.Number("category_id")))
    call.reply["ExtraCategoryType"] = category->Get("detail_id_1");
}
OPERATION(TheaterRoom, getExtraCategoryId) {
  for (auto& category : Content::Table("EpisodeCategory"))
    if (category["page_id"] == int(Page::Extra) &&
        category["detail_id_1"] == call.Number("extraCategoryDetail"))
      call.reply["categoryId"] = category["category"];
}
OPERATION(TheaterRoom, getAllMstAreaStageData) {
  call.reply["MstAreaStage"] = Content::Table("MstAreaStage");
}

OPERATION(TheaterRoom, getMemoryCategories) {
  Rows categories;
  for (auto& series : Content::Table("MstMemorySeries"))
    categories.push_back(Row{{"category", Archive::FIRST_MEMORY_CATEGORY + series["series_id"].Or(0)},
                             {"detail_id_1", series["series_id"]}});
  SendCategories(call, categories);
}
OPERATION(TheaterRoom, getMemoryEpisodesInCategory) {
  SendEpisodes(call);
  call.reply["series_id"] = call.Number("category_id") - Archive::FIRST_MEMORY_CATEGORY;
}

OPERATION(TheaterRoom, getCharacterCategories) {
  Rows categories;
  for (auto& character : Content::Table("MstCharacter"))
    categories.push_back(
        Row{{"category", character["character_id"]}, {"character_id", character["character_id"]}});
  SendCategories(call, categories);
}
OPERATION(TheaterRoom, getCharacterCategoryId) {
  Operation::Find("UnitTrust", "getCharacterCategoryId")(call);
}
OPERATION(TheaterRoom, updateTrustLevel) { Operation::Find("UnitTrust", "updateTrustLevel")(call); }
OPERATION(TheaterRoom, getCharacterAllData) {
  Operation::Find("UnitTrust", "getCharacterAllData")(call);
  const Value id = call.Number("category_id");
  Rows costumes = EpisodesWith(call, "category", id);
  std::erase_if(costumes, [](auto& episode) { return !episode.Find("costume"); });
  call.reply["UnitData"] = std::move(costumes);
  call.reply["Episodes"] = EpisodesWith(call, "trust_of", id);
  call.reply["TrustContent"] = Value(call.reply.Get("MstEpisodeTrustContentList"));
  call.reply["VoiceData"] = VoicesOf(id, call.reply.Get("UserCharacter")["trust_level"].Or(0));
  Archive::SendTabBadges(call);
}
