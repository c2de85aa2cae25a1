// Remembers on this device that something has been seen today, by the server's date.
#pragma once
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

struct DayMark {
  static void Set(const std::string& prefsKey) {
    Prefs::Save(prefsKey, Text(ServerTimeKeeper::Inst().Today()));
  }
  static bool IsToday(const std::string& prefsKey) {
    return Prefs::HasKey(prefsKey) &&
           Prefs::Load<std::string>(prefsKey) == Text(ServerTimeKeeper::Inst().Today());
  }

 private:
  static std::string Text(Engine::DateTime date) { return Engine::Format("{0:yyyy/MM/dd HH:mm:ss}", date); }
};
