#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

using namespace SDUnitMotionFileNameConst;

COMPONENT(SimpleUiSkeletonView)

const std::string SimpleUiSkeletonView::SD_MOTION_CLEAR = GetMotionName(LiveMotionMode::CLEAR, 3),
                  SimpleUiSkeletonView::SD_MOTION_WAIT = GetMotionName(CommonMotionMode::WAIT, 1),
                  SimpleUiSkeletonView::SD_MOTION_STEP_S = GetMotionName(LiveMotionMode::STEP_STANDARD, 1),
                  SimpleUiSkeletonView::SD_MOTION_EX_A = GetMotionName(LiveMotionMode::EX_APPEAL);

void SimpleUiSkeletonView::Construct(Vector3 offsetPos, float modelScale) {
  _offsetPos = offsetPos;
  _modelScale = modelScale;
}

int SimpleUiSkeletonView::GetDanceType(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* character = unit ? unit->MstCharacter() : nullptr;
  return character ? character->dance_type : 1;
}

Task<> SimpleUiSkeletonView::Show(int unitId, std::string loopMotionName, std::string oneShotMotionName) {
  if (unitId == _unitId) {
    SetEnable(true);
    co_return;
  }
  DestroyCacheSkeletonObj();
  auto token = _latest.Renew(this->token());
  _unitId = unitId;
  SkeletonDataAsset skeleton;
  try {
    skeleton = co_await SDSkeletonLoader::LoadAsync(unitId, token);
  } catch (const std::exception&) {  // who has no figure is not shown
  }
  token.Check();
  if (!skeleton) {
    _unitId = 0;
    co_return;
  }
  _sdController = SceneObject::Create("Figure", object())->Add<GenericSDModelUiController>();
  auto place = _sdController->object()->Add<Element>();
  place->loose = true;
  place->position = {_offsetPos.x, _offsetPos.y - VIEW_HEIGHT};
  co_await SetUp(skeleton, GetDanceType(unitId));
  token.Check();
  _sdModel = _sdController->SDModel();
  _sdModel->SetUpdateTiming(UpdateTiming::MANUAL);
  _sdModel->SkeletonAnimation()->unit = FIGURE_UNIT * _modelScale;
  ChangeFirstAndLoopMotion(loopMotionName, oneShotMotionName);
  OnSetUp();
  SetEnable(true);
}

Task<> SimpleUiSkeletonView::SetUp(SkeletonDataAsset skeleton, int danceType) {
  return _sdController->SetUp<SDModelUi>(skeleton, danceType);
}

void SimpleUiSkeletonView::DestroyCacheSkeletonObj() {
  _latest.Cancel();
  _unitId = 0;
  if (_sdController) _sdController->object()->Destroy();
  _sdController = nullptr;
  _sdModel = nullptr;
}

void SimpleUiSkeletonView::OnUpdate() {
  if (_sdModel) _sdModel->ManualUpdate(World::current->delta);
}

void SimpleUiSkeletonView::ChangeFirstAndLoopMotion(const std::string& loop, const std::string& oneShot) {
  if (!_sdModel || !_sdModel->AnimationControl) return;
  if (!oneShot.empty()) _sdModel->AnimationControl->PlayOneTimeAnimation(oneShot);
  _sdModel->AnimationControl->PlayLoopAnimation(loop);
}

void SimpleUiSkeletonView::SetEnable(bool isEnabled) {
  if (_sdController) _sdController->object()->SetActive(isEnabled);
}

void SimpleUiSkeletonView::SetShadowActive(bool isActive) {
  if (_sdModel && _sdModel->ShadowControl) _sdModel->ShadowControl->object()->SetActive(isActive);
}

void SimpleUiSkeletonView::SetColor(Color color) {
  if (_sdModel) _sdModel->SetModelColor(color);
}

void SimpleUiSkeletonView::SetFlip(bool flip) {
  if (!_sdModel) return;
  _sdController->SetReverse(flip);
  _sdModel->SetFlip(flip);
}

void SimpleUiSkeletonView::SetFacialUp(const std::string& name, float mix, int priority, bool force) {
  if (_sdModel && _sdModel->FacialControl)
    _sdModel->FacialControl->FacialUpTrackControl.Set(name, mix, priority, force);
}

void SimpleUiSkeletonView::SetFacialLow(const std::string& name, float mix, int priority, bool force) {
  if (_sdModel && _sdModel->FacialControl)
    _sdModel->FacialControl->FacialLowTrackControl.Set(name, mix, priority, force);
}

SDAnimationControl::PlayMode SimpleUiSkeletonView::GetCurrentPlayMode() const {
  return _sdModel && _sdModel->AnimationControl ? _sdModel->AnimationControl->CurrentPlayMode()
                                                : SDAnimationControl::PlayMode::NONE;
}
