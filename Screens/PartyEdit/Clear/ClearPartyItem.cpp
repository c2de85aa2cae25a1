/*
 * Shows a clear record as a name, a power and the units of one battle at a time. Init parses the
 * statistics into _stats first, because the detail button, the paging controls and the icons all
 * depend on them. The arrows and the pager both lead to UpdateRelatedView, which keeps index,
 * pager and icons in step.
 */
#include "Screens/PartyEdit/Clear/ClearPartyItem.h"

#include "Engine/Data/Json.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Network/RowsOf.h"
#include "Scripts/Common/UI/PagerSpaceListView.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(ClearPartyItem)
FIELDS_IN(ClearPartyItem, Component, _favoriteIcon, _textUserName, _textTotalPower, _unitListIcons,
          _pagerSpaceListView, _buttonDetail, _leftButton, _rightButton)

std::vector<BattleStatsParam> ClearPartyItem::ReadStats(const std::string& json) {
  std::vector<BattleStatsParam> stats;
  try {
    // A lone battle object is wrapped into a list, so that {"a":1} is read as [{"a":1}].
    const Value battles = Json::Read(json.starts_with('{') ? "[" + json + "]" : json);
    for (auto& battle : RowsOf(battles)) Fill(stats.emplace_back(), battle);
  } catch (const std::runtime_error& error) {
    Log::Write(LogType::WARNING, Format("the statistics of a clear cannot be read: {0}", error.what()));
    // Battles filled before the error are dropped as well: the result is complete or empty.
    return {};
  }
  return stats;
}

void ClearPartyItem::Init(const ClearRecord& record, BattleStartParams::ResultProc winProc) {
  _stats = ReadStats(record.StatsJson);
  for (auto& battle : _stats) battle.LeftName = record.Name;
  _textUserName->text = record.Name;
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(record.TotalPower);
  _favoriteIcon->Init(record.FavoriteUnitId, record.FavoriteFrameId);
  _buttonDetail->object()->SetActive(!_stats.empty());
  // The click comes after Init has returned, so winProc is captured by value.
  _buttonDetail->OnlyOnClick(this, [this, winProc] { OpenStats(winProc); });
  SetupPages();
  UpdateRelatedView(0);
}
void ClearPartyItem::SetupPages() {
  for (auto& control : {_leftButton->object(), _rightButton->object(), _pagerSpaceListView->object()})
    control->SetActive(_stats.size() > 1);
  _pagerSpaceListView->Init(int(_stats.size()));
  _pagerSpaceListView->OnSelectIndex.Add(this, [this](int index) { UpdateRelatedView(index); });
  _leftButton->OnlyOnClick(this, [this] { UpdateRelatedView(_currentPartyIndex - 1); });
  _rightButton->OnlyOnClick(this, [this] { UpdateRelatedView(_currentPartyIndex + 1); });
}
void ClearPartyItem::UpdateRelatedView(int partyIndex) {
  // This has to come before the remainder below, which would divide by zero.
  if (_stats.empty()) return _unitListIcons->Clear();
  const int count = int(_stats.size());
  // Adding the count keeps a step back from going negative: of three battles, -1 gives 2, and 3
  // gives 0.
  _currentPartyIndex = (partyIndex + count) % count;
  _pagerSpaceListView->SetPagerItem(_currentPartyIndex);
  _unitListIcons->SetUnits(_stats[size_t(_currentPartyIndex)].LeftStatusList);
}
void ClearPartyItem::OpenStats(const BattleStartParams::ResultProc& winProc) const {
  BattleStatsWindow::Create(_stats, true, {winProc, winProc});
}
