// The idols of the home screen, large and alive, and the picture behind them.
#pragma once
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"

class UnitListVisualView;

class HomeIdolsView : public Engine::Component {
 public:
  HAS_FIELDS
  using Touch = ConstHomeSetting::HomeSerifType;
  static constexpr float HomeUnitDistanceShortOffset = 3.2f;
  Engine::Event<Touch, int> OnTouchUnit;  // where, and whom

  // Of two settings that load at once the earlier one ends as cancelled.
  Engine::Task<> UpdateHomeSetting(UserHomeSetting setting);
  void SetFilming(bool isOn);  // off while a window needs the processor for itself
  void DisposeUnitTouchEvent() { _imagePuppetEventHandler.DisposeUnitTouchEvent(); }

 protected:
  void OnDestroy() override { DisposeUnitTouchEvent(); }

 private:
  Engine::Task<> ShowHomeBg(std::string address, Engine::Token latest);
  Engine::Task<> CreateHomeUnit(UserHomeSetting setting, Engine::Token latest);
  void StartTouches();

  Engine::Ptr<Engine::Image> _homeBg;
  Engine::Ptr<UnitListVisualView> _unitListVisualView;
  PuppetImageEventHandler _imagePuppetEventHandler;
  Engine::CancelSource _update;
};
