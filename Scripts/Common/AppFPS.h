// Frame-rate modes: how many frames a second, and from which rate down game time runs slower instead of
// jumping.
#pragma once
#include "Engine/Core/Enum.h"

class AppFPS {
 public:
  ENUM_IN_CLASS(FPSMode, LOW, MIDDLE, HIGH)
  struct Params {
    int TargetFrameRate, MinFrameRate, VSyncCount;
  };
  static constexpr FPSMode DefaultMode = FPSMode::HIGH;
  static Params GetParamsByPlatform(FPSMode mode);
  static FPSMode GetFPSModeFromQuality(int quality);

  FPSMode Mode() const;  // of the settings record
  void SetMode(FPSMode mode) { UpdateAppData(mode); }
  void UpdateAppData(FPSMode mode);  // writes the record and applies it; the caller saves
  void ApplyAppData();
  void ApplyDefault();
  void ApplyTemporaryMinFrameRate(int minFrameRate);
  void ApplyTemporarySettings(int targetFrameRate, int minFrameRate, int vSyncCount);

  int TargetFrameRate() const;
  int MinFrameRate() const;
  int VSyncCount() const { return _vSyncCount; }

 private:
  int _vSyncCount = 0;
};
