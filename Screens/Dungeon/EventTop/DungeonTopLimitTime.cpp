/*
 * Turns the time left until closing into a short label, and hides the whole object when that text
 * comes back empty.
 */
#include "Screens/Dungeon/EventTop/DungeonTopLimitTime.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

void DungeonTopLimitTime::SetView(DateTime closeTime) {
  _textRemainTime->text = GetText(closeTime - ServerTimeKeeper::Inst().Now());
  object()->SetActive(!_textRemainTime->text.empty());
}
std::string DungeonTopLimitTime::GetText(TimeSpan remaining) {
  constexpr int YEAR = 365;
  // Exactly 365 days is already hidden, while 364 days and 23 hours gives 364日23時間.
  if (remaining.Days() >= YEAR) return "";
  if (remaining <= TimeSpan()) return "終了";
  if (remaining.Days() >= 1) return Format("{0}日{1}時間", remaining.Days(), remaining.Hours());
  return Format("{0}時{1}分", remaining.Hours(), remaining.Minutes());
}
