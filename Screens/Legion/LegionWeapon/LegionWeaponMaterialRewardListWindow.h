// The materials that the player's venues have yielded since they were last collected.
#pragma once
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionWeaponMaterialIcon;

// One kind of venue.
class LegionWeaponMaterialRewardItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstLegionObject& venue, const std::vector<int>& materialIds);

 private:
  Engine::Ptr<Engine::Label> _textObjName, _textObjLevel;
  Engine::Ptr<LegionWeaponMaterialIcon> _weaponMaterialIconTemplate;
  ViewPool<LegionWeaponMaterialIcon> _materialIconList;
};

class LegionWeaponMaterialRewardListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Rewards = Engine::Map<int, std::vector<int>>;  // the ids of materials by that of a venue's object
  void Init(Rewards rewards, Engine::TimeSpan maxElapsedTime);
  static std::string ElapsedText(Engine::TimeSpan span);  // without its sign

 private:
  Engine::Ptr<LegionWeaponMaterialRewardItemView> _rewardItemTemplate;
  Engine::Ptr<Engine::Label> _textElapsedTime;
};
