#include "Scripts/Const/ConstLegion.h"

#include "Engine/Data/Format.h"

namespace ConstLegion {
std::string GetEnemyName(BattleType type) {
  switch (type) {
    case BattleType::NORMAL:
    case BattleType::GATE_BOSS:
      return "ゲートボス";
    case BattleType::GUARD:
      return "防衛パーティ";
    case BattleType::FINAL_BOSS:
      return "ファイナルボス";
  }
  return "";
}
std::string GetMessageForChangeNameNonAvailable(Engine::TimeSpan remaining) {
  return Engine::Format(
      "ツアーコミュニティ名は最後に変更してから\n{0}時間経過しなければ変更できません\n\n"
      "残り：{1:00}時間{2:00}分{3:00}秒",
      CHANGE_LEGION_NAME_COOLDOWN_HOURS, remaining.Hours(), remaining.Minutes(), remaining.Seconds());
}
}  // namespace ConstLegion
