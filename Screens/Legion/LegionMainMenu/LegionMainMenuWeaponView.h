// The player's weapon cores with their levels; each leads to its own page.
#pragma once
#include "Engine/Engine.h"

struct UserLegionWeaponCore;

class LegionWeaponItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserLegionWeaponCore& core);

 private:
  Engine::Ptr<Engine::Image> _imageJob;
  Engine::Ptr<Engine::Label> _textLevel;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _objBadge;
};

class LegionMainMenuWeaponView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const std::vector<UserLegionWeaponCore>& weaponList);

 private:
  std::vector<Engine::Ptr<LegionWeaponItemView>> _weaponItemViewList;
};
