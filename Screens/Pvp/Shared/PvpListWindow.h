// Base of the windows that are one long list of rows.
#pragma once
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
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
  // Of a reply with the player's history.
  template <class Row, class Match>
  void ShowLastMatches(const APIResult& reply) {
    const auto all = reply["HistoryList"].As<Table<Match>>();
    ShowRows<Row>(std::vector(all.begin(), all.begin() + std::min(all.size(), MATCHES_SHOWN)));
  }
  Engine::Task<> Prepare(Engine::Token) override;

 private:
  static constexpr size_t MATCHES_SHOWN = 10;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _notIndicator;
  Engine::Ptr<Engine::Button> _btnClose;
};
