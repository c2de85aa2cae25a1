// What a class allows, and the rewards for reaching it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct MstLegionClass;

class LegionNextClassWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstLegionClass& mstClass);
  static std::vector<GiftData> RewardsForReaching(int classId);  // a serious entry earns more

 private:
  Engine::Ptr<Engine::Image> _imgClassIcon;
  Engine::Ptr<Engine::Label> _txtClassName, _txtOccupancyNum, _txtWeaponLevel, _txtSlotNum,
      _txtUnlockWeaponLink;
  Engine::Ptr<Engine::SceneObject> _giftListRoot;
};
