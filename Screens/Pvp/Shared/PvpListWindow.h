// Base of the windows that are one long list of rows.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class PvpListWindow : public VantorWindow {
 protected:
  HAS_FIELDS
  // Fills a `Row` with `Init(entry, more...)` whenever an entry comes into view.
  template <class Row, class Entries, class... More>
  void ShowRows(Entries entries, More... more) {
    SetRows(int(entries.size()), [=](Engine::Ptr<Engine::Element> view, int index) {
      view->Get<Row>()->Init(entries[index], more...);
    });
  }
  Engine::Task<> Prepare(Engine::Token) override;

 private:
  void SetRows(int count, std::function<void(Engine::Ptr<Engine::Element>, int)> fill);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _notIndicator;
  Engine::Ptr<Engine::Button> _btnClose;
};
