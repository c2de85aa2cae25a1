#include "Screens/Battle/Stage/Unit/BattleUnitSDBoneTracer.h"

using namespace Engine;
COMPONENT(BattleUnitSDBoneTracer)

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
