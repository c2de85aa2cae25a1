// What she can do, in numbers that roll to their new values.
#pragma once
#include "Engine/Engine.h"

class RichTextCountUpAnim;
struct Status;

class UnitStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const Status& status, bool isCountUp);
  void ShowLevel(int level);
  static Engine::Ptr<UnitStatusView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<RichTextCountUpAnim> _hpView, _atkView, _defView, _totalPowerView;
  Engine::Ptr<Engine::Label> _levelView;
  Engine::Tween _swell;
};
