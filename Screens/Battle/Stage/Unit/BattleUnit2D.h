// What the stage shows of a combatant: her figure and her place in the formation. It reads the battle's unit
// and never changes it.
#pragma once
#include "Screens/Battle/Stage/Unit/BattleUnitSDGraphicController.h"
#include "Screens/Battle/Unit/BattleUnit.h"

class BattleAssetAdapter;

class BattleUnit2D : public Engine::Component {
 public:
  FIELDS(ModelRoot, ModelRootAnimator, Unit2DGraphic, BodyEffect)
  Engine::Ptr<Engine::SceneObject> ModelRoot, BodyEffect;
  Engine::Ptr<Engine::Animator> ModelRootAnimator;
  Engine::Ptr<BattleUnitSDGraphicController> Unit2DGraphic;
  const BattleUnit* Unit = nullptr;

  // The template's copy stands below the team's area.
  static Engine::Ptr<BattleUnit2D> Make(const BattleUnit& unit, Engine::Ptr<Engine::SceneObject> teamArea);
  Engine::Task<> LoadForForeground(Engine::Ptr<BattleAssetAdapter> asset, bool isArena);
  void PlayIdle();
  void ShowAliveState();

  BattleUnitFormationStatus FormationStatus;
  BattleUnitPosition Position;  // a copy: what happens on the stage is no business of the battle's
  Engine::Vector3 LayoutToPosition(BattleUnitCell cell) const;
  void SetForward(int value) { Position.SetForward(value); }
  void SetSide(int value) { Position.SetSide(value); }
  void MoveToFirst();
  void MoveToLayout(float duration, float delay);  // in real time
  bool IsMoving() const { return _timeLeft > 0; }
  bool IsHeld = false;  // stands still for good

 protected:
  void OnUpdate() override;

 private:
  void StartMove(Engine::Vector3 to, float duration);
  float _delay = -1, _delayDuration = 0, _duration = 0, _timeLeft = 0;
  Engine::Vector3 _startPosition, _targetPosition;
};
