// The stage of one battle and its song, as the server describes them.
#pragma once
#include <string>
#include <vector>

#include "Screens/Battle/Data/StageConst.h"
#include "Scripts/Const/BattleConst.h"

class APIResult;

namespace Engine {
class Value;
}

struct SongParams {
  struct Record {
    int SongId = 0;
    std::string Title, Artist, Lyricist, Composer, Detail;
    // Apply repeats the 180 as its fallback, so the two must stay equal.
    int Duration = 0, Bpm = 180;
    void Apply(const APIResult& map);
  };
  std::vector<Record> RecordList;
};

struct StageParams {
  struct Record {
    BattleConst::StageMode StageMode = BattleConst::StageMode::AREA;
    StageConst::StageFieldType FieldType = StageConst::StageFieldType::IDOL_VS_FAN;
    int FieldBgBattleId = 0, StageAreaId = 0, StageId = 0;
    std::string Name, Detail;
    int Duration = 0;                       // seconds
    // The unit differs from Duration above: ten seconds are 10 there but 100000 in FeverDuration.
    int FeverGauge = 0, FeverDuration = 0;  // 0: no fever; ten-thousandths of a second
    int SongId = 0;
    // Flags, so several conditions can apply at once. The default for losing is 1 | 2 = 3: time
    // running out or the death of all players.
    StageConst::FinishCondition WinCondition = StageConst::FinishCondition::DEAD_ENEMY_ALL,
                                LoseCondition = StageConst::FinishCondition::TIME_UP |
                                                StageConst::FinishCondition::DEAD_PLAYER_ALL;
    SongParams::Record Song;
    // Apply does not touch these two, so they keep what was set on the record.
    int PlayerDeckID = 0, EnemyDeckID = 0;  // for tools
    void Apply(const APIResult& map);
  };
  std::vector<Record> RecordList;
};
