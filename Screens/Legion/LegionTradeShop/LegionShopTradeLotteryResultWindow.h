// How a lot stands or has ended, with all of its entries.
#pragma once
#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryResultItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class GiftIcon;

class LegionShopTradeLotteryResultWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `result` holds the lot under "BidHistoryViewData".
  void Init(const APIResult& result);

 private:
  void SetPrizeView(const APIResult& view);
  void SetResultStateView(const APIResult& view);
  void SetEntries(const APIResult& view);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionShopTradeLotteryResultItem> _itemTemplate, _myItem;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Label> _textItemName, _textItemAmount;
  Engine::Ptr<Engine::SceneObject> _objNoEntry, _objWin, _objLose, _objInProgress;
  std::vector<LegionShopTradeLotteryResultItem::Entry> _entries;
};
