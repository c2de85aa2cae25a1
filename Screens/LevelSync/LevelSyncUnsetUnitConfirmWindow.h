// Asks before an idol leaves her slot of the level sync, and shows the level that she returns to.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;
class LevelSyncCanvasManager;
class UnitListIcon;

class LevelSyncUnsetUnitConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<LevelSyncCanvasManager> manager, int slotId);

 private:
  Engine::Task<> UnsetUnitFromSlotAsync(Engine::Ptr<LevelSyncCanvasManager> manager, int slotId);

  Engine::Ptr<UnitListIcon> _iconBefore, _iconAfter;
  Engine::Ptr<CheckBoxButton> _checkTakeOffEquipment;
  Engine::Ptr<Engine::Button> _btnExecute, _btnCancel;
  bool _isDefaultOn = false;
};
