// What the player has just received on the tour: energy, weapon materials and other rewards.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionWeaponIcon;

class LegionRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct Rewards {
    int64_t energyAmount = 0;
    std::vector<std::pair<MstLegionWeaponMaterial, int>> weapons;  // with their amounts
    std::vector<GiftData> gifts;
  };
  void Init(std::string header, const Rewards& rewards);

 private:
  Engine::Ptr<Engine::Label> _txtHeader;
  Engine::Ptr<Engine::SceneObject> _content;  // a row of five; more scroll
  Engine::Ptr<LegionWeaponIcon> _weaponIconTemplate;
};
