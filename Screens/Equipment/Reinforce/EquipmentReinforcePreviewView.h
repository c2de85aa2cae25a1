// What an accessory would become with the chosen materials: level, experience and status.
#pragma once
#include "Engine/Engine.h"

class EquipmentIcon;
class StatusComparisonView;
struct UserUnitEquipment;

class EquipmentReinforcePreviewView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetCurrentEquipment(std::shared_ptr<UserUnitEquipment> accessory);
  // `reachLevel` is the level after feeding, while `selectedExp` is only what the materials add.
  // Does nothing until an accessory is set.
  void ApplyTempCumulateExp(int reachLevel, int64_t selectedExp);
  void PlayReinforceEffect();

 private:
  void ShowGauge(int reachLevel, int64_t selectedExp);

  Engine::Ptr<EquipmentIcon> _equipmentIcon;
  Engine::Ptr<Engine::Label> _textName, _textNextLevel, _textNextExp, _textCurrentExp;
  // Two bars on one scale: what is owned of the step, and the same with the choice added.
  Engine::Ptr<Engine::Image> _beforeExpGauge, _currentExpGauge;
  Engine::Ptr<StatusComparisonView> _statusView;

  // Null until `SetCurrentEquipment`; read here, not written.
  std::shared_ptr<UserUnitEquipment> _accessory;
};
