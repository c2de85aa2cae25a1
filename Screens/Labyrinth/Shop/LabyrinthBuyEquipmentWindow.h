// Asks before an accessory of a labyrinth shop is bought, and tells of its label and of who could wear it.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct MstLabyrinthMarketData;

class LabyrinthBuyEquipmentWindow : public BuyGoodsWindowBase {
 public:
  HAS_FIELDS
  void Init(const MstLabyrinthMarketData& line, int paymentItemId, int64_t paymentAmount,
            Engine::Action<> buyProcess);

 private:
  Engine::Ptr<Engine::Button> _btnCanEquip, _btnProvideRation;
  Engine::Ptr<Engine::Label> _textCamp;
};
