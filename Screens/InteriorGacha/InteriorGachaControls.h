// What the interior gacha and its result have in common: the counters of coins and storage, and the two draw
// buttons with their prices.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Hotel/HotelConst.h"

class CurrencyView;
class HotelTotalInteriorPanel;
enum class ScreenName;

struct InteriorGachaPrices {
  int draw_once_payment_item_id = 0, draw_once_price = 0;
  int draw_ten_times_payment_item_id = 0, draw_ten_times_price = 0;
  FIELDS(draw_once_payment_item_id, draw_once_price, draw_ten_times_payment_item_id, draw_ten_times_price)

  struct Price {
    int ItemId, Amount;
    bool IsAffordable() const;
  };
  Price Of(HotelConst::InteriorGacha gachaId) const;
};

class InteriorGachaControls : public Engine::Component {
 public:
  HAS_FIELDS
  static Engine::Task<> LeaveFor(ScreenName screen);  // closes all windows first

  void Init(const InteriorGachaPrices& prices, Engine::Action<HotelConst::InteriorGacha> drawGacha);
  void UpdateView();

 private:
  struct DrawButton {
    Engine::Ptr<Engine::Button> Button;
    Engine::Ptr<Engine::Image> CostImage;
    Engine::Ptr<Engine::Label> CostText;
    FIELDS(Button, CostImage, CostText)
  };
  std::vector<DrawButton> _drawButtons;  // in the order of the draws' ids
  Engine::Ptr<HotelTotalInteriorPanel> _totalInteriorPanel;
  Engine::Ptr<CurrencyView> _currencyView;
  InteriorGachaPrices _prices;
};
