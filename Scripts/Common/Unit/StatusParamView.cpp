/*
 * Turns a status into rows: the old rows are hidden, then a pooled row is filled for each value
 * whose id has a description.
 */
#include "Scripts/Common/Unit/StatusParamView.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

COMPONENT(StatusParamView)
FIELDS_IN(StatusParamView, Component, _statusItem, _objEmpty)

void StatusParamView::SetStatusParamItems(const Status& status, Ptr<SceneObject> root, bool isContain0,
                                          const Override& fill) {
  HideScrollItems();
  const auto values = status.ConvertStatusTextMap(isContain0);
  if (_objEmpty) _objEmpty->SetActive(values.empty());
  for (auto& [id, value] : values) {
    auto* description = MasterData::Inst().UnitStatusDescriptionDict.Find(id);
    // This comes before a row is taken from the pool, so an unknown id leaves no blank row.
    if (!description) continue;
    auto row = _items.Next(_statusItem, root);
    // A given `fill` replaces the default text, plus sign included.
    if (fill)
      fill(*description, row, value);
    else
      row->SetStatusParamUI(description->status, value);
  }
}
void StatusParamView::SetValueColor(ValueColor color) {
  for (auto& row : _items.All()) row->SetValueColor(color);
}
