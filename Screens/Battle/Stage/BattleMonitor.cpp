#include "Screens/Battle/Stage/BattleMonitor.h"

#include "Engine/Motion/Animator.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"

using namespace Engine;
COMPONENT(BattleMonitor)

void BattleMonitor::Init(const BgEffectData::BgMonitor& placement) {
  if (MonitorScreen) {
    MonitorScreen->position = placement.Position;
    MonitorScreen->rotation = FromEuler(placement.EulerAngles);
    MonitorScreen->scale = placement.Scale;
  }
  if (_exRenderer) _exRenderer->SetEnabled(false);
  if (!_cutInRenderCamera) return;
  auto camera = _cutInRenderCamera->object();
  if (camera->parent()) {
    camera->SetParent({});
    camera->scale = {1, 1, 1};
    _cutInRenderCamera->orthographic = true;
  }
  _cutInRenderCamera->SetEnabled(false);
  _cutInRenderCamera->cullingMask = _useLayer ? 1u << _useLayer : 0;
  Camera::ownLayers |= _cutInRenderCamera->cullingMask;
  if (!_cutInRenderTexture) _cutInRenderTexture = Picture(WIDTH, HEIGHT);
  _cutInRenderCamera->targetTexture = _cutInRenderTexture;
  _cutInRenderCamera->background = {0, 0, 0, 0};
}
void BattleMonitor::SetTexture(const Picture& texture) {
  if (_bgRenderer) _bgRenderer->sprite = texture;
}
void BattleMonitor::SetOn(bool isOn) {
  if (_bgRenderer) _bgRenderer->SetEnabled(isOn);
}

void BattleMonitor::EndDirection() {
  if (CutInModel) CutInModel->Destroy();
  CutInModel = {};
  _directionCst.Cancel();
}
void BattleMonitor::ExSkillDirection(std::shared_ptr<ExSkillMonitorCutInClip> clip) {
  EndDirection();
  _directionCst = CancelSource(token());
  Play(std::move(clip), _directionCst.token()).Forget();
}
Task<> BattleMonitor::Play(std::shared_ptr<ExSkillMonitorCutInClip> clip, Token cancellation) {
  if (clip->PuppetModel.empty() || !_cutInRenderCamera) co_return;
  auto puppet =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(clip->PuppetModel, cancellation);
  CutInModel = puppet->Clone(_cutInRenderCamera->object());
  CutInModel->position = {0, 0, 1};
  CutInModel->SetLayer(_useLayer);
  auto timeline = clip->UseTimeline.Clone();
  timeline->Init({object()}, _cutInRenderCamera);
  bool isStarted = false;
  Finally end([&] {  // a cut-in that is broken off leaves nothing behind either
    if (isStarted) timeline->End(true);
  });
  co_await EventTimeline::LoadAssets(timeline, cancellation);
  _cutInRenderCamera->SetEnabled(true);
  _cutInRenderCamera->object()->scale = {-1, 1, 1};
  if (_exRenderer) {
    _exRenderer->sprite = _cutInRenderTexture;
    _exRenderer->SetEnabled(true);
  }
  timeline->Start();
  isStarted = true;
  for (double elapsed = 0; elapsed <= timeline->Length();) {
    co_await NextFrame(cancellation);
    timeline->Execute(World::current->delta);
    elapsed += World::current->delta;
  }
  if (_exRenderer) _exRenderer->SetEnabled(false);
  _cutInRenderCamera->SetEnabled(false);
  if (CutInModel) CutInModel->Destroy();
  CutInModel = {};
}
void BattleMonitor::OnDestroy() {
  EndDirection();
  if (_cutInRenderCamera) _cutInRenderCamera->object()->Destroy();
}

static const TrackCommander::Kind<MonitorCutInTrack> kTrack("Vantor.MonitorCutInTrack");
void MonitorCutInTrack::Start(EventTimeline& timeline) {
  auto actor = timeline.MainActor();
  auto monitor = actor ? actor->Get<BattleMonitor>() : Ptr<BattleMonitor>();
  if (!monitor) return;
  _model = monitor->CutInModel;
  _renderCamera = monitor->CutInRenderCamera();
}
const TrackCommander::Operations& MonitorCutInTrack::GetOperations() const {
  using T = MonitorCutInTrack;
  static const Operations all{
      Command("SetCutInOffset", &T::SetCutInOffset,
              {{"overridePosition"},
               {"localPosition"},
               {"overrideRotation"},
               {"localRotation"},
               {"overrideScale"},
               {"scale"}}),
      Command("SetCameraOrthographicSize", &T::SetCameraOrthographicSize, {{"orthographicSize"}}),
      Command("SetAnimationTime", &T::SetAnimationTime, {{"seconds"}})};
  return all;
}
void MonitorCutInTrack::SetCutInOffset(bool overridePosition, Vector3Param localPosition,
                                       bool overrideRotation, Vector3Param localRotation, bool overrideScale,
                                       Vector3Param localScale) {
  if (!_model) return;
  if (overridePosition) _model->position = localPosition;
  if (overrideRotation) _model->rotation = FromEuler(localRotation);
  if (overrideScale) _model->scale = localScale;
}
void MonitorCutInTrack::SetCameraOrthographicSize(float orthographicSize) {
  if (_renderCamera) _renderCamera->orthographicSize = orthographicSize;
}
void MonitorCutInTrack::SetAnimationTime(float seconds) {
  auto animator = _model ? _model->GetInChildren<Animator>() : Ptr<Animator>();
  auto clips = animator ? animator->Clips() : std::vector<const AnimationClip*>();
  if (!clips.empty() && clips[0]->length > 0) animator->Play(clips[0]->name, 0, seconds / clips[0]->length);
}
