// Asks how many of a material are to be sold, and shows the energy before and after.
#pragma once
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class LegionWeaponMaterialIcon;
class LegionWeaponMaterialSellPanelView;

class LegionWeaponMaterialSellWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // 0 for every way out but the sell button.
  static Showing<int64_t> Ask(MstLegionWeaponMaterial material);
  void Init(const MstLegionWeaponMaterial& material);

 private:
  Engine::Ptr<LegionWeaponMaterialIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textAmount, _textSellCount;
  Engine::Ptr<LegionWeaponMaterialSellPanelView> _sellPanelView;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _btnExecute;
  int64_t _confirmedCount = 0;
};
