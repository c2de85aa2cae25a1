#include "Screens/Battle/BattleMenuSaveData.h"

#include "Engine/Data/Json.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

using namespace Engine;

void BattleMenuSaveData::Load() {
  auto hub = Common::Inst();
  if (!hub) return;
  const std::string json = hub->SharedPrefs->Get(SHARED_PREFS_KEY, "");
  constexpr int SPEED_MODES = int(StageConst::PlaySpeedMode::X4) + 1;
  if (json.empty()) return Save();  // the defaults are kept from the first battle on
  try {
    BattleMenuSaveData stored;
    Fill(stored, Json::Read(json));
    if (stored.PlaySpeedMode < 0 || stored.PlaySpeedMode >= SPEED_MODES) stored.PlaySpeedMode = 0;
    *this = stored;
  } catch (const std::exception&) {  // unreadable options are the defaults
  }
}
void BattleMenuSaveData::Save() const {
  if (auto hub = Common::Inst()) hub->SharedPrefs->Set(SHARED_PREFS_KEY, ToJson(*this));
}
