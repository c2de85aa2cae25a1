// All idol slots of the tour. An open one leads to the window in which they are filled.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList;
class LegionUnitListIcon;

class LegionMainMenuUnitSlotView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void UpdateView();

 private:
  void ShowSlot(LegionUnitListIcon& icon, int slotId);

  Engine::Ptr<Engine::Label> _textStaminaRecoverySpeed;
  Engine::Ptr<CachedVerticalList> _cachedVerticalList;
  Engine::Ptr<Engine::SceneObject> _cellTemplate;
};
