#include "Screens/Battle/Stage/Unit/BattleUnitSDGraphicController.h"

#include "Screens/Battle/Stage/StagePictures.h"
#include "Scripts/AssetCatalog/PreloadedTemplateCaches.h"

using namespace Engine;
COMPONENT(BattleUnitSDGraphicController)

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
  } else {
    _sdModel->SkeletonAnimation()->shadow = StagePicture("shadow");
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
  _maskInteraction = maskInteraction;
  if (_bodyEffectControl) _bodyEffectControl->SetMaskInteraction(maskInteraction);
}
void BattleUnitSDGraphicController::ApplyMask(bool isInsideMask) {
  const bool isVisible = _maskInteraction == SpriteMaskInteraction::NONE ||
                         isInsideMask == (_maskInteraction == SpriteMaskInteraction::VISIBLE_INSIDE_MASK);
  for (auto& renderer : object()->GetAll<Renderer>(true)) renderer->SetEnabled(isVisible);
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
