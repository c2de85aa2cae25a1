// A weapon material as a plain item: only shown, with its price, or to be set or crafted for a slot of a
// core.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionWeaponIcon;
class StatusParamView;

class LegionWeaponDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  void Init(const MstLegionWeaponMaterial& weapon);
  void InitToSell(const MstLegionWeaponMaterial& weapon);
  // A craft that fails closes the window, then `onErrorWindowOpen` runs.
  void InitForSlot(const MstLegionWeaponMaterial& weapon, Job job, int slot,
                   Engine::Action<> onErrorWindowOpen);

 private:
  void InitSetSlotAndGenarateWeapon(Job job, int slot);
  void ShowButton(std::string caption);
  Engine::Task<> SetWeapon(Job job, int slot);
  Engine::Task<> CreateWeapon(Job job, int slot);

  Engine::Ptr<LegionWeaponIcon> _icon;
  Engine::Ptr<Engine::Label> _txtName, _txtAmount, _txtFlavor, _txtSellEnergyAmount, _txtButton;
  Engine::Ptr<Engine::Image> _imgRank;
  Engine::Ptr<StatusParamView> _statusView;
  Engine::Ptr<Engine::SceneObject> _rootSellEnergy;
  Engine::Ptr<Engine::Button> _btnSet;
  MstLegionWeaponMaterial _weapon;
  Engine::Action<> _onErrorWindowOpen;
};
