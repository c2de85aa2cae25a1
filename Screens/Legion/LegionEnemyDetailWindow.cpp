/*
 * Describes a venue and its enemy parties, and lets the player choose to fight. AskForBattle and
 * CreateWithNoBattle open the same window, with and without its buttons. Init works out the
 * difficulty once, gives each item view its party, and leaves the venue's own details to
 * SetObjInfo. The battle button leaves its answer in _wantsBattle, which AskForBattle reads after
 * its wait.
 */
#include "Screens/Legion/LegionEnemyDetailWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Screens/Legion/LegionCurseIcon.h"
#include "Screens/Legion/LegionPlacement.h"
#include "Screens/Legion/LegionTileIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(LegionEnemyDetailItemView, Component, _textNumber, _textOrdinal, _textDifficulty, _totalPower,
          _rootNoEnemy, _rootEnemy, _rootCleared, _unitIcons, _healTime, _difficultyColors)
COMPONENT(LegionEnemyDetailWindow)
FIELDS_IN(LegionEnemyDetailWindow, VantorWindow, _itemViews, _textName, _textLevel, _textEnergy, _textCurse,
          _textCondition, _curseIcon, _tileIcon, _imageYieldItemLevel, _rootCondition, _anyIdol,
          _buttonCancel, _conditionIcon, _buttonBattle)

static const char* OrdinalOf(int number) {
  // Just 1, 2 and 3 themselves are special, so 11 gives "th".
  return number == 1 ? "st" : number == 2 ? "nd" : number == 3 ? "rd" : "th";
}

void LegionEnemyDetailItemView::Set(int enemyIndex, const LegionCell& cell,
                                    ConstLegion::CellDifficulty difficulty) {
  // The party is looked up by its number, which counts from 1.
  const auto units = LegionEnemies::UnitsOf(enemyIndex);
  _textNumber->text = std::to_string(enemyIndex);
  _textOrdinal->text = OrdinalOf(enemyIndex);
  _textDifficulty->text = ConstLegion::TEXT_DIFFICULTY.GetOrDefault(difficulty);
  // Throws if the list has no colour for this difficulty.
  _textDifficulty->color = _difficultyColors.at(size_t(difficulty));
  _totalPower->SetStatus(LegionEnemies::TotalPowerOf(units));
  _rootNoEnemy->SetActive(units.empty());
  _rootEnemy->SetActive(!units.empty());
  // A party counts as cleared when every unit is below 1 HP. This also holds for an empty party,
  // so the mark is then set along with _rootNoEnemy.
  _rootCleared->SetActive(std::ranges::all_of(units, [](auto& unit) { return unit.hp < 1; }));
  LegionEnemyUnitListIcon::Fill(_unitIcons, units);
  SetHealTime(cell);
}
void LegionEnemyDetailItemView::SetHealTime(const LegionCell& cell) {
  const auto healed = LegionEnemies::HealTimeAt(cell);
  // The countdown is for a cell in battle whose healing time is known and still ahead; otherwise
  // it is hidden.
  if (!cell.isBattle() || !healed || ServerTimeKeeper::Inst().IsCheckOver(*healed)) return _healTime->Hide();
  // Set before CountTo, so that the clock format is in place when counting starts.
  _healTime->TextFunction = TimeSpanExtensions::ToClockString;
  _healTime->CountTo(*healed);
}

Showing<bool> LegionEnemyDetailWindow::AskForBattle(const LegionCell* cell) {
  const auto window = co_await ShowWindow<LegionEnemyDetailWindow>(*cell, false);
  // Both a missing window and a close without the battle button answer false.
  co_return window && window->_wantsBattle;
}
void LegionEnemyDetailWindow::CreateWithNoBattle(const LegionCell* cell) {
  ShowWindow<LegionEnemyDetailWindow>(*cell, true);
}
void LegionEnemyDetailWindow::Init(const LegionCell& cell, bool isOnlyCheck) {
  _buttonCancel->SetActive(!isOnlyCheck);
  _buttonBattle->object()->SetActive(!isOnlyCheck);
  // Hooked up before the venue is looked up, so the button works even when no venue is found.
  _buttonBattle->OnlyOnClick(this, [this] {
    _wantsBattle = true;
    Close();
  });
  auto* venue = LegionAPI::Inst()->FindObject(cell);
  // Without a venue there is no level to reckon a difficulty from, so the views stay as they are.
  if (!venue) return;
  const auto difficulty = LegionAPI::Inst()->CalculateEnemyDifficulty(*venue);
  // The number of views decides how many parties are shown: three views ask for parties 1, 2 and
  // 3.
  for (int enemyIndex = 1; auto& view : _itemViews) view->Set(enemyIndex++, cell, difficulty);
  SetObjInfo(cell, *venue);
}
void LegionEnemyDetailWindow::SetObjInfo(const LegionCell& cell, const MstLegionObject& venue) {
  const auto store = LegionAPI::Inst();
  _textName->text = venue.name;
  _textLevel->text = Format("Lv{0}", venue.object_level);
  _textEnergy->text = std::to_string(venue.energy);
  _tileIcon->Init(cell);
  // No lookup is made for 0 or less. A null curse is a normal case: it hides the icon and empties
  // the text.
  auto* curse = cell.di > 0 ? store->MstLegionCurseList.Find(cell.di) : nullptr;
  _curseIcon->SetCurse(curse);
  _textCurse->text = curse ? curse->name : "";
  LegionPlacement::ShowYieldLevel(_imageYieldItemLevel, venue);
  _rootCondition->SetActive(venue.can_place_unit);
  // With the condition's root hidden, its contents need no update.
  if (!venue.can_place_unit) return;
  // The icon and the text below share this rank, so that they state the same condition.
  const int lowerRank = store->GetPlacementUnitRankByObjectLevel(venue.object_level);
  LegionPlacement::ShowCondition(*_conditionIcon, cell, lowerRank);
  _anyIdol->SetActive(cell.iu < 1);
  _textCondition->text = LegionPlacement::ConditionText(cell, lowerRank);
}
