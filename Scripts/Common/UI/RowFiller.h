// What every list does with its records: `fill` gets the row that came into view, its record, and if it wants
// the index.
#pragma once
#include "Engine/Engine.h"

template <class Row, class Records, class Fill>
auto RowFiller(Records records, Fill fill) {
  return [records = std::move(records), fill = std::move(fill)](const Engine::Ptr<Engine::Element>& view,
                                                                int index) {
    auto& row = *view->object()->GetInChildren<Row>(true);
    const auto& record = records[size_t(index)];
    if constexpr (std::is_invocable_v<const Fill&, Row&, decltype(record), int>)
      std::invoke(fill, row, record, index);
    else
      std::invoke(fill, row, record);
  };
}
