// Asks before one accessory of the market is made, and tells of its label and of who could wear it.
#pragma once
#include "Screens/Market/BuyGoodsWindowBase.h"

struct MarketGoodsData;
struct MstEquipment;

class MarketBuyEquipmentWindow : public BuyGoodsWindowBase {
 public:
  HAS_FIELDS
  void Init(const MarketGoodsData& goods, const MstEquipment& equipment, Engine::Action<int64_t> buyProcess);

 private:
  using BuyGoodsWindowBase::Init;
  void ShowCamp(const MarketGoodsData& goods);

  Engine::Ptr<Engine::Button> _btnCanEquip, _btnProvideRation;
  Engine::Ptr<Engine::Label> _textCamp;
};
