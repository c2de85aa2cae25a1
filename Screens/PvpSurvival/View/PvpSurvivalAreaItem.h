// One area of a page: vacant with its rate, or held, with the holder's idol and the time that is left.
#pragma once
#include "Screens/PvpSurvival/AreaInfo.h"

class BasePvpSurvivalAnimation;
class PanelValueView;

class PvpSurvivalAreaItem : public Engine::Component {
 public:
  HAS_FIELDS
  // The player's own area stays held until it is completed.
  void Set(const AreaInfo& area, int64_t holderPower, bool isLimitedBoost, Engine::Action<> onClick);
  void Clear();

 private:
  void SetOccupyArea(const AreaInfo& area, int64_t holderPower);
  Engine::Task<> UpdateTime(AreaInfo area, Engine::Token shown);

  Engine::Ptr<Engine::SceneObject> _rootEmpty, _rootOccupied, _rootGuard, _rootOwn;
  Engine::Ptr<Engine::Label> _txtCoinAmount, _txtRemainTime, _txtUserName;
  Engine::Ptr<PanelValueView> _totalPowerView;
  Engine::Ptr<Engine::Image> _imgUserNameBg;
  Engine::Ptr<BasePvpSurvivalAnimation> _unitAnimation;
  Engine::Ptr<Engine::Button> _buttonTouch;
  Engine::CancelSource _timer;
};
