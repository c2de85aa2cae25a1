// A weapon material in the frame of its level.
#pragma once
#include "Engine/Engine.h"

struct MstLegionWeaponMaterial;

class LegionWeaponMaterialIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstLegionWeaponMaterial& material, Engine::Action<> onClickIcon = {});
  void SetWithDetail(const MstLegionWeaponMaterial& material);  // a tap tells of it
  Engine::Ptr<Engine::CanvasGroup> RootCanvasGroup() const { return _rootCanvasGroup; }

 private:
  Engine::Ptr<Engine::Image> _imageIcon, _imageFrame, _imagePlate;
  Engine::Ptr<Engine::Button> _buttonIcon;
  Engine::Ptr<Engine::CanvasGroup> _rootCanvasGroup;
};

class LegionWeaponMaterialIconWithAmount : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstLegionWeaponMaterial& material, int64_t amount, Engine::Action<> onClickIcon = {});

 private:
  Engine::Ptr<LegionWeaponMaterialIcon> _weaponMaterialIcon;
  Engine::Ptr<Engine::Label> _textAmount;
};
