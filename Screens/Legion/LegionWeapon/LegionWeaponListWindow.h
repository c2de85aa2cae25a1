// The materials that the player owns, as plain items: by level, then by id.
#pragma once
#include "Scripts/Common/UserData/UserLegionWeapon.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionWeaponIcon;

class LegionWeaponListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init();

 private:
  void SetScrollView();
  void SetContent(Engine::Ptr<Engine::Element> cell, int index);

  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<LegionWeaponIcon> _iconTemplate;
  Engine::Ptr<Engine::SceneObject> _notExistIndicator;
  std::vector<UserLegionWeaponMaterial> _userWeaponList;
};
