// Fills a view from an item of the player's.
#pragma once
#include "Scripts/Common/UI/CurrencyView.h"

struct CurrencyViewExtensions {
  using View = Engine::Ptr<CurrencyView>;
  static constexpr int64_t OWNED = INT64_MIN;  // as many as the player has
  static View SetupByItem(View view, int itemId, int64_t amount = OWNED,
                          CurrencyView::Action onClickPlusButton = {});
  static View SetItemIcon(View view, int itemId);
  static View SetItemAmount(View view, int itemId, int64_t amount = OWNED);
  static View SetViewEventByItem(View view, int itemId, int64_t amount = OWNED);  // a tap tells of the item
};
