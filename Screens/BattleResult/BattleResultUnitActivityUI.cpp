#include "Screens/BattleResult/BattleResultUnitActivityUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/BattleResult/BattleResultUnitActivityPageUI.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(BattleResultUnitActivityUI)
FIELDS_IN(BattleResultUnitActivityUI, Component, _emptyUnitActivitySettings, _toggleTab2, _toggleTab3,
          _orgUnitActivityPageUI, _rtfRootActivityPage)

void BattleResultUnitActivityUI::Open(int battleCount, std::vector<BattleStatsParam> statsParamList) {
  _battleCount = std::max(battleCount, 1);
  _statsParamList = std::move(statsParamList);
  std::ranges::stable_sort(_statsParamList, {}, &BattleStatsParam::BattleIndex);
  SetupTabs();
  ChooseSettings();
  ReserveOpenPage(0);
}

void BattleResultUnitActivityUI::SetupTabs() {
  _currentToggleTab = _battleCount == 2 ? _toggleTab2 : _battleCount == 3 ? _toggleTab3 : nullptr;
  for (auto& bar : {_toggleTab2, _toggleTab3}) bar->object()->SetActive(bar == _currentToggleTab);
  if (!_currentToggleTab) return;
  _currentToggleTab->Initialize();
  _currentToggleTab->OnChangeTab = [this](int index) { ReserveOpenPage(index); };
  for (int i = int(_statsParamList.size()); i < _battleCount; ++i) _currentToggleTab->SetTabGrayout(i);
}

void BattleResultUnitActivityUI::ChooseSettings() {
  _activitySettings = _emptyUnitActivitySettings;
  if (!BattleManager::HasInst()) return;
  auto& battle = BattleManager::Inst()->Battle();
  auto& list = battle.StageConfig.UnitActivitySettingsList;
  auto settings = std::ranges::find(list, battle.StageStatus.FieldType,
                                    &BattleStageConfig::UnitActivitySettings::FieldType);
  if (settings != list.end()) _activitySettings = *settings;
}

void BattleResultUnitActivityUI::ReserveOpenPage(int battleIndex) {
  if (!VerifyBattleIndex(battleIndex)) _reservedBattleIndex = battleIndex;
}
void BattleResultUnitActivityUI::OnUpdate() {
  if (_reservedBattleIndex && !_isRunning) OpenPageAsync(*std::exchange(_reservedBattleIndex, {})).Forget();
}
void BattleResultUnitActivityUI::OpenNextPage() {
  if (!_currentPage) return OpenPageAsync(_battleIndex).Forget();
  const int next = _battleIndex + 1 < int(_statsParamList.size()) ? _battleIndex + 1 : 0;
  if (next != _battleIndex) OpenPageAsync(next).Forget();
}

Task<> BattleResultUnitActivityUI::OpenPageAsync(int battleIndex) {
  if (VerifyBattleIndex(battleIndex) || _isRunning) co_return;
  _battleIndex = battleIndex;
  _isRunning = true;
  Finally done([this] { _isRunning = false; });
  if (_currentToggleTab) _currentToggleTab->SetTabSelect(battleIndex);
  if (_currentPage) _currentPage->Hide();

  auto& page = _activityPageDic[battleIndex];
  if (page) {
    _currentPage = page;
    page->Show();
    co_return page->object()->SetAsLastSibling();
  }
  _currentPage = page =
      _orgUnitActivityPageUI->object()->Clone(_rtfRootActivityPage)->Get<BattleResultUnitActivityPageUI>();
  page->object()->SetActive(true);
  std::optional<BattleStatsParam> stats;
  if (battleIndex < int(_statsParamList.size())) stats = _statsParamList[size_t(battleIndex)];
  co_await page->OpenAsync(_activitySettings, std::move(stats), battleIndex == 0);
}
