// Takes an idol's potential back to nothing for a price, and shows what comes back for it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class ItemIcon;
struct UserUnit;

class UnitPotentialResetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Up to which level, and how many reset items; the first that fits.
  using ResetCosts = Engine::Map<int, int>;
  void Init(int64_t userUnitID, Engine::Action<> onReset, const ResetCosts& resetCosts,
            Engine::Action<> onCloseMsg = {});
  static int PriceOf(const ResetCosts& resetCosts, int potentialLevel);  // 0: it cannot be reset

 private:
  void ShowReturnedItems(const UserUnit& unit);
  void ShowPrice(int price);
  Engine::Task<> Reset(int64_t userUnitID, Engine::Action<> onReset, Engine::Action<> onCloseMsg);

  Engine::Ptr<ItemIcon> _iconTemplate;
  Engine::Ptr<Engine::Label> _textMessage;
  Engine::Ptr<CurrencyFluctuationView> _resetItemView;
  Engine::Ptr<Engine::Button> _buttonReset;
};
