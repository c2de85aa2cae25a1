// Where the weapon core of each job is raised: its six slots are filled with materials, then it levels up.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionWeaponDetailView;
class LegionWeaponMaterialListView;
class LegionWeaponStatusView;
class LegionWeaponTabView;
class LegionWeaponUnitListView;
struct UserLegionWeaponCore;

class LegionWeaponWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  void Init(Job job);
  static std::string LevelUpHint(const UserLegionWeaponCore& core);  // what stands in its way

 private:
  void UpdateView();
  void SetLevelUpView(const UserLegionWeaponCore* core);

  Engine::Task<> SetMaterial(Job job, int slot);
  Engine::Task<> CreateMaterial(Job job, int slot);
  Engine::Task<> LevelUp();
  Engine::Task<> StartLevelUpEffectAnimAsync();

  Engine::Ptr<LegionWeaponUnitListView> _unitListView;
  Engine::Ptr<LegionWeaponDetailView> _detailView;
  Engine::Ptr<LegionWeaponStatusView> _statusView;
  Engine::Ptr<LegionWeaponMaterialListView> _materialListView;
  Engine::Ptr<LegionWeaponTabView> _tabView;
  Engine::Ptr<Engine::Button> _buttonLevelUp, _buttonMaterialList, _buttonHelp;
  Engine::Ptr<Engine::Label> _textCannotLevelUp;
  float _cannotLevelUpBaseFontSize = 28, _cannotLevelUpMaxLevelFontSize = 36;
  float _brightEffectStartDelay = 0, _jobIconEffectStartDelay = 0;
};
