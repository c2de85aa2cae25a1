// The tables of the idols' growth: levels, ranks, skills, potential, trust, lessons.
#include "Engine/Data/Cipher.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Archive.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/ContentPack.h"
#include "Sample/Server/IdolStrength.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Sample;
using Engine::Value;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr int JOBS = 5;

int64_t Rounded(double amount) {  // two digits, as prices are
  int64_t step = 1;
  while (amount >= 100 * step) step *= 10;
  return std::llround(amount / step) * step;
}
const Rows& Units() { return Content::Table("MstUnit"); }
int FirstRank(int grade) { return int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(grade)); }
}  // namespace

CONTENT_TABLE(MstUserLevel) {
  Rows rows;
  for (int level = 1; level <= 100; ++level)
    rows.push_back(
        Row{{"level", level}, {"exp", Rounded(30 * std::pow(level, 1.5))}, {"stamina", 58 + 2 * level}});
  return rows;
}
CONTENT_TABLE(MstUnitExp) {  // every twentieth step is a wall that takes essence
  Rows rows;
  for (int level = 1; level < 240; ++level)
    rows.push_back(Row{{"level", level},
                       {"gold", Rounded(65 * std::pow(level, 1.5))},
                       {"exp", Rounded(40 * std::pow(level, 1.5))},
                       {"essence", level % 20 ? 0 : Rounded(level * level / 20.0)}});
  return rows;
}
CONTENT_TABLE(MstUnitSkillUnlock) {
  Rows rows;
  for (int grade = 1; grade <= 3; ++grade)
    for (int skill = 1; skill <= 4; ++skill)
      for (int level = 1; level <= 4; ++level)
        rows.push_back(Row{{"grade", grade},
                           {"unit_skill_slot_id", skill},
                           {"skill_level", level},
                           {"unlock_unit_rank", 1},
                           {"unlock_unit_level", LevelOfSkill(skill, level)}});
  return rows;
}

// All memories are drawn; some are also sold, or the prizes of events.
static std::string RouteOf(int piece) {
  auto isIn = [&](const char* table) { return Content::Find(table, "gift_id", piece) != nullptr; };
  const bool isSold = isIn("GiftPackGift");
  const bool isPrize =
      isIn("EventUnitCollectReward") || isIn("EventCollectionOffer") || isIn("EventJoinGuildReward");
  return isSold && isPrize ? "21" : isSold ? "23" : isPrize ? "24" : "25";
}

// Each idol but the guests has a crystal of her own for each rank up to 8. From one rank to the next it takes
// one of hers, then two of anybody with her label.
CONTENT_TABLE(MstItem) {
  Rows rows = Content::Table("Item");
  for (auto& unit : Units())
    if (!unit["is_enemy"].Or(0) && !IsGuest(unit["unit_id"].Or(0)))
      for (int rank = FirstRank(unit["grade"].Or(1)); rank <= 8; ++rank)
        rows.push_back(Row{{"item_id", CrystalOf(unit["unit_id"].Or(0), rank)},
                           {"name", unit["name"].ToText() + "の想いの結晶"},
                           {"category", 0},
                           {"type", int(AppConstData::Item::ItemType::RANK_UP_ITEM)},
                           {"rank", rank},
                           {"image_id", unit["unit_id"]},
                           {"gift_id", unit["unit_id"]},
                           {"priority", 200},
                           {"limit_amount", 9999},
                           {"necessary_amount", 1},
                           {"description", "「" + unit["dress_name"].ToText() +
                                               "」の想いがつまった結晶。ランクアップに使う。"},
                           {"route", "26"}});
  for (int unitId : AllBattleIdols())
    if (auto* unit = Content::Find("MstUnit", "unit_id", unitId); unit && !IsGuest(unitId))
      rows.push_back(Row{{"item_id", FragmentOf(unitId)},
                         {"name", unit->Get("name").ToText() + "の想いの欠片"},
                         {"category", int(AppConstData::Item::ItemCategory::ITEM_GET_ANY)},
                         {"type", int(AppConstData::Item::ItemType::GET_SELECT_UNIT)},
                         {"rank", 4},
                         {"image_id", FragmentOf(unitId)},
                         {"gift_id", unitId},
                         {"priority", 205},
                         {"limit_amount", 9999},
                         {"necessary_amount", AppConstData::Item::RANDOM_UNIT_USE_ITEM_NUM},
                         {"description", "60個集めると、「" + unit->Get("dress_name").ToText() +
                                             "」のアイドルが来てくれる。"},
                         {"route", "6"}});
  for (auto& memory : Content::Table("MstMemory"))
    rows.push_back(Row{{"item_id", PieceOf(memory["memory_id"].Or(0))},
                       {"name", "「" + memory["name"].ToText() + "」のピース"},
                       {"category", 0},
                       {"type", int(AppConstData::Item::ItemType::MEMORY_PIECE)},
                       {"rank", memory["rank"]},
                       {"image_id", PieceOf(memory["memory_id"].Or(0))},
                       {"gift_id", memory["memory_id"]},
                       {"priority", 210},
                       {"limit_amount", 99},
                       {"necessary_amount", 1},
                       {"description", "使用すると、メモリーを獲得できる。"},
                       {"route", RouteOf(PieceOf(memory["memory_id"].Or(0)))}});
  return rows;
}
CONTENT_TABLE(MstUnitRankUpMaterial) {
  Rows rows;
  for (int camp = 1; camp <= 7; ++camp)
    for (int rank = 2; rank < 16; ++rank) {
      bool own = rank % 2;
      for (int i = 1; i <= (own ? 1 : 2); ++i)
        rows.push_back(Row{{"camp_id", camp},
                           {"base_rank", rank},
                           {"material_seq_id", i},
                           {"material_rank", std::min(own ? rank : rank - 1, 8)},
                           {"is_same", int(own)}});
    }
  return rows;
}

CONTENT_TABLE(MstSkill) {
  Rows rows = Content::Table("GearSkill");
  for (auto* table : {"LessonSkill", "TourCoreSkill"})
    std::ranges::copy(Content::Table(table), std::back_inserter(rows));
  for (auto& unit : Units()) {
    auto skills = BattleSkills(unit["unit_id"].Or(0));
    const bool isEnemy = unit["is_enemy"].Or(0);  // nobody raises her skills
    for (int i = 0; i < 5; ++i) {
      if (skills[i].empty()) continue;
      Row row = skills[i];
      std::string detail = row["detail"].ToText();
      std::string text = (isEnemy ? "" : "Lv1:") + detail + "。";
      if (i && !isEnemy) {
        const auto figures = SkillFigures(unit["unit_id"].Or(0), i);
        text += "\\n" + figures[0];
        for (int level = 2; level <= 4; ++level)
          text += Engine::Format("<level>Lv{0}:{1}", level, figures[size_t(level - 1)]);
      }
      std::string effects;
      for (auto& effect : Content::Table("MstEffectDescription"))
        if (detail.find(effect["name"].ToText()) != detail.npos)
          effects += (effects.empty() ? "" : ",") + effect["effect_id"].ToText();
      row["ref_effect_ids"] = effects;
      row.Remove("detail");
      row["unit_id"] = unit["unit_id"];
      row["number"] = i;
      row["skill_type"] = i == 0 ? 1 : row["skill_mode"].Or(1) == 2 ? 3 : 2;
      row["description"] = text;
      row["icon_type"] = 1;
      row["icon_id"] = i;
      rows.push_back(std::move(row));
    }
  }
  return rows;
}

// The file of base stats. They rise in straight lines, so the two ends of each rank are enough.
static const std::string STATS_KEY = "c2FtcGxlLXN0YWdlLWtleQ==", STATS_MASK = "encore";
CONTENT_TABLE(CS) { return STATS_MASK; }
CONTENT_TABLE(CK) {
  std::string masked = STATS_KEY;
  for (size_t i = 0; i < masked.size(); ++i) masked[i] ^= STATS_MASK[i % STATS_MASK.size()];
  return Engine::ToHex(masked);
}
MADE_ASSET(baseStats, "MasterData/eca4390324ec75327f35580a83080095.bytes") {
  std::string text;
  for (auto& unit : Units()) {
    int id = unit["unit_id"].Or(0), grade = unit["grade"].Or(1);
    bool isEnemy = unit["is_enemy"].Or(0);
    auto figures = BattleFigures(id);
    for (int rank = isEnemy ? 1 : FirstRank(grade); rank <= (isEnemy ? 16 : LastRankOf(id)); ++rank)
      for (int level : {1, TOP_LEVEL}) {
        double growth = GrowthAt(level) * (isEnemy ? 1 : RankGrowth(rank));
        text += std::to_string(id) + "," + std::to_string(rank) + "," + std::to_string(level);
        for (auto* figure : {"hp", "atk", "def"})
          text += "," + std::to_string(std::llround(figures[figure].Or(0.0) * growth));
        for (auto* inborn : {"critical_rate", "agi", "avoidance_rate", "insight", "tenacity"})
          text += "," + std::to_string(figures[inborn].Or(0));
        text += "\n";
      }
  }
  std::string iv = "0123456789abcdef";
  return iv + Engine::EncryptAes(Engine::FromBase64(STATS_KEY), iv, text);
}

// ---------------------------------------------------------------- beyond levels
namespace {
struct Gain {
  const char* name;
  const char* text;
  int value;  // per step
};
// What each job gets more of: the singers strike, the leaders stand, the humorists are fast.
constexpr Gain SPECIALTY[JOBS] = {{"critical_rate", "クリティカル率", 100},
                                  {"def_rate", "防御力", 150},
                                  {"agi", "速度", 20},
                                  {"critical_damage", "クリティカルダメージ", 200},
                                  {"heal", "回復力", 150}};
}  // namespace

CONTENT_TABLE(MstUnitPotential) {
  constexpr Gain STEPS[] = {{"hp", "HP", 1200}, {"atk", "攻撃力", 90}, {"def", "防御力", 12}};
  Rows rows;
  for (int job = 1; job <= JOBS; ++job)
    for (int level = 1; level <= 30; ++level) {
      bool isGold = level == 1 || level % 5 == 0;
      auto& gain = isGold ? SPECIALTY[job - 1] : STEPS[level % 3];
      int value = gain.value * (isGold ? 1 : 1 + level / 5);
      bool isRate = isGold && job != 3;
      std::string cost = std::to_string(GOLD) + ":" + std::to_string(50'000 * level) + "#" +
                         std::to_string(isGold ? CrystalOf(0, 8) : ESSENCE) + ":" +
                         std::to_string(isGold ? 1 : 50 * level);
      rows.push_back(
          Row{{"job", job},
              {"potential_level", level},
              {"need_rank", 12 + (level - 1) / 7},
              {"effect", std::string(gain.name) + ":" + std::to_string(value)},
              {"cost", cost},
              {"x", level % 4 == 2   ? 220
                    : level % 4 == 0 ? -220
                                     : 0},
              {"y", 190 * (level - 1)},
              {"icon_id", isGold ? 0 : 1 + level % 3},
              {"detail", std::string(gain.text) + "+" +
                             (isRate ? Engine::Format("{0}%", value / 100.) : std::to_string(value))}});
    }
  return rows;
}

// As many as every character can reach. Whoever holds a higher one keeps what it brings.
static constexpr int TRUST_LEVELS = 10, TRUST_STATUSES = 20;

CONTENT_TABLE(MstEpisodeTrustLevel) {
  Rows rows;
  for (int level = 1; level <= TRUST_LEVELS; ++level)
    rows.push_back(Row{{"trust_level", level}, {"trust_point", 5 * level}});
  return rows;
}
CONTENT_TABLE(MstEpisodeTrustBuff) {
  Rows rows;
  for (int level = 1; level <= TRUST_STATUSES; ++level)
    rows.push_back(Row{{"trust_status_id", level},
                       {"hp", 300 * (level - 1)},
                       {"atk", 25 * (level - 1)},
                       {"def", 4 * (level - 1)},
                       {"critical_rate", level / 10 * 100}});
  return rows;
}
static std::string OpenedByTrust(int level) {
  const std::string gain = level > 1 ? "ステータスがアップ" : "";
  auto* episode = Content::Find("TrustEpisode", "trust_level", level);
  if (!episode) return gain;
  return "エピソード「" + episode->Get("sub_title").ToText() + "」" + (gain.empty() ? "" : "、" + gain);
}
CONTENT_TABLE(MstEpisodeTrustContent) {
  Rows rows;
  for (auto& character : Content::Table("MstCharacter"))
    for (int level = 1; level <= TRUST_STATUSES; ++level)
      rows.push_back(
          Row{{"character_id", character["character_id"]},
              {"trust_level", level},
              {"episode_id", Sample::Archive::TrustEpisodeId(character["character_id"].Or(0), level)},
              {"trust_status_id", level},
              {"detail", OpenedByTrust(level)}});
  return rows;
}

CONTENT_TABLE(MstJobBuffAll) {
  Rows rows;
  for (int level = 1; level <= 50; ++level)
    rows.push_back(Row{{"id", level},
                       {"level", level},
                       {"amount", Rounded(20 * std::pow(level, 1.4))},
                       {"hp", 250 * level},
                       {"atk", 20 * level},
                       {"def", 3 * level},
                       {"multisphere_level_max", 2 * level}});
  return rows;
}
CONTENT_TABLE(MstJobBuff) {
  Rows rows;
  for (int job = 1; job <= JOBS; ++job)
    for (int level = 1; level <= 100; ++level) {
      Row row{{"id", job * 1000 + level}, {"job", job},
              {"level", level},           {"amount", Rounded(5 * std::pow(level, 1.3))},
              {"hp", 120 * level},        {"atk", 12 * level},
              {"def", 2 * level}};
      const char* special[] = {"critical_rate", "def_percentage", "agi", "atk_percentage", "hp_percentage"};
      row[special[job - 1]] = level / 10 * (job == 3 ? 5 : 50);
      rows.push_back(std::move(row));
    }
  return rows;
}
