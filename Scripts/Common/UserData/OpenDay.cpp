#include "Scripts/Common/UserData/OpenDay.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

namespace OpenDay {
static std::string Today() { return Engine::Format("{0:yyyyMMdd}", ServerTimeKeeper::Inst().Now()); }

bool IsToday(const std::string& key) { return Common::Inst()->SharedPrefs->Get(key, "") == Today(); }
void SetToday(std::string key) { Common::Inst()->SharedPrefs->Set(std::move(key), Today()); }
}  // namespace OpenDay
