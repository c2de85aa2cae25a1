// Base of the pages on which the player names an idol before drawing. Until then, everything leads to the
// list of idols.
#pragma once
#include "Screens/Gacha/Page/GachaPageBase.h"
#include "Scripts/Common/Network/NetManager.h"

class GachaUnitInfoView;
class UnitListIcon;

class GachaPageWithTarget : public GachaPageBase {
 public:
  HAS_FIELDS
  void UpdateUI() override;

 protected:
  virtual std::vector<int> Candidates() const = 0;
  virtual int StoredUnitId() const = 0;  // as the server has it
  virtual void SetUnitSelect() = 0;      // opens the list
  int TargetUnitId() const;              // 0 also when she is not offered any more

  void OnClickDrawGacha(MstGacha gacha) override;
  void OnClickProbability() override;
  Engine::Task<> SetSelectUnit(NetManager::Parameters parameters);

 private:
  void ShowSlot(int unitId);

  Engine::Ptr<Engine::SceneObject> _rootSlotIcon;
  Engine::Ptr<UnitListIcon> _unitSelectListIcon;
  std::vector<Engine::Ptr<Engine::Button>> _buttonsUnitSelect;
  Engine::Ptr<GachaUnitInfoView> _unitInfoView;
  std::vector<Engine::Ptr<Engine::SceneObject>> _setUnitOnObjects, _setUnitOffObjects;
};
