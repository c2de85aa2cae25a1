#include "Screens/Battle/Stage/BattleMonitor.h"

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
