#include "Scripts/Utils/DebugAutoPlaySettings.h"

std::string DebugAutoPlaySettings::GetConditionType(const std::string& name, ConditionType type) {
  const std::string quoted = "「" + name + "」";
  switch (type) {
    case ConditionType::NONE:
      return "常に無効";
    case ConditionType::ALWAYS:
      return "常に有効";
    case ConditionType::ACTIVE:
      return quoted + "がアクティブ";
    case ConditionType::INACTIVE:
      return quoted + "が非アクティブ";
    case ConditionType::BUTTON_ACTIVE:
      return quoted + "に有効なButtonがある";
    case ConditionType::TOGGLE_ON:
      return quoted + "にOn状態のToggleがある";
    case ConditionType::TOGGLE_OFF:
      return quoted + "にOff状態のToggleがある";
    case ConditionType::IMAGE_WHITE:
      return quoted + "にColorがWhiteのImageがある";
    case ConditionType::IMAGE_NOT_WHITE:
      return quoted + "にColorがWhite以外のImageがある";
    case ConditionType::SCENE_MATCH:
      return quoted + "にシーン名が一致";
    case ConditionType::SCENE_MISMATCH:
      return quoted + "にシーン名が不一致";
  }
  return "不明な条件";
}
std::string DebugAutoPlaySettings::ConditionParam::GetMemo() const {
  std::string memo = "　" + GetConditionType(Name, Type);
  if (IsSoloCommit) memo += "　《単体OR条件》";
  if (IsOnlyFirst) memo += "　《初回のみ》";
  if (IsIgnoreFirst) memo += "　《初回無視》";
  return memo;
}
