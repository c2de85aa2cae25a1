// What a weapon material adds to a core, and what it sells for. The sale itself is the opener's.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionWeaponMaterialIcon;
class StatusParamView;
struct MstLegionWeaponMaterial;

class LegionWeaponMaterialDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnSell = Engine::Action<int, int64_t>;  // the material and how many of it
  void Init(const MstLegionWeaponMaterial& material, OnSell onSellMaterial = {});  // none: not for sale here

 private:
  Engine::Task<> Sell(MstLegionWeaponMaterial material, OnSell onSellMaterial);

  Engine::Ptr<LegionWeaponMaterialIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textSellEnergyAmount, _textOwnAmount;
  Engine::Ptr<StatusParamView> _statusView;
  Engine::Ptr<Engine::Button> _buttonSell;
};
