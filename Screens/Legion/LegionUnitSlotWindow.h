// The roster of the tour: all idol slots, of which the player's class opens some. A tap fills or empties one.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionUnitListIcon;
struct UserLegionUnitSlot;

class LegionUnitSlotWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void ExplainLock();  // names the class that opens more

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void OnShowItem(LegionUnitListIcon& icon, int slotId);
  Engine::Task<> OnSetUnitSlot(UserLegionUnitSlot slot);
  Engine::Task<> OnUnsetUnitSlot(int slotId);
  Engine::Task<> UpdateSlot(int slotId, int64_t userUnitId);

  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::SceneObject> _slotContentTemplate;
  Engine::Ptr<Engine::Label> _recoverSpeedText;
};
