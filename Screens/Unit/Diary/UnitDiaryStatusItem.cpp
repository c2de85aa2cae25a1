/*
 * Writes a stat's name and its gain with a plus sign, optionally beside a starting value.
 */
#include "Screens/Unit/Diary/UnitDiaryStatusItem.h"

#include "Screens/Unit/Diary/UnitDiaryRules.h"

using namespace Engine;

COMPONENT(UnitDiaryStatusItem)
FIELDS_IN(UnitDiaryStatusItem, Component, _titleText, _fromText, _statusText)

void UnitDiaryStatusItem::Init(int statusKey, const std::string& statusText) {
  _titleText->text = UnitDiaryRules::StatusName(statusKey);
  _statusText->text = "+" + statusText;
}
void UnitDiaryStatusItem::Init(int statusKey, const std::string& fromText, const std::string& statusText) {
  Init(statusKey, statusText);
  _fromText->text = "+" + fromText;
  // Shows the parent of the starting value; the shorter Init leaves it as it was.
  _fromText->object()->parent()->SetActive(true);
}
