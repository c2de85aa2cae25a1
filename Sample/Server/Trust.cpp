// Trust grows with what the player owns of a character: her idols, their ranks and her memories.
#include "Sample/Server/Archive.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Tutorial.h"

using namespace Engine;
using namespace Sample;
using Row = Content::Map;

namespace {
constexpr int POINTS_FOR_IDOL = 5, POINTS_FOR_RANK = 9, POINTS_FOR_MEMORY = 3;

struct Sources {
  Row idols, memories;  // by their ids
  int total = 0;
  void Add(Row& kind, const Value& id, int points, int most) {
    kind[id.ToText()] = Row{{"current_point", points}, {"max_point", most}};
    total += points;
  }
};
Sources SourcesOf(Call& call, const Value& character) {
  auto isHers = [&](const char* table, const char* key, const Value& owned) {
    auto* row = Content::Find(table, key, owned[key]);
    return row && row->Get("character_id") == character;
  };
  Sources sources;
  for (auto& idol : call.player.Get("UserUnit").AsList()) {
    if (!isHers("MstUnit", "unit_id", idol)) continue;
    const int unitId = idol["unit_id"].Or(0);
    auto pointsAt = [&](int rank) {
      return POINTS_FOR_IDOL + POINTS_FOR_RANK * (rank - FirstRankOf(unitId));
    };
    sources.Add(sources.idols, idol["user_unit_id"], pointsAt(Fighter::RankOf(idol.AsMap())),
                pointsAt(LastRankOf(unitId)));
  }
  for (auto& memory : call.player.Get("UserMemory").AsList())
    if (isHers("MstMemory", "memory_id", memory))
      sources.Add(sources.memories, memory["memory_id"], POINTS_FOR_MEMORY, POINTS_FOR_MEMORY);
  return sources;
}
const Row* NextLevel(const Row& trust) {
  return Content::Find("MstEpisodeTrustLevel", "trust_level", trust.Get("trust_level").Or(0) + 1);
}
bool IsLevelWaiting(const Row& trust) {
  auto* next = NextLevel(trust);
  return next && trust.Get("trust_point").Or(0) >= next->Get("trust_point").Or(0);
}
Row OrEmpty(const Row* row) { return row ? *row : Row(); }
}  // namespace

void Sample::UpdateTrustPoints(Call& call) {
  for (auto& trust : call.Player("UserCharacter").EditList())
    trust.EditMap()["trust_point"] = SourcesOf(call, trust["character_id"]).total;
}

OPERATION(UnitTrust, index) {
  UpdateTrustPoints(call);
  call.Send("UserCharacter");
}
OPERATION(UnitTrust, getCharacterCategoryId) { call.reply["categoryId"] = call.Number("character_id"); }
OPERATION(UnitTrust, getCharacterAllData) {
  const Value id = call.Number("category_id");
  auto* character = Content::Find("MstCharacter", "character_id", id);
  if (!character) return call.Refuse("アイドルが見つかりません");
  UpdateTrustPoints(call);
  Row trust = OrEmpty(call.Find("UserCharacter", "character_id", id));
  trust["character_id"] = id;
  const int level = trust.Get("trust_level").Or(0);
  const Row* next = NextLevel(trust);
  Content::List contents;
  for (auto& content : Content::Table("MstEpisodeTrustContent"))
    if (const Value& at = content["trust_level"];
        content["character_id"] == id &&
        (at.Or(0) <= level || Content::Find("MstEpisodeTrustLevel", "trust_level", at)))
      contents.push_back(content);
  const Sources sources = SourcesOf(call, id);

  call.reply["CharacterId"] = id;
  call.reply["UserCharacter"] = trust;
  call.reply["MstEpisodeTrustBuff"] = OrEmpty(Content::Find("MstEpisodeTrustBuff", "trust_status_id", level));
  call.reply["MstEpisodeNextTrustBuff"] =
      OrEmpty(next ? Content::Find("MstEpisodeTrustBuff", "trust_status_id", level + 1) : nullptr);
  call.reply["MstEpisodeTrustLevelNext"] = OrEmpty(next);
  call.reply["MstEpisodeTrustContentList"] = std::move(contents);
  call.reply["TrustLevelUpCondition"] = Row{{"basic_point", Row{{"add_unit", POINTS_FOR_IDOL},
                                                                {"rank_up_unit", POINTS_FOR_RANK},
                                                                {"get_memory", POINTS_FOR_MEMORY}}},
                                            {"user_unit_point", sources.idols},
                                            {"user_memory_point", sources.memories}};
  call.reply["IsExistNotReadTrustEpisode"] = Archive::HasUnread(call, "trust_of", id);
  if (IsLevelWaiting(trust))
    call.reply["TrustLevelUpAdvScript"] =
        StoryWith(character->Get("default_unit_id").Or(0), "trust_level_up", level + 1);
}
OPERATION(UnitTrust, updateTrustLevel) {
  auto* trust = call.Find("UserCharacter", "character_id", call.Number("character_id"));
  if (!trust || !IsLevelWaiting(*trust)) return call.Refuse("信頼度が足りません");
  (*trust)["trust_level"] = trust->Get("trust_level").Or(0) + 1;
  call.Send("UserCharacter");
}
