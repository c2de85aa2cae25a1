// The costume slot of an idol.
#pragma once
#include "Engine/Engine.h"

class ExclusiveEquipmentIcon;
struct MstExclusiveEquipment;
struct MstUnit;

class UnitExclusiveEquipmentView : public Engine::Component {
 public:
  HAS_FIELDS
  struct ViewData {
    int ExclusiveEquipmentId = 0, Level = 0;  // id 0: the slot is empty
    bool IsLocked = false, ShowBadge = false, ShowLevel = false;
  };
  static const MstExclusiveEquipment* CostumeOf(int unitId);
  void Show(const ViewData& data, std::function<void()> onIconClicked);
  // For an idol who is only looked at: a tap tells of her costume at that level.
  void ShowForViewing(const MstUnit& unit, bool isWorn, int level);
  void ShowAtBest(const MstUnit& unit);  // hidden for an idol without a costume

 private:
  Engine::Ptr<ExclusiveEquipmentIcon> _icon;
  Engine::Ptr<Engine::SceneObject> _lockView;
};
