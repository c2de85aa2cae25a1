#include "Screens/Battle/UI/BattleLogUI.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

std::string BattleLogUI::UnitName(const BattleUnit& unit) {
  const bool isPlayer = unit.Status.Team == UnitConst::TeamType::PLAYER;
  return std::string(isPlayer ? "<color=#FF438C>" : "<color=#4A62C8>") + unit.Status.Data.Name + "</color>";
}
void BattleLogUI::AddLog(const BattleUnit& fireUnit, const BattleUnit& targetUnit, const std::string& detail,
                         int64_t damage) {
  std::string line = UnitName(fireUnit) + "が" + UnitName(targetUnit) + "に" + detail + "を発動！";
  if (damage > 0) line += std::to_string(damage) + "ダメージ！";
  if (_lines.empty()) _lines.resize(MAX_ITEM_COUNT);
  _lines[size_t(_written++ % MAX_ITEM_COUNT)] = std::move(line);
}
void BattleLogUI::IsDisplay(bool isOn) {
  object()->DestroyChildren();
  object()->SetActive(isOn);
  if (!isOn) return;
  auto view = Make::Scroll("Log", object(), Direction::COLUMN, 5);
  view->Get<Element>()->Fill();
  constexpr int SHOWN = 60;  // as far back as anybody scrolls
  for (int age = 0; age < std::min(Count(), SHOWN); ++age)
    Make::Text("Message", view->content->object(), Line(age),
               {.size = 21, .color = Palette::INK, .wrap = true});
}
