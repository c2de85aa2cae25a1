// A slot of a weapon core. Its material is set, or owned and ready to be set, or still to be crafted.
#pragma once
#include "Engine/Engine.h"

class CurrencyView;
class LegionWeaponMaterialIcon;
struct LegionWeaponNeedMaterial;

class LegionWeaponMaterialSetItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(bool isSet, Engine::Action<> onSet);
  void Hide() { object()->SetActive(false); }

 private:
  Engine::Ptr<Engine::SceneObject> _rootSuccess;
  Engine::Ptr<Engine::Button> _buttonSet;
};

class LegionWeaponMaterialCreateItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const LegionWeaponNeedMaterial& need, Engine::Action<> onCreate);
  void Hide() { object()->SetActive(false); }

 private:
  Engine::Ptr<Engine::Button> _buttonCreate;
  Engine::Ptr<Engine::SceneObject> _textDisableCreate;
  Engine::Ptr<Engine::Label> _textEnergy;
};

class LegionWeaponMaterialItemView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(bool isSet, const LegionWeaponNeedMaterial& need, Engine::Action<> onSet,
            Engine::Action<> onCreate);
  void SetBadgeActive(bool isActive) { _objSetItemBadge->SetActive(isActive); }
  Engine::Vector2 IconPosition() const;
  Engine::Tween DisappearEffect();  // the icon stays faded until the next `Init`
  void DestroyEffect() { _objEffect->SetActive(false); }

 private:
  Engine::Ptr<LegionWeaponMaterialIcon> _icon;
  Engine::Ptr<LegionWeaponMaterialSetItemView> _setItemView;
  Engine::Ptr<LegionWeaponMaterialCreateItemView> _createItemView;
  Engine::Ptr<Engine::SceneObject> _objSetItemBadge, _objEffect;
};
