// Sells tickets of the arena for gems.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpTicketPurchaseView;

class PvpItemBuyWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemID, Engine::Action<> onBuy);

 private:
  int64_t Affordable() const;
  void Choose(int64_t num);
  Engine::Task<> ItemBuy();

  Engine::Ptr<PvpTicketPurchaseView> _purchase;
  Engine::Ptr<Engine::Button> _btnFall, _btnRise, _btnBulk, _btnBuy, _btnCancel;
  int64_t _num = 1;  // purchases, each of `_bulkNum` tickets
  int _bulkNum = 1, _price = 1, _itemID = 0;
  Engine::Action<> _onBuy;
};
