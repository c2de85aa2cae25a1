// The costume of an idol with its level; also the slot for one.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"
#include "Scripts/Common/Icon/IconEffectSettingData.h"

class ExclusiveEquipmentIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  // Id 0 is the empty slot. It is grey while its idol is below the rank that opens it.
  void Set(int exEquipmentId, int level, bool isUnitReachUnlockRank, bool showLevel);
  void HideFrameAndPlate() { SetFrameAndPlate(0, 0); }
  void SetOnClickAction(Action onClick) { SetOnClickEvent(std::move(onClick)); }

  int ExEquipmentId = 0;
  IconEffectSettingData ReinforceEffect;

 private:
  Engine::Ptr<Engine::SceneObject> _partIconImage;
  Engine::Ptr<Engine::Label> _levelText;
};
