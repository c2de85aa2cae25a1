// Describes how the game is played through by itself: a list of commands, each with what must hold for it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Fields.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

struct DebugAutoPlaySettings {
  ENUM_IN_CLASS(RunType, BUTTON, TOGGLE, POINTER_CLICK_HANDLER, INPUT_TEXT, NOTHING = 9999)
  ENUM_IN_CLASS(ConditionType, NONE, ALWAYS, ACTIVE, INACTIVE, BUTTON_ACTIVE, TOGGLE_ON, TOGGLE_OFF,
                IMAGE_WHITE, IMAGE_NOT_WHITE, SCENE_MATCH, SCENE_MISMATCH)
  struct ConditionParam {
    std::string Name;
    ConditionType Type{};
    std::string ObjectPath;
    bool IsSceneObject = false, IsSoloCommit = false, IsOnlyFirst = false, IsIgnoreFirst = false;
    FIELDS(Name, Type, ObjectPath, IsSceneObject, IsSoloCommit, IsOnlyFirst, IsIgnoreFirst)
    std::string GetMemo() const;
  };
  struct CommandParam {  // times in seconds
    std::string Label;
    bool Enabled = true;
    std::string Memo, Name = "(未設定)";
    ScreenName StartScreenName{};
    std::string StartSceneName;
    bool IsWaitForLoading = true;
    float StartDelay = 1, RunDelay = 1, Timeout = 0;
    std::vector<ConditionParam> ConditionRunAndList, ConditionSkipAndList;
    DebugAutoPlaySettings::RunType RunType{};
    std::string CommandObjectPath, CommandOption;
    bool IsSceneObject = false;
    int LoopCount = 1;
    float LoopInterval = 0;
    bool IsNoDuplicateIndexAtRandomLoop = true;
    std::vector<DebugAutoPlaySettings> AdditionalSettingsList;
    int AdditionalSettingsLoopCount = 1;
  };
  bool Enabled = true;
  std::string Name = "(未設定)";
  std::vector<CommandParam> CommandList = std::vector<CommandParam>(1);
  static std::string GetConditionType(const std::string& name, ConditionType type);
};
struct DebugAutoPlaySettingsBinder {
  std::vector<DebugAutoPlaySettings> SettingsList;
};
