// Where coins of four kinds are put together for the jewels of a guest idol.
#pragma once
#include "Screens/EventTop/UnitExchange/BaseEventUnitExchangePage.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchangeSelection.h"

// Declares the half of the page where coins are exchanged. UpdateUI begins a new selection,
// ShowSelection draws it, and OnUpdate watches for the opening time.
class EventUnitExchange_SelectItemCoin;
class GiftIcon;

class EventUnitExchangePage : public BaseEventUnitExchangePage {
 public:
  HAS_FIELDS
  static constexpr const char* GUARD_MESSAGE = "あと{0}で\n交換開始されます";
  void UpdateUI() override;  // with nothing selected

 protected:
  void OnUpdate() override;

 private:
  void ShowSelection();
  void OnExchangeConfirm();
  static void GoToEarn(int coinIndex);

  // One row for each kind of coin, in the order of the selection's INDEX_ values.
  std::vector<Engine::Ptr<EventUnitExchange_SelectItemCoin>> _selectItemCoinList;
  Engine::Ptr<Engine::Button> _btnExecExchange;
  Engine::Ptr<Engine::SceneObject> _btnExecExchangeMask, _guardInput;
  Engine::Ptr<Engine::Label> _guardMessage, _textTotalAmount, _textGoal;
  Engine::Ptr<Engine::Image> _imgTotalProgressGauge;
  Engine::Ptr<GiftIcon> _unitIconExchange;
  // Replaced by each UpdateUI, so returning to this tab discards what was chosen before.
  EventUnitExchangeSelection _selection;
};
