#include "Screens/Battle/Stage/Unit/BattleUnitSDGraphicController.h"

#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;
COMPONENT(BattleUnitSDGraphicController)
COMPONENT(BattleUnitSDBoneTracer)
COMPONENT(SDOutlineController)
COMPONENT(OutlineEffectPlayer)

void BattleUnitSDGraphicController::OnCreate() {
  for (auto& c : object()->GetAll<Component>(true))
    if (auto* target = dynamic_cast<IConstructTarget*>(c.get())) target->Construct();
}
Task<> BattleUnitSDGraphicController::SetUp(SkeletonDataAsset skeletonDataAsset, int danceType,
                                            Ptr<SceneObject> trModelRoot) {
  if (_sdModel) _sdModel->object()->Destroy();
  _sdModel = PreloadedSDTemplateCache::New<SDModel3D>(ModelParent());
  _sdModel->Initialize(skeletonDataAsset, danceType);
  _sdModel->SetUpdateTiming(UpdateTiming::MANUAL);
  co_await Connect(_sdModel);
  if (auto shadow = ShadowControl()) {
    shadow->SetStyle(SDShadowControl::ShadowStyle::BATTLE);
    shadow->SetHorizontalRoot(trModelRoot);
  }
}
void BattleUnitSDGraphicController::OnUpdate() {
  if (UpdateMode == SDGraphicUpdateMode::AUTO && _sdModel)
    _sdModel->ManualUpdate(World::current->unscaledDelta);
}
void BattleUnitSDGraphicController::ManualUpdate(float deltaTime, bool isForce) {
  if (_sdModel && (isForce || UpdateMode == SDGraphicUpdateMode::MANUAL)) _sdModel->ManualUpdate(deltaTime);
}
void BattleUnitSDGraphicController::SetReverse(bool isReverse) {
  GenericSDModelController::SetReverse(isReverse);
  _sdModel->SetFlip(isReverse);
}
void BattleUnitSDGraphicController::SetMaskInteraction(SpriteMaskInteraction maskInteraction) {
  if (_bodyEffectControl) _bodyEffectControl->SetMaskInteraction(maskInteraction);
}
void BattleUnitSDGraphicController::SetOrderInLayer(SDGraphicOrderInLayerMode mode) {
  if (mode == SDGraphicOrderInLayerMode::LIVE) return SetOrderInLayer(1, 0);
  if (mode == SDGraphicOrderInLayerMode::LIVE_EX_SKILL) return SetOrderInLayer(7, 6);
  SetOrderInLayer(0, 0);
}
void BattleUnitSDGraphicController::SetOrderInLayer(int value, int shadowValue) {
  SkeletonAnimation()->sortingOrder = value;
  if (auto shadow = ShadowControl(); shadow && shadow->SpriteRenderer())
    shadow->SpriteRenderer()->sortingOrder = shadowValue == -1 ? value - 1 : shadowValue;
}
void BattleUnitSDGraphicController::PlayPresetControl(PresetControlType preset) {
  using enum PresetControlType;
  auto &up = FacialControl().FacialUpTrackControl, &low = FacialControl().FacialLowTrackControl;
  constexpr int PRIORITY = 100;
  if (preset == PLAYER_DEAD || preset == ENEMY_DEAD) {
    up.Set("tresk_fa_shut_eye_up", 0, PRIORITY, true);
    low.Set("tresk_fa_sad_low_open", 0, PRIORITY, true);
  } else if (preset == PLAYER_REVIVE || preset == ENEMY_REVIVE) {
    up.Reset(0);
    low.Reset(0);
  }
}

void BattleUnitSDBoneTracer::Init(Ptr<FigureRenderer> skeletonAnimation) {
  _skeletonAnimation = skeletonAnimation;
  _hasBone = skeletonAnimation && skeletonAnimation->figure && !_boneName.empty() &&
             skeletonAnimation->figure->model->FindBone(_boneName) >= 0;
}
void BattleUnitSDBoneTracer::OnLateUpdate() {
  if (!_hasBone || !_skeletonAnimation) return;
  const Vector2 bone = _skeletonAnimation->BonePoint(_boneName);
  object()->SetWorldPosition(_skeletonAnimation->object()->ToWorld(
      {bone.x * FigureRenderer::UNIT, bone.y * FigureRenderer::UNIT, 0}));
}

void SDOutlineController::SetActive(bool active) {
  _isActive = active;
  Show();
}
void SDOutlineController::SetWidth(float width) {
  _width = width;
  Show();
}
void SDOutlineController::SetColor(Color color) {
  _color = color;
  Show();
}
void SDOutlineController::Show() {
  if (!_meshRenderer) return;
  constexpr float WIDEST = 5;
  auto& rim = _meshRenderer->look.rim;
  rim = _color;
  rim.a = _isActive ? uint8_t(255 * std::clamp(_width / WIDEST, 0.f, 1.f)) : 0;
}

void OutlineEffectPlayer::Construct() {
  if (_outlineController) _outlineController->SetActive(false);
}
void OutlineEffectPlayer::Play(EffectType target) {
  if (!_outlineController) return;
  if (target != _nowPlayEffectType) {
    _effectTween.Kill();
    if (target == EffectType::NoDamage)
      _effectTween = Animate(this, 1.f, 5.f, 1, [o = _outlineController](float width) { o->SetWidth(width); })
                         .SetEase(Ease::IN_OUT_CIRC)
                         .SetRepeat(-1, Repeat::BACK_AND_FORTH)
                         .SetClock(Clock::UNSCALED);
  }
  _nowPlayEffectType = target;
  _outlineController->SetActive(true);
}
void OutlineEffectPlayer::Stop(EffectType target) {
  if (target != _nowPlayEffectType || target == EffectType::None) return;
  _effectTween.Kill();
  _effectTween = {};
  _nowPlayEffectType = EffectType::None;
  _outlineController->SetActive(false);
}
