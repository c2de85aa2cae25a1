// The tables of the main story's stages. Whom the idols meet there stands with the battles.
#include "Sample/Server/Battle.h"

using namespace Sample;
using Engine::Value;
using Row = Content::Map;
using Rows = Content::List;

// `number` counts through all chapters.
template <class F>
static Value EachStage(F row) {
  Rows rows;
  int number = 0;
  for (auto& area : Content::Table("AreaLength"))
    for (int stage = 1, last = area["stages"].Or(0); stage <= last; ++stage)
      row(rows, area["area_id"].Or(0), stage, ++number);
  return rows;
}
static int EnemyGroup(int area, int stage, int battle) { return 10'000 * (battle + 1) + area * 100 + stage; }

CONTENT_TABLE(MstAreaStage) {
  return EachStage([](Rows& rows, int area, int stage, int number) {
    bool isBoss = BattleStage(area, stage)["field_type"].Or(1) != 1;
    std::vector<int> groups;
    for (int battle = 0; battle < BattleCountOf(area, stage); ++battle)
      groups.push_back(EnemyGroup(area, stage, battle));
    rows.push_back(Row{{"area_id", area},
                       {"stage_id", stage},
                       {"index", number},
                       {"pre_stage_id", stage - 1},
                       {"is_boss", int(isBoss)},
                       {"enemy_group_id", Engine::Join("#", groups)},
                       {"battle_bg_id", area},
                       {"gold", 1000 + 150 * number},
                       {"unit_exp", 600 + 100 * number},
                       {"party_exp", 20 + 5 * number},
                       {"auto_gold", 40 + 8 * number},  // a minute, while this is the player's stage
                       {"auto_unit_exp", 25 + 5 * number},
                       {"auto_party_exp", 1 + number / 10}});
  });
}
CONTENT_TABLE(MstEnemyGroup) {
  return EachStage([](Rows& rows, int area, int stage, int) {
    for (int battle = 0; battle < BattleCountOf(area, stage); ++battle) {
      auto party = BattleStage(area, stage, battle);
      int position = 0;
      for (auto& enemy : party["enemies"].AsList()) {
        int group = EnemyGroup(area, stage, battle);
        rows.push_back(Row{{"id", group * 10 + ++position},
                           {"group_id", group},
                           {"unit_id", enemy},
                           {"rank", 3},
                           {"level", ShownLevel(party)},
                           {"position", position}});
      }
    }
  });
}
CONTENT_TABLE(MstStageIndex) {
  static constexpr int SONG_OF_CHOICE = -1;
  return EachStage([](Rows& rows, int area, int stage, int) {
    auto battle = BattleStage(area, stage);
    const bool hasSong = battle["field_type"].Or(1) != 1;  // bosses and rivals choose it themselves
    rows.push_back(Row{{"stage_mode", 1},
                       {"stage_area_id", area},
                       {"stage_id", stage},
                       {"stage_name", battle["stage_name"]},
                       {"field_bg_battle_id", area},
                       {"song_id", hasSong ? battle["song_id"] : Value(SONG_OF_CHOICE)}});
  });
}
