// What the player has chosen with the controls of a battle. It is kept with the preferences that the server
// stores.
#pragma once
#include "Engine/Core/Fields.h"

struct BattleMenuSaveData {
  static constexpr auto SHARED_PREFS_KEY = "battle_menu_options";
  bool IsDisplayBuffUiOnLive = false, IsAutoExSkill = true;
  int PlaySpeedMode = 0;
  FIELDS(IsDisplayBuffUiOnLive, IsAutoExSkill, PlaySpeedMode)
  void Load();
  void Save() const;
};
