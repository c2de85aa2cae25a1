/*
 * Lists the records in the order given, one item for each, and shows a separate object when there
 * are none.
 */
#include "Screens/PartyEdit/Clear/ClearPartyWindow.h"

#include "Screens/PartyEdit/Clear/ClearPartyItem.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(ClearPartyWindow)
FIELDS_IN(ClearPartyWindow, VantorWindow, _trfRootItem, _objClearPartyNon, _buttonClose)

void ClearPartyWindow::Init(const std::vector<ClearRecord>& records,
                            const BattleStartParams::ResultProc& winProc) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _objClearPartyNon->SetActive(records.empty());
  // Items are added and none removed, so Init has to run once per window.
  for (auto& record : records)
    Templates::Create<ClearPartyItem>("ClearPartyItem", _trfRootItem)->Init(record, winProc);
}
