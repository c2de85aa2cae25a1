// What the first battle explains, step by step.
#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Fields.h"
#include "Engine/Data/Vector.h"

namespace BattleTutorialConst {
ENUM(TriggetType, NONE, MANUAL = 99)  // MANUAL: never by time, only by its name
ENUM_FLAGS(CommandType, NONE, LOCK_MENU = 2, UNLOCK_MENU = 4, LOCK_EX_SKILL = 8, UNLOCK_EX_SKILL = 16,
           LOCK_BUTTON_PAUSE = 32, UNLOCK_BUTTON_PAUSE = 64, LOCK_BUTTON_AUTO = 128, UNLOCK_BUTTON_AUTO = 256,
           LOCK_BUTTON_SPEED = 512, UNLOCK_BUTTON_SPEED = 1024, LOCK_BUTTON_SKIP = 2048,
           UNLOCK_BUTTON_SKIP = 4096, LOCK_BUTTON_RETRY = 8192, UNLOCK_BUTTON_RETRY = 16384,
           LOCK_BUTTON_ABORT = 32768, UNLOCK_BUTTON_ABORT = 65536)
ENUM_FLAGS(FocusItemType, NONE, PLAYER_UNIT_UI = 2, PLAYER_UNIT_UI_ON_READY_EX_SKILL = 4, ENEMY_UNIT_UI = 32,
           MENU_PAUSE = 1024, MENU_AUTO = 2048, MENU_SPEED = 4096, MENU_SKIP = 8192, TIME_UI = 16384)
}  // namespace BattleTutorialConst

struct BattleTutorialSettings {
  using TriggetType = BattleTutorialConst::TriggetType;
  using CommandType = BattleTutorialConst::CommandType;
  using FocusItemType = BattleTutorialConst::FocusItemType;
  struct Offset {  // can be stored
    float x = 0, y = 0;
    FIELDS(x, y)
    operator Engine::Vector2() const { return {x, y}; }
  };
  struct MessageData {  // one balloon
    std::string Name;
    Offset Position;
    float Width = 1260;
    FocusItemType FocusItem{};  // what stands out while it shows
    bool IsArrow = false;
    Offset ArrowOffset;
    float ArrowAngle = 0;
    std::vector<std::string> MessageList;  // one after the other
    FIELDS(Name, Position, Width, FocusItem, IsArrow, ArrowOffset, ArrowAngle, MessageList)
  };
  struct ProcessData {                           // one step
    std::string ProcessName, ParentProcessName;  // it waits until its parent is done
    float PlayTime = 0, PlayTimeDelay = 0, FadeTime = 0.2f;
    TriggetType Trigger{};
    CommandType CommandAtStart{}, CommandAtEnd{};
    std::vector<MessageData> DataList;
    FIELDS(ProcessName, ParentProcessName, PlayTime, PlayTimeDelay, FadeTime, Trigger, CommandAtStart,
           CommandAtEnd, DataList)
  };
  int IgnoreLockExSkillUnitId = 16001;  // keeps her ex-skill when the others' are locked
  CommandType CommandAtBattleReady{};
  std::vector<ProcessData> ProcessList;
  FIELDS(IgnoreLockExSkillUnitId, CommandAtBattleReady, ProcessList)
};
