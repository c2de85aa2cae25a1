/*
 * Formats the stages of a battle as coloured log entries, from the request and the server's
 * response to the start and the finish. Each of these functions only reads the state it is given
 * and passes one text to `LogUtil`. The start and the finish share `UnitLines` for their table of
 * units, so the two entries can be compared line by line. Short messages go through `Notice`,
 * `Alert`, `Error` and `TraceInvoke`, which differ in colour or log level.
 */
#include "Screens/Debug/BattleDebugLog.h"

#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

namespace BattleDebugLog {
// Ids count from 1 while the array counts from 0: 1 gives the first name, 9 the last, and 0 or 10
// the text for an unknown field. A new name belongs at the end, or the ids after it shift.
const char* FieldBgBattleName(int fieldBgBattleId) {
  constexpr const char* NAMES[] = {
      "路上ライブ（昼）",     "中規模ライブステージ",     "小規模ライブステージ",
      "多目的ホール",         "野外ライブステージ（昼）", "野外ライブステージ（夜）",
      "ドームライブステージ", "VRライブステージ",         "レッスンルーム"};
  return fieldBgBattleId >= 1 && fieldBgBattleId <= std::ssize(NAMES) ? NAMES[fieldBgBattleId - 1]
                                                                      : "（不明）";
}

void Notice(const std::string& log) { LogUtil::Log(Format("<color=white>BDLog {0}</color>", log)); }
void Alert(const std::string& log) { LogUtil::Log(Format("<color=red>BDLog {0}</color>", log)); }
// Goes out through `LogError` and without a colour tag, unlike its neighbours.
void Error(const std::string& log) { LogUtil::LogError("BDLog " + log); }
void TraceInvoke(const std::string& log) { LogUtil::Log(Format("<color=yellow>BDLog {0}</color>", log)); }

// ---------------------------------------------------------------- the launch
void Launch(const BattleStartParams& startParams, PlayMode playMode, bool isExistAlart) {
  // The request is dereferenced unchecked, so the caller must have set it before logging the
  // launch.
  auto& request = *startParams.Request;
  LogUtil::LogFormat(
      "<color=yellow>BDLog LaunchBattle</color> <color=white>PlayMode:{0} {1}-{2}-{3} {4}</color>", playMode,
      request.StageMode(), request.StageAreaId, request.StageId,
      isExistAlart ? "<color=orange>BGライブ中の警告POPUP有り</color>"
                   : "<color=yellow>BGライブ中の警告POPUP無し</color>");
}
void LaunchResponse(const BattleStartParams& startParams, PlayMode playMode) {
  auto& stage = startParams.Response.Stage;
  auto& song = stage.Song;
  // The song id appears twice, once from the song and once in brackets from the stage, so a
  // mismatch between the two can be seen in the log. The whole block fills the last placeholder,
  // below the headline.
  const std::string block =
      Format("ステージ名: {0}\nステージ説明: {1}\nフィールド背景ID: {2}\n制限時間: {3}\n", stage.Name,
             stage.Detail, stage.FieldBgBattleId, stage.Duration) +
      Format("フィーバーゲージ値: {0}\nフィーバー時間: {1}\n", stage.FeverGauge, stage.FeverDuration) +
      Format("楽曲ID: {0} ( {1} )\n楽曲名: {2}\n楽曲説明: {3}\n楽曲BPM: {4}\n", song.SongId, stage.SongId,
             song.Title, song.Detail, song.Bpm);
  LogUtil::LogFormat(
      "<color=yellow>BDLog LaunchResponse</color> <color=white>PlayMode:{0} {1}-{2}-{3} {4} {5}</color>\n{6}",
      playMode, stage.StageMode, stage.StageAreaId, stage.StageId, stage.FieldType,
      FieldBgBattleName(stage.FieldBgBattleId), block);
}
void LaunchBgLiveAlert() { TraceInvoke("LaunchBattle BGライブ中ポップアップ表示"); }
void LaunchDestoryBattleManager() { Alert("LaunchBattle 起動中のBattleManagerを破棄"); }

// ---------------------------------------------------------------- the battle
static std::string UnitLines(const BattleSimulation& battle, bool tellsOfFallen) {
  // `UnitName` gives an empty string, so only the order tells the units apart: the player's side
  // comes first, then the enemy's, each in list order.
  std::string lines;
  for (auto* side : {&battle.PlayerBattleUnitList, &battle.EnemyBattleUnitList})
    for (auto* unit : *side) {
      auto& status = unit->Status;
      lines += Format("{0} <color=white>HP: {1}/{2} ( {3:0.##%} ) SP: {4}/{5}</color>", UnitName(*unit),
                      status.Hp(), status.MaxHp.Value(), status.HPRatio(), status.Sp(), status.MaxSp);
      // A unit still standing gets a single space in place of the mark. `Start` passes false and
      // leaves the column out.
      if (tellsOfFallen) lines += status.IsDead() ? " <color=red>戦闘不能</color>" : " ";
      lines += '\n';
    }
  return lines;
}
void Start(const BattleSimulation& battle) {
  auto& stage = battle.StageStatus;
  std::string block = UnitLines(battle, false) + "-- Unit Parameter Dump --\n";
  // The dump walks the field's own unit list, not the two side lists behind the table above it, so
  // its order need not match the table's.
  for (auto* unit : battle.FieldBattleUnitList) block += LogUtil::PrintObject(unit->Status.Data, {}, true);
  LogUtil::LogFormat("<color=yellow>BDLog StartBattle {0}-{1} {2}</color>\n{3}", stage.Data.StageAreaId,
                     stage.Data.StageId, stage.Process, block);
}
// Uses the same headline as `Start`, with the time the stage has run added, and marks the units
// that have fallen.
void Finish(const BattleSimulation& battle) {
  auto& stage = battle.StageStatus;
  LogUtil::LogFormat("<color=yellow>BDLog FinishBattle {0}-{1} {2} {3:#.###}sec</color>\n{4}",
                     stage.Data.StageAreaId, stage.Data.StageId, stage.Process, stage.UpTime,
                     UnitLines(battle, true));
}
}  // namespace BattleDebugLog
