#include "Screens/TheaterRoom/Request/RequestFromTheaterRoomViaServer.h"

#include "Screens/TheaterRoom/TheaterRoomSharedSceneComponents.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

using namespace TheaterRoomConst;
using Requests = RequestFromTheaterRoomViaServer;
using GiftSets = IVisualizeInEpisodeButton::GiftSets;

namespace {
Task<APIResult> AskRoom(const char* action, Token token, Value::Map parameters = {}) {
  return Server::Ask("TheaterRoom", action, std::move(parameters), std::move(token));
}
Task<APIResult> AskOfCategory(const char* action, int categoryId, Token token) {
  return AskRoom(action, std::move(token), {{"category_id", categoryId}});
}
Task<APIResult> AskOfEpisode(const char* action, int episodeId, Token token) {
  return Server::Ask("Episode", action, {{"episode_id", episodeId}}, std::move(token));
}
template <class Reader>
Task<std::invoke_result_t<Reader, APIResult>> Read(Task<APIResult> request, Reader read) {
  co_return read(co_await request);
}

template <class Record>
Record RecordOf(const APIResult& map) {
  Record record;
  map.Into(record);
  return record;
}
template <class Maker>
auto ListOf(const APIResult& reply, const char* key, Maker make) {
  std::vector<std::invoke_result_t<Maker, APIResult>> list;
  for (auto& map : reply[key].Rows()) list.push_back(make(map));
  return list;
}
void UpdateTabBadges(const APIResult& reply) {
  if (TheaterRoomSharedSceneComponents::HasInstance())
    TheaterRoomSharedSceneComponents::Inst()->UpdateUserTheaterRoomTabBadge(reply);
}

template <class Category, class Response = APIResult>
std::vector<Category> Categories(const APIResult& reply) {
  UpdateTabBadges(reply);
  return ListOf(reply, "Categories", [](const APIResult& map) {
    if constexpr (std::is_same_v<Response, APIResult>)
      return Category(map);
    else
      return Category(RecordOf<Response>(map));
  });
}
template <class Maker>
auto Episodes(Task<APIResult> request, Maker make) {
  return Read(std::move(request), [make](const APIResult& reply) { return ListOf(reply, "Episodes", make); });
}
EpisodeInGeneric WithOwnLockMessage(const APIResult& map) {
  return {RecordOf<ResponseEpisode>(map), map["Gift"].As<GiftSets>(), map["lock_message"].Or("")};
}
int CategoryId(const APIResult& reply) { return reply["categoryId"].Or(0); }
}  // namespace

// ---------------------------------------------------------------- categories
Requests::List<EpisodeCategory> Requests::GetCategoriesInPage(EpisodePage pageId, Token token) {
  return Read(AskRoom("getCategories", token, {{"page_id", int(pageId)}}),
              Categories<EpisodeCategory, ResponseEpisodeCategory>);
}
Requests::List<EpisodeCategory> Requests::GetStoryCategories(Token token) {
  return Read(AskRoom("getStoryCategories", token), Categories<EpisodeCategory, ResponseEpisodeCategory>);
}
Requests::List<EpisodeCategory> Requests::GetEventCategories(Token token) {
  return Read(AskRoom("getEventCategories", token),
              Categories<EpisodeCategory, ResponseEpisodeCategoryInEvent>);
}
Requests::List<EpisodeCategoryInCharacter> Requests::GetCharacterCategories(Token token) {
  return Read(AskRoom("getCharacterCategories", token), Categories<EpisodeCategoryInCharacter>);
}
Requests::List<EpisodeCategoryInMemory> Requests::GetMemoryCategories(Token token) {
  return Read(AskRoom("getMemoryCategories", token), Categories<EpisodeCategoryInMemory>);
}
Task<int> Requests::GetCharacterCategoryId(int characterId, Token token) {
  return Read(AskRoom("getCharacterCategoryId", token, {{"character_id", characterId}}), CategoryId);
}
Task<int> Requests::GetExtraCategoryId(ExtraCategoryDetail extraCategoryDetail, Token token) {
  return Read(AskRoom("getExtraCategoryId", token, {{"extraCategoryDetail", int(extraCategoryDetail)}}),
              CategoryId);
}

// ---------------------------------------------------------------- the episodes of a category
Requests::List<EpisodeInGeneric> Requests::GetEpisodesInCategory(int categoryId, Token token) {
  return Episodes(AskOfCategory("getEpisodeDetails", categoryId, token), WithOwnLockMessage);
}
Requests::List<EpisodeInGeneric> Requests::GetUnitEpisodesInCategory(int categoryId, Token token) {
  return Episodes(AskOfCategory("getEpisodeDetails", categoryId, token), [](const APIResult& map) {
    return EpisodeInGeneric(RecordOf<ResponseEpisode>(map), map["Gift"].As<GiftSets>(), UNIT_LOCK_MESSAGE);
  });
}
Requests::List<EpisodeInStory> Requests::GetStoryEpisodesInCategory(int categoryId, Token token) {
  return Episodes(AskOfCategory("getStoryEpisodeDetails", categoryId, token), [](const APIResult& map) {
    return EpisodeInStory(RecordOf<ResponseEpisodeInStory>(map), map["Gift"].As<GiftSets>());
  });
}
Task<EpisodeMemoryData> Requests::GetMemoryEpisodesInCategory(int categoryId, Token token) {
  return Read(AskOfCategory("getMemoryEpisodesInCategory", categoryId, token),
              [](const APIResult& reply) { return EpisodeMemoryData(reply.Map()); });
}

Requests::List<EpisodeInGeneric> Requests::GetGalgeEpisodesInCategory(int categoryId, Token token) {
  return Read(AskOfCategory("getGalgeEpisodeDetails", categoryId, token), ReadGalgeEpisodes);
}
std::vector<EpisodeInGeneric> Requests::ReadGalgeEpisodes(const APIResult& reply) {
  return ListOf(reply, "Episodes", [](const APIResult& map) {
    const auto status = GalgeConst::ReceivedStatus(map["galge_received_status"].Or(0));
    const char* lockMessage = LockMessageByReceivedStatusDict.GetOrDefault(status);
    return EpisodeInGeneric(RecordOf<ResponseEpisode>(map), {}, lockMessage ? lockMessage : "");
  });
}

Requests::List<EpisodeInGeneric> Requests::GetExtraEpisodesInCategory(int categoryId, Token token) {
  return Read(AskOfCategory("getExtraEpisodeDetails", categoryId, token), ReadExtraEpisodes);
}
std::vector<EpisodeInGeneric> Requests::ReadExtraEpisodes(const APIResult& reply) {
  const auto kind = reply["ExtraCategoryType"].Or(ExtraCategoryDetail::NONE);
  return ListOf(reply, "Episodes", [kind](const APIResult& map) {
    std::string lockMessage;
    if (kind == ExtraCategoryDetail::UNIT_DIARY) lockMessage = UNIT_DIARY_LOCK_MESSAGE;
    if (kind == ExtraCategoryDetail::EXTEND_REWARD) lockMessage = map["lock_message"].Or("");
    return EpisodeInGeneric(RecordOf<ResponseEpisode>(map), {}, lockMessage);
  });
}

// ---------------------------------------------------------------- a character
Task<EpisodeCharacterData> Requests::GetCharacterData(int categoryId, Token token) {
  return Read(AskOfCategory("getCharacterAllData", categoryId, token), ReadCharacterData);
}
EpisodeCharacterData Requests::ReadCharacterData(const APIResult& reply) {
  UpdateTabBadges(reply);
  EpisodeCharacterData data{.CharacterId = reply["CharacterId"].Or(0),
                            .TrustDisplayData = TrustDisplayData(reply.Map())};
  const auto contents = reply["TrustContent"].As<Table<MstEpisodeTrustContent>>();
  for (auto& map : reply["Episodes"].Rows()) {
    const auto episode = RecordOf<ResponseEpisode>(map);
    if (auto* content = contents.Find(&MstEpisodeTrustContent::episode_id, episode.episode_id))
      data.EpisodeDetailList.emplace_back(episode, map["Gift"].As<GiftSets>(), content->trust_level);
  }
  data.UnitDataList = ListOf(reply, "UnitData", WithOwnLockMessage);
  data.VoiceDataList = ListOf(reply, "VoiceData", [](const APIResult& map) {
    return EpisodeVoiceData{map["title"].Or(""), map["sub_title"].Or(""), map["lock_message"].Or(""),
                            map["voice_path"].Or("")};
  });
  return data;
}
Task<> Requests::UpdateTrustLevel(int characterId) {
  return Server::Change("TheaterRoom", "updateTrustLevel", {{"character_id", characterId}});
}

// ---------------------------------------------------------------- reading
Task<std::string> Requests::GetEpisodeScript(int episodeId, Token token) {
  return Read(AskOfEpisode("get", episodeId, token),
              [](const APIResult& reply) { return reply["Script"].Or(""); });
}
Task<Table<MstEpisodeNovel>> Requests::GetEpisodeNovel(int episodeId, Token token) {
  return Read(AskOfEpisode("getNovel", episodeId, token),
              [](const APIResult& reply) { return reply["novelData"].As<Table<MstEpisodeNovel>>(); });
}
Task<Requests::Rewards> Requests::NoticeReadEnd(int episodeId) {
  return Read(Server::Change("Episode", "noticeReadEnd", {{"episode_id", episodeId}}),
              [](const APIResult& reply) {
                UpdateTabBadges(reply);
                return ReadRewards(reply);
              });
}
Requests::Rewards Requests::ReadRewards(const APIResult& reply) {
  if (!reply.ContainsKey("AddGift") && !reply.ContainsKey("SendGift")) return {};
  return GrantedBy(reply);
}
