// A weapon material as a plain item: its picture with an amount, or the marks of a slot that waits for it.
#pragma once
#include "Engine/Engine.h"

struct MstLegionWeaponMaterial;
struct UserLegionWeaponMaterial;

class LegionWeaponIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* ICON_PATH = "legion_icon_weapon/icon_wea_{0:D4}.png";
  void Set(const MstLegionWeaponMaterial& weapon, bool isSet);
  void Set(const UserLegionWeaponMaterial& userWeapon);
  void SetViewIcon(const MstLegionWeaponMaterial& weapon) { Set(weapon, true); }
  void SetAmountText(int64_t amount, int64_t needAmount = 0);
  void ActivateUnlockEffect(bool restart);
  Engine::Ptr<Engine::Button> Btn() const { return _btn; }

 private:
  Engine::Ptr<Engine::Image> _imgWeapon;
  Engine::Ptr<Engine::Button> _btn;
  Engine::Ptr<Engine::SceneObject> _imgPlus, _canSet, _canCreate, _unlockEffectRoot;
  Engine::Ptr<Engine::Label> _txtAmount;
};
