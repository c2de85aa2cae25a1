// A material in the list: a tap chooses one more of it, its minus one less.
#pragma once
#include "Engine/Engine.h"

class EquipmentReinforceMaterial;
class EquipmentReinforceMaterialManager;
struct GiftData;
class GiftIcon;

class EquipmentMaterialIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(std::shared_ptr<EquipmentReinforceMaterialManager> manager, int groupId, bool addWithLimit);
  void SetOnlyIcon(const EquipmentReinforceMaterial& material);  // to look at only
  void SetOnlyExperienceItem(int itemId, int64_t useAmount, int64_t possessAmount);
  void UpdateView();

 private:
  void ShowIcon(const GiftData& gift, bool isEditable);
  void ShowAmounts(int64_t useAmount, int64_t possessAmount);

  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::SceneObject> _selected;
  Engine::Ptr<Engine::Button> _buttonAdd, _buttonRemove;
  Engine::Ptr<Engine::Label> _textUseCount, _textPossessCount;

  std::shared_ptr<EquipmentReinforceMaterialManager> _manager;
  int _groupId = 0;
};
