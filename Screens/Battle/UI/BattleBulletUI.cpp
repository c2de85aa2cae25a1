/*
 * Moves a picture from one unit's panel to another's in a given time. Fire checks that there is
 * something to show, creates the bullet and hands it to Init, which takes the markers to fly
 * between. Each update then turns the time into a progress and the progress into a place. On
 * arrival the callback runs, and the object stays for its trail delay before it is destroyed.
 */
#include "Screens/Battle/UI/BattleBulletUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

using namespace Engine;

COMPONENT(BattleBulletUI)
FIELDS_IN(BattleBulletUI, Component, UpdateMode, _startMarker, _goalMarker, _progressType, _trailDelay,
          _chargeTime, _progressCurve, _uturnCurve, _imgBullet)

static Ptr<Element> MarkerOf(const BattleUnitUI& unit, BattleBulletUI::MarkerType type) {
  using enum BattleBulletUI::MarkerType;
  return type == FORWARD_MARKER      ? unit.ForwardMarker
         : type == EX_FORWARD_MARKER ? unit.ExForwardMarker
                                     : unit.DamageMarker;
}

Ptr<BattleBulletUI> BattleBulletUI::Fire(const BattleUIManager& ui, const std::string& templatePath,
                                         const BattleUnit& startUnit, const BattleUnit& goalUnit,
                                         float duration, Action<> onGoal) {
  // In each of these cases no bullet is made and `onGoal` is not called. Written as `!(duration >
  // 0)`, the test turns away NaN as well as zero and less.
  auto start = ui.Find(startUnit), goal = ui.Find(goalUnit);
  if (templatePath.empty() || !start || !goal || !(duration > 0) || ui.Battle()->IsBackgroundOrSkip())
    return {};
  auto bullet = Templates::Create<BattleBulletUI>("BattleBulletUI", ui.RtfBulletPool);
  bullet->Init(*start, *goal, duration, ui.DeckUICenter().y, std::move(onGoal));
  bullet->_imgBullet->address = templatePath;
  return bullet;
}

void BattleBulletUI::Init(BattleUnitUI& startUnit, const BattleUnitUI& goalUnit, float duration,
                          float centerY, Action<> onGoal) {
  _start = MarkerOf(startUnit, _startMarker);
  _goal = MarkerOf(goalUnit, _goalMarker);
  _duration = duration;
  _upTime = 0;
  _centerY = centerY;
  _onGoal = std::move(onGoal);
  // Two units of the same side: the flight bends.
  _isUturn = startUnit.IsPlayer() == goalUnit.IsPlayer();
  Get<Element>()->SetWorldPosition(_start->worldPosition());
  startUnit.AddBullet(this);
}

// The charge time is part of the duration, and the bullet waits at its start meanwhile. With a
// charge of 0.2 and a duration of 0.6, a time of 0.4 gives 0.2 / 0.4 = 0.5. A duration no longer
// than the charge gives 0, which also keeps the division from a zero.
float BattleBulletUI::Progress() const {
  using enum BulletProgressType;
  const float charge = _progressType == CHARGE || _progressType == CHARGE_CURVE ? _chargeTime : 0;
  if (_upTime < charge || _duration <= charge) return 0;
  const float part = std::min((_upTime - charge) / (_duration - charge), 1.f);
  return _progressType == CURVE || _progressType == CHARGE_CURVE ? Eased(_progressCurve, part) : part;
}
// A bow aims at the goal's mirror image beyond the middle line and bends back.
Vector2 BattleBulletUI::PlaceAt(float progress) const {
  Vector2 aim = _goal->worldPosition();
  // With the middle at 100 and the goal at 300 the aim starts at 2 * 100 - 300 = -100 and moves to
  // 300 as the curve goes from 0 to 1.
  if (_isUturn)
    aim.y = Between(2 * _centerY - aim.y, aim.y, std::clamp(Eased(_uturnCurve, progress), 0.f, 1.f));
  return Between(_start->worldPosition(), aim, std::clamp(progress, 0.f, 1.f));
}

void BattleBulletUI::OnUpdate() {
  if (!_start || !_goal) return;
  const float dt =
      UpdateMode == BulletUpdateMode::UNSCALED ? World::current->unscaledDelta : World::current->delta;
  // Already arrived: only the trail is waited for, so the callback below runs once.
  if (_upTime >= _duration) {
    if ((_trailDelay -= dt) <= 0) Clean();
    return;
  }
  _upTime += dt;
  Get<Element>()->SetWorldPosition(PlaceAt(Progress()));
  if (_upTime < _duration) return;
  _onGoal();
  if (_trailDelay <= 0) Clean();
}
