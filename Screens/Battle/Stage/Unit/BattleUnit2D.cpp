#include "Screens/Battle/Stage/Unit/BattleUnit2D.h"

#include "Screens/Battle/Stage/BattleAssetLoaders.h"
#include "Screens/Battle/Stage/Unit/BattleUnitSDBoneTracer.h"

using namespace Engine;
using UnitConst::TeamType;
COMPONENT(BattleUnit2D)

// What flies off an idol who is out of breath; the animator of her model moves it.
static void MakeSweat(Ptr<SceneObject> bodyEffect) {
  auto sweat = SceneObject::Create("Sweat", bodyEffect);
  const Picture picture = LoadPicture("Adv/Emotion/adv_emotion_sweat.png");
  for (float side : {-1.f, 1.f}) {
    auto drop = SceneObject::Create(side < 0 ? "DropLeft" : "DropRight", sweat);
    drop->position = {side * .7f, 3.2f, 0};
    auto sprite = drop->Add<SpriteRenderer>();
    sprite->sprite = picture;
    sprite->pixelsPerUnit = 1.6f * float(picture.width());
    sprite->upright = true;
    sprite->sortingOrder = 1;
  }
}

Ptr<BattleUnit2D> BattleUnit2D::Make(const BattleUnit& unit, Ptr<SceneObject> teamArea) {
  auto root = SceneObject::Create("Unit" + std::to_string(unit.Status.SlotId), teamArea);
  auto figure = root->Add<BattleUnit2D>();
  figure->Unit = &unit;
  figure->Position = unit.Position;
  figure->ModelRoot = SceneObject::Create("ModelRoot", root);
  figure->ModelRootAnimator = figure->ModelRoot->Add<Animator>();
  auto body = SceneObject::Create("ModelBody", figure->ModelRoot);
  figure->Unit2DGraphic = body->Add<BattleUnitSDGraphicController>();
  figure->BodyEffect = SceneObject::Create("BodyEffect", body);
  figure->BodyEffect->position.z = -.2f;  // before her
  MakeSweat(figure->BodyEffect);
  figure->MoveToLayout(0, 0);
  return figure;
}
Task<> BattleUnit2D::LoadForForeground(Ptr<BattleAssetAdapter> asset, bool isArena) {
  const auto& status = Unit->Status;
  const bool isEnemy = status.Team == TeamType::ENEMY;
  auto skeleton = co_await asset->SkeletonLoader.GetAssetAsync(status.SdUnitId).With(token());
  if (!skeleton) co_return;
  const int danceType = SDUnitMotionFileNameConst::GetDanceType(status.UnitId);
  co_await Unit2DGraphic->SetUp(skeleton, danceType, ModelRoot).With(token());
  if (isEnemy) Unit2DGraphic->SetReverse(true);
  Unit2DGraphic->SetOrderInLayer(BattleUnitSDGraphicController::SDGraphicOrderInLayerMode::LIVE);
  if (isArena)
    Unit2DGraphic->SetMaskInteraction(isEnemy ? SpriteMaskInteraction::VISIBLE_OUTSIDE_MASK
                                              : SpriteMaskInteraction::VISIBLE_INSIDE_MASK);
  PlayIdle();
  Unit2DGraphic->PlayPresetControl(BattleUnitSDGraphicController::PresetControlType::PLAYER_INIT);
  ShowAliveState();
  for (auto& tracer : ModelRoot->GetAll<BattleUnitSDBoneTracer>(true))
    tracer->Init(Unit2DGraphic->SkeletonAnimation());
}
void BattleUnit2D::PlayIdle() {
  auto& control = Unit2DGraphic->AnimationControl();
  control.UseSyncElapsedTime = false;
  control.PlayLoopAnimation(control.GetMotionName(SDUnitMotionFileNameConst::LiveMotionMode::IDLE));
}
void BattleUnit2D::ShowAliveState() {
  using enum BattleUnitSDGraphicController::PresetControlType;
  if (!Unit2DGraphic->SDModel()) return;
  const bool isDead = Unit->Status.IsDead();
  const bool isEnemy = Unit->Status.Team == TeamType::ENEMY;
  Unit2DGraphic->PlayPresetControl(isDead    ? isEnemy ? ENEMY_DEAD : PLAYER_DEAD
                                   : isEnemy ? ENEMY_REVIVE
                                             : PLAYER_REVIVE);
  ModelRootAnimator->Play(isDead ? "ASEASE" : "NONE");
}

Vector3 BattleUnit2D::LayoutToPosition(BattleUnitCell cell) const {
  const auto& f = FormationStatus;
  return {f.SideOffset + f.SideSpace * float(cell.x) + f.SideShift * float(cell.y), 0,
          f.ForwardOffset + f.ForwardSpace * float(cell.y)};
}
void BattleUnit2D::StartMove(Vector3 to, float duration) {
  _duration = _timeLeft = duration;
  _startPosition = object()->position;
  _targetPosition = to;
}
void BattleUnit2D::MoveToFirst() {
  Position.SetFirstLayout();
  StartMove(LayoutToPosition(Position.Layout), 1);
}
void BattleUnit2D::MoveToLayout(float duration, float delay) {
  if (duration > 0) {
    _delayDuration = duration;
    _delay = delay;
    return;
  }
  object()->position = LayoutToPosition(Position.Layout);
  _duration = _timeLeft = 0;
  _delay = -1;
}
void BattleUnit2D::OnUpdate() {
  const float dt = World::current->unscaledDelta;
  if (IsHeld) return;
  if (_delay >= 0 && (_delay -= dt) <= 0) {
    StartMove(LayoutToPosition(Position.Layout), _delayDuration);
    _delay = -1;
  }
  if (_timeLeft > 0) {
    _timeLeft = std::max(0.f, _timeLeft - dt);
    object()->position = Lerp(_targetPosition, _startPosition, _timeLeft / _duration);
  }
}
