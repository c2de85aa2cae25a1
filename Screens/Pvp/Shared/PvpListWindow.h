// Base of the windows that are one long list of rows.
#pragma once
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpListWindow : public VantorWindow {
 protected:
  HAS_FIELDS
  // Fills a `Row` with `Init(entry, more...)` whenever an entry comes into view.
  template <class Row, class Entries, class... More>
  void ShowRows(Entries entries, More... more) {
    _verticalList->Init(_rowTemplate, _notIndicator);
    _verticalList->Show<Row>(std::move(entries), [=](Row& row, auto& entry) { row.Init(entry, more...); });
  }
  Engine::Task<> Prepare(Engine::Token) override;

 private:
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _notIndicator;
  Engine::Ptr<Engine::Button> _btnClose;
};
