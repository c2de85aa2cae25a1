// Sells extra challenges of the star stage, each dearer than the one before. Its opener sends the purchase.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpTicketPurchaseView;

class PvpGloryItemBuyWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Costs = Table<MstPvpGloryAddBattleCountCost>;
  void Init(const UserPvpGlory& userPvpGlory, const Costs& costList, Engine::Action<int> onBuy);
  // Of `targetNum` more after `bought`; what the table does not offer costs nothing.
  static int64_t GetPrice(const Costs& costList, int bought, int targetNum);

 private:
  int PurchasesLeft() const;
  void Choose(int num);
  void ItemBuy();

  Engine::Ptr<PvpTicketPurchaseView> _purchase;
  Engine::Ptr<Engine::Button> _btnBulkFall, _btnFall, _btnRise, _btnBulkRise, _btnBuy, _btnCancel;
  Costs _costList;
  int _num = 1, _max = 1, _bought = 0;
  Engine::Action<int> _onBuy;
};
