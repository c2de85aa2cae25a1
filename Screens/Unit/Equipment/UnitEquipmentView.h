// The four accessory slots of an idol.
#pragma once
#include "Scripts/Common/Icon/EquipmentIcon.h"

// Shows accessories in list order, the first entry in position 1, and reports taps with the
// position and the info shown there.
class UnitEquipmentView : public Engine::Component {
 public:
  HAS_FIELDS
  using OnIconClicked = Engine::Action<int, EquipmentInfo>;  // with the position, from 1
  void ApplyEquipments(const std::vector<EquipmentInfo>& equipmentInfos, OnIconClicked onIconClicked);
  // Takes a position from 1 to the number of icons; others throw.
  void PlayEquipEffect(int positionIndex);
  const std::vector<Engine::Ptr<EquipmentIcon>>& EquipmentIcons() const { return _equipmentIcons; }

 private:
  static void ApplyEquipment(EquipmentIcon& icon, const EquipmentInfo& info, int positionIndex,
                             OnIconClicked onIconClicked);
  std::vector<Engine::Ptr<EquipmentIcon>> _equipmentIcons;
};
