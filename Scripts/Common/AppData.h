// The settings that this device keeps for itself: identifier, graphics, battle display, story speed, volumes.
#pragma once
#include "Engine/Core/Fields.h"

class AppData {
 public:
  FIELDS(UUID, CONFIRMATION_DIALOG_TODAY_TOP, UseCustomFrameRate, FPSMode, TargetFrameRate, MinFrameRate,
         VSyncCount, ImageQuality, PerfomanceQuality, BattleMobCapacity, BattleUIEffect, AdvAutoSpeed,
         AdvAutoDelay, VolumeBGM, VolumeSE, VolumeVoice)
  std::string UUID;
  std::string CONFIRMATION_DIALOG_TODAY_TOP;  // the gacha asks again on another day, and another player
  bool UseCustomFrameRate = false;            // a frame-rate mode has been chosen
  int FPSMode = 0, TargetFrameRate = 60, MinFrameRate = 30, VSyncCount = 0;
  int ImageQuality = 30, PerfomanceQuality = 30;    // 10 low, 20 middle, 30 high
  int BattleMobCapacity = 20, BattleUIEffect = 20;  // 10: fewer fans, no hit effects
  int AdvAutoSpeed = 2, AdvAutoDelay = 3;
  int VolumeBGM = 20, VolumeSE = 50, VolumeVoice = 50;  // percent

  void Initialize();  // fills the identifier
  // The terms of use are agreed to by account and kept beside the record.
  static std::string TermsOfUsePrefsKey();
  static bool IsCheckTermsOfUse();
  static void CheckTermsOfUse(bool value);
  void ApplyRenderingSettingsFromImageQuality() const;
};
