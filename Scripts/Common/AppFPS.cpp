#include "Scripts/Common/AppFPS.h"

#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

AppFPS::Params AppFPS::GetParamsByPlatform(FPSMode mode) {
  return mode == FPSMode::HIGH     ? Params{60, 30, 0}
         : mode == FPSMode::MIDDLE ? Params{60, 10, 0}
                                   : Params{30, 10, 0};
}
AppFPS::FPSMode AppFPS::GetFPSModeFromQuality(int quality) {
  return quality == 10 ? FPSMode::LOW : quality == 20 ? FPSMode::MIDDLE : FPSMode::HIGH;
}
static AppData* Record() { return Common::HasInstance() ? Common::Inst()->AppData() : nullptr; }

AppFPS::FPSMode AppFPS::Mode() const {
  auto* record = Record();
  return record ? FPSMode(record->FPSMode) : DefaultMode;
}
void AppFPS::UpdateAppData(FPSMode mode) {
  if (auto* record = Record()) {
    auto params = GetParamsByPlatform(mode);
    record->FPSMode = int(mode);
    record->UseCustomFrameRate = true;
    record->TargetFrameRate = params.TargetFrameRate;
    record->MinFrameRate = params.MinFrameRate;
    record->VSyncCount = params.VSyncCount;
  }
  ApplyAppData();
}
void AppFPS::ApplyAppData() {
  auto* record = Record();
  if (record && record->UseCustomFrameRate)
    ApplyTemporarySettings(record->TargetFrameRate, record->MinFrameRate, record->VSyncCount);
  else
    ApplyDefault();
}
void AppFPS::ApplyDefault() {
  auto params = GetParamsByPlatform(DefaultMode);
  ApplyTemporarySettings(params.TargetFrameRate, params.MinFrameRate, params.VSyncCount);
}
void AppFPS::ApplyTemporarySettings(int targetFrameRate, int minFrameRate, int vSyncCount) {
  World::current->targetFrameRate = targetFrameRate < 1 ? -1 : targetFrameRate;
  ApplyTemporaryMinFrameRate(minFrameRate);
  _vSyncCount = std::clamp(vSyncCount, 0, 4);
}
void AppFPS::ApplyTemporaryMinFrameRate(int minFrameRate) {
  int target = TargetFrameRate();
  if (target != -1 && target < minFrameRate) minFrameRate = target;
  World::current->maxStep = 1.f / float(minFrameRate < 1 ? 3 : minFrameRate);
}
int AppFPS::TargetFrameRate() const { return World::current->targetFrameRate; }
int AppFPS::MinFrameRate() const { return int(std::nearbyint(1 / World::current->maxStep)); }
