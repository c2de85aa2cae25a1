// Base of the windows that ask before an accessory is bought: they tell of its label and of who could wear
// it, too. Their templates are `buyEquipmentWindow`.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct MstEquipment;

class BuyEquipmentWindowBase : public BuyGoodsWindowBase {
 public:
  HAS_FIELDS

 protected:
  static int64_t OwnedCount(const MstEquipment& equipment);
  // The odds of a label that is left to chance are asked for with `goodsId`.
  void ShowEquipment(const MstEquipment& equipment, int64_t amount, int campId, int goodsId);

 private:
  Engine::Ptr<Engine::Button> _btnCanEquip, _btnProvideRation;
  Engine::Ptr<Engine::Label> _textCamp;
};
