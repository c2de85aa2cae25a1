// Something that flies from one unit's panel to another's. Between allies it flies a bow towards the middle.
#pragma once
#include "Engine/Engine.h"

class BattleUIManager;
class BattleUnit;
class BattleUnitUI;

class BattleBulletUI : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(BulletUpdateMode, TIME_SCALE, UNSCALED)
  ENUM_IN_CLASS(BulletProgressType, LINEAR, CHARGE, CURVE, CHARGE_CURVE)
  ENUM_IN_CLASS(MarkerType, DAMAGE_MARKER, FORWARD_MARKER, EX_FORWARD_MARKER)

  // `templatePath` is the address of its picture. None when there is nothing to see.
  static Engine::Ptr<BattleBulletUI> Fire(const BattleUIManager& ui, const std::string& templatePath,
                                          const BattleUnit& startUnit, const BattleUnit& goalUnit,
                                          float duration, Engine::Action<> onGoal = {});
  void Init(BattleUnitUI& startUnit, const BattleUnitUI& goalUnit, float duration, float centerY,
            Engine::Action<> onGoal);
  void Clean() { object()->Destroy(); }  // it never arrives
  BulletUpdateMode UpdateMode{};

 protected:
  void OnUpdate() override;

 private:
  float Progress() const;
  Engine::Vector2 PlaceAt(float progress) const;

  MarkerType _startMarker{}, _goalMarker{};
  BulletProgressType _progressType{};
  float _trailDelay = 0, _chargeTime = 1;
  Engine::Ease _progressCurve = Engine::Ease::LINEAR, _uturnCurve = Engine::Ease::LINEAR;
  Engine::Ptr<Engine::Image> _imgBullet;

  Engine::Ptr<Engine::Element> _start, _goal;
  Engine::Action<> _onGoal;
  float _duration = .5f, _upTime = 0, _centerY = 0;
  bool _isUturn = false;
};
