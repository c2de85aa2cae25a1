// The tables of what idols wear: accessories for three kinds of idols and four places, and costumes.
#include <cmath>

#include "Sample/Server/Content.h"

using Engine::Value;
using Row = Sample::Content::Map;
using Rows = Sample::Content::List;

namespace {
constexpr int KINDS = 3, PLACES = 4, RANKS = 12, COSTUME_SKILL = 9100;
const char* const NAMES[KINDS][PLACES] = {{"マイク", "ジャケット", "リストバンド", "ブーツ"},
                                          {"イヤモニ", "ベスト", "グローブ", "スニーカー"},
                                          {"ステッキ", "ケープ", "ブローチ", "ヒール"}};
const char* const GAINS[PLACES] = {"攻撃力", "HPと防御力", "攻撃力とクリティカル率", "HPと速度"};
const char* const QUALITIES[] = {"練習用の", "おそろいの", "きらめく", "星明かりの", "虹色の", "伝説の"};
constexpr int MAX_LEVEL[RANKS + 1] = {0, 5, 5, 10, 10, 15, 15, 20, 20, 25, 30, 30, 30};
constexpr int Id(int kind, int place, int rank) { return kind * 1000 + place * 100 + rank; }
std::string Name(int kind, int place, int rank) {
  const char* tiers[] = {"・一番星", "・二番星", "・三番星"};
  bool isPlus = rank > 3 && rank < 9 && rank % 2 == 0;
  return std::string(QUALITIES[rank < 3 ? rank - 1 : std::min((rank + 1) / 2, 5)]) +
         NAMES[kind - 1][place - 1] +
         (rank > 9 ? tiers[rank - 10]
          : isPlus ? "＋"
                   : "");
}
template <class F>
Value Each(F row) {
  Rows rows;
  for (int kind = 1; kind <= KINDS; ++kind)
    for (int place = 1; place <= PLACES; ++place)
      for (int rank = 1; rank <= RANKS; ++rank) row(rows, kind, place, rank);
  return rows;
}
// The costumes of the idols of the highest grade.
template <class F>
Value EachCostume(F row) {
  Rows rows;
  for (auto& unit : Sample::Content::Table("MstUnit"))
    if (unit["grade"].Or(0) == 3 && !unit["is_enemy"].Or(0)) row(rows, unit);
  return rows;
}
}  // namespace

CONTENT_TABLE(MstEquipment) {
  return Each([](Rows& rows, int kind, int place, int rank) {
    rows.push_back(Row{{"equipment_id", Id(kind, place, rank)},
                       {"equip_type", kind},
                       {"position_index", place},
                       {"rank", rank},
                       {"name", Name(kind, place, rank)},
                       {"image_id", Id(kind, place, rank)},
                       {"description", std::string(GAINS[place - 1]) + "が上がる。"}});
  });
}
CONTENT_TABLE(MstEquipmentStatus) {  // in a straight line from the first level to the last
  return Each([](Rows& rows, int kind, int place, int rank) {
    for (int level : {0, MAX_LEVEL[rank]}) {
      double size = std::pow(rank, 1.7) * (1 + level * 0.1);
      Row row{{"equipment_id", Id(kind, place, rank)}, {"level", level}};
      if (place % 2) row["atk"] = int(size * (place == 1 ? 32 : 18));
      if (place % 2 == 0) row["hp"] = int(size * (place == 2 ? 420 : 300));
      if (place == 2) row["def"] = int(size * 5);
      if (place == 3) row["critical_rate"] = int(rank * (25 + level));
      if (place == 4) row["agi"] = int(rank * (5 + level * 0.2));
      rows.push_back(std::move(row));
    }
  });
}
CONTENT_TABLE(MstEquipmentExp) {
  Rows rows;
  for (int rank = 1; rank <= RANKS; ++rank)
    for (int level = 0; level < MAX_LEVEL[rank]; ++level)
      rows.push_back(Row{{"rank", rank}, {"level", level}, {"exp", 4 * rank * (level + 1)}});
  return rows;
}
CONTENT_TABLE(MstEquipmentExpMaterial) {
  return Rows{Row{{"item_id", 2060001}, {"exp", 100}}, Row{{"item_id", 2060002}, {"exp", 500}},
              Row{{"item_id", 2060003}, {"exp", 2500}}};
}
CONTENT_TABLE(MstExpEquipmentRank) {
  Rows rows;
  for (int rank = 1; rank <= RANKS; ++rank) rows.push_back(Row{{"rank", rank}, {"exp", 4 * rank * rank}});
  return rows;
}
CONTENT_TABLE(MstLegendaryEquipmentRankUp) {
  return Each([](Rows& rows, int kind, int place, int rank) {
    if (rank >= 9 && rank < RANKS)
      rows.push_back(Row{{"base_equipment_id", Id(kind, place, rank)},
                         {"convert_equipment_id", Id(kind, place, rank + 1)}});
  });
}
CONTENT_TABLE(MstLegendaryEquipmentRankUpMaterial) {
  Rows rows;
  for (int kind = 1; kind <= KINDS; ++kind)
    for (int rank = 9; rank < RANKS; ++rank)
      rows.push_back(
          Row{{"equip_type", kind}, {"base_rank", rank}, {"item_id", 2063001}, {"amount", 10 << (rank - 9)}});
  return rows;
}

CONTENT_TABLE(MstExclusiveEquipment) {
  return EachCostume([](Rows& rows, const Value& unit) {
    rows.push_back(Row{{"exclusive_equipment_id", unit["unit_id"]},
                       {"unit_id", unit["unit_id"]},
                       {"name", unit["dress_name"].ToText() + "・晴れ姿"},
                       {"image_id", unit["unit_id"]},
                       {"skill_id", COSTUME_SKILL}});
  });
}
CONTENT_TABLE(MstExclusiveEquipmentStatus) {
  return EachCostume([](Rows& rows, const Value& unit) {
    int job = unit["job"].Or(1);
    for (int level : {0, 30}) {
      int rate = 1000 + 100 * level;
      rows.push_back(Row{{"exclusive_equipment_id", unit["unit_id"]},
                         {"level", level},
                         {"hp_rate", job == 2 ? 2 * rate : rate},
                         {"atk_rate", job == 2 ? rate / 2 : rate},
                         {"def_rate", rate / 2},
                         {"critical_rate", job == 1 ? 300 + 20 * level : 0},
                         {"agi", job == 3 ? 30 + 2 * level : 0}});
    }
  });
}
CONTENT_TABLE(MstExclusiveEquipmentReinforceMaterial) {
  Rows rows;
  for (int camp = 1; camp <= 7; ++camp)
    for (int level = 0; level < 30; ++level)
      rows.push_back(Row{{"camp_id", camp},
                         {"level", level},
                         {"item_id", 2061000 + std::min(camp, 5)},
                         {"amount", 5 * (level / 5 + 1)}});
  return rows;
}
CONTENT_TABLE(MasterExclusiveEquipmentSkillUnlockModel) {
  Rows rows;
  for (int level = 0; level < 4; ++level)
    rows.push_back(Row{{"exclusive_equipment_level", 10 * level}, {"skill_level", level + 1}});
  return rows;
}
