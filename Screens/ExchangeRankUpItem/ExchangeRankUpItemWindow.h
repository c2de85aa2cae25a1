// Chooses how many crystals of another idol to take, and trades for them.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class ItemIcon;

class ExchangeRankUpItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* TEXT_DESCRIPTION_BASE = "を消費して以下の結晶と交換します";
  void Init(int costItemId, int getItemId, Engine::Action<> onExchanged);
  static int CostAmountPerOnce(int getItemId);

 private:
  void SetCount(int64_t count);  // within what can be paid, but never below 1
  void OnClickOK();
  Engine::Task<> ExecuteExchange();

  Engine::Ptr<Engine::Label> _textDescription, _textGetItemName, _textGetItemAmount, _textExchangeCount;
  Engine::Ptr<Engine::Button> _btnOK, _btnRise, _btnFall, _btnBulkRise, _btnBulkFall;
  Engine::Ptr<ItemIcon> _getRankUpItemIcon, _costRankUpItemIcon;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  int _bulkValue = 10;

  int _costItemId = 0, _getItemId = 0;
  int64_t _userCostItemAmount = 0, _exchangeCount = 1;
  Engine::Action<> _onExchanged;
};
