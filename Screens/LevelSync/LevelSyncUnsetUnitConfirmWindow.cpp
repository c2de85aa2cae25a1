#include "Screens/LevelSync/LevelSyncUnsetUnitConfirmWindow.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/LevelSync/LevelSyncCanvasManager.h"
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(LevelSyncUnsetUnitConfirmWindow)
FIELDS_IN(LevelSyncUnsetUnitConfirmWindow, VantorWindow, _iconBefore, _iconAfter, _checkTakeOffEquipment,
          _btnExecute, _btnCancel, _isDefaultOn)

void LevelSyncUnsetUnitConfirmWindow::Init(Ptr<LevelSyncCanvasManager> manager, int slotId) {
  _checkTakeOffEquipment->Initialize(_isDefaultOn);
  if (auto unit = LevelSyncRules::UnitIn(slotId)) {
    _iconBefore->Set(unit);
    _iconAfter->Set(unit);
    _iconAfter->ShowLevelText(unit->level);
    _iconAfter->ApplyUnitLevelTextColor(false);
  }
  _btnExecute->OnlyOnClick(this, [this, manager, slotId] { return UnsetUnitFromSlotAsync(manager, slotId); });
}
Task<> LevelSyncUnsetUnitConfirmWindow::UnsetUnitFromSlotAsync(Ptr<LevelSyncCanvasManager> manager,
                                                               int slotId) {
  if (!manager) co_return;
  co_await manager->ChangeSlots(LevelSyncAPI::UnsetUnitFromSlot(slotId, _checkTakeOffEquipment->IsOn()))
      .With(token());
  Close();
}
