// The body of the windows that sell tickets: the item, how many are chosen, and the gems before and after.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;

class PvpTicketPurchaseView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int itemId, int64_t owned);
  // `namedPrice` stands in the description, `price` is taken from the gems.
  void Show(int64_t tickets, int64_t namedPrice, int64_t price);
  // Whether the purchase may be sent; else the player is told why not.
  static bool Admit(int64_t count, int64_t most, int64_t price);

 private:
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<Engine::Label> _txtItemName, _txtItemDescription, _txtAmount, _txtBuyItemAmount,
      _txtItemBeforeAmount, _txtItemAfterAmount;
};
