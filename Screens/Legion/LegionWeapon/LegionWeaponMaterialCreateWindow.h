// Asks before a material is crafted: what comes from stock, what is crafted on the way, and what it all
// costs.
#pragma once
#include "Screens/Legion/LegionWeaponNeedMaterial.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class LegionWeaponMaterialIcon;

// One unit of an ingredient.
class LegionWeaponNeedMaterialIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstLegionWeaponMaterial& material, bool isCreateFromEnergy);

 private:
  Engine::Ptr<LegionWeaponMaterialIcon> _imageIcon;
  Engine::Ptr<Engine::SceneObject> _rootCreateFromEnergy;
};

class LegionWeaponMaterialCreateWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct Ingredient {
    int materialId;
    bool isCrafted;
    bool operator==(const Ingredient&) const = default;
  };
  // Equal ones stand together, those from stock first.
  static std::vector<Ingredient> IngredientsOf(const LegionWeaponNeedMaterial& need);
  // Every way out but the yes button is a no.
  static Showing<bool> Ask(LegionWeaponNeedMaterial need);
  void Init(const LegionWeaponNeedMaterial& need);

 private:
  Engine::Ptr<LegionWeaponMaterialIcon> _createMaterialIcon;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<LegionWeaponNeedMaterialIcon> _materialItemViewTemplate;
  Engine::Ptr<Engine::SceneObject> _textEmptyNeedMaterial;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _buttonYes;
  bool _isConfirmed = false;
};
