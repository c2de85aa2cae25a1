// One card of the result: the unit that earned an activity's tag, in the colours of its side.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class BattleResultUnitActivityItemUI : public Engine::Component {
 public:
  HAS_FIELDS
  // Ends when the illustration is there. A card that the template has no look for hides itself.
  // One who already stands on another card takes the pose of the activity.
  Engine::Task<> Init(UnitConst::ActivityTagType activityTag, UnitConst::TeamType team, int unitId,
                      bool isAgain = false);
  void Show(bool hasEffect);
  bool IsEmpty() const { return _activityType == UnitConst::ActivityTagType::NONE; }

 private:
  Engine::Task<> LoadUnitIllustAsync(Engine::Ptr<Engine::Image> img, int unitId, bool isAgain);

  Engine::Ptr<Engine::Image> _imgIllust;
  Engine::Ptr<Engine::Animator> _aniamtor;
  // The looks of the tags and of the sides are objects that are named after them.
  std::vector<Engine::Ptr<Engine::SceneObject>> _tagSettingsList, _teamSettingsList;
  UnitConst::ActivityTagType _activityType{};
};
