/*
 * Places a monitor on the stage, runs its film and plays cut-ins over it. Two ways lead to the
 * screen: film frames or a set picture go to _bgRenderer, while the cut-in camera draws into
 * _cutInRenderTexture, which ShowCutIn puts on _exRenderer. ExSkillDirection ends the running
 * cut-in and starts Play as a task of its own; EndDirection cancels that task through
 * _directionCst. Init has to come before the first cut-in, because it gives the camera its layer
 * and texture.
 */
#include "Screens/Battle/Stage/BattleMonitor.h"

#include "Engine/Device/Files.h"
#include "Engine/Video/VideoPlayer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"

using namespace Engine;
COMPONENT(BattleMonitor)
FIELDS_IN(BattleMonitor, Component, MonitorScreen, _exRenderer, _bgRenderer, _cutInRenderCamera,
          _cutInRenderTexture, _dummyTex, _puppetCanvas, _monitorVideoPlayer, _videoPath, _useLayer)

static void ShowOn(Ptr<SpriteRenderer> layer, const Picture& picture) {
  if (!layer) return;
  layer->sprite = picture;
  // With no picture the layer is just emptied, and the division below is never reached.
  if (!picture) return;
  const float unit = layer->pixelsPerUnit;
  // A sprite measures pixels / pixelsPerUnit, so the inverse makes it one unit. At 100 pixels per
  // unit, 1920 x 1080 is 19.2 x 10.8 units, and the scales 0.052 and 0.093 bring both sides to 1.
  layer->object()->scale = {unit / float(picture.width()), unit / float(picture.height()), 1};
}

void BattleMonitor::Init(const BgEffectData::BgMonitor& placement) {
  if (MonitorScreen) {
    MonitorScreen->position = placement.Position;
    MonitorScreen->rotation = FromEuler(placement.EulerAngles);
    MonitorScreen->scale = placement.Scale;
  }
  if (_monitorVideoPlayer && !_videoPath.empty()) {
    _monitorVideoPlayer->url = ProgramFolder() + _videoPath;
    _monitorVideoPlayer->loop = true;
    _monitorVideoPlayer->Play();
  }
  if (_cutInRenderCamera) InitCamera();
  ShowCutIn(false);
}
void BattleMonitor::InitCamera() {
  auto camera = _cutInRenderCamera->object();
  // Freed from its parent, the camera no longer takes on its scale. A second Init finds no parent
  // and skips this.
  if (camera->parent()) {
    camera->SetParent({});
    camera->scale = {1, 1, 1};
    _cutInRenderCamera->orthographic = true;
  }
  // The layer's number becomes a bit: layer 5 gives 32. Layer 0 gives an empty mask, not bit 0.
  _cutInRenderCamera->cullingMask = _useLayer ? 1u << _useLayer : 0;
  Camera::ownLayers |= _cutInRenderCamera->cullingMask;
  if (!_cutInRenderTexture) _cutInRenderTexture = Picture(WIDTH, HEIGHT);
  _cutInRenderCamera->targetTexture = _cutInRenderTexture;
  _cutInRenderCamera->background = {0, 0, 0, 0};
}
void BattleMonitor::SetTexture(const Picture& texture) {
  // Without the stop, OnUpdate would put the next film frame over the picture.
  if (_monitorVideoPlayer) _monitorVideoPlayer->Stop();
  ShowOn(_bgRenderer, texture);
}
void BattleMonitor::OnUpdate() {
  if (_monitorVideoPlayer && _monitorVideoPlayer->IsPlaying())
    ShowOn(_bgRenderer, _monitorVideoPlayer->picture());
}
// Switches only the back layer; a running cut-in stays visible.
void BattleMonitor::SetOn(bool isOn) {
  if (_bgRenderer) _bgRenderer->SetEnabled(isOn);
}

void BattleMonitor::ShowCutIn(bool isOn) {
  ShowOn(_exRenderer, isOn ? _cutInRenderTexture : _dummyTex);
  if (_puppetCanvas) _puppetCanvas->SetActive(isOn);
  if (_cutInRenderCamera) _cutInRenderCamera->SetEnabled(isOn);
}
// Can be called with no cut-in running. Play calls it at its own end too, where the cancelling
// finds no wait left to break off.
void BattleMonitor::EndDirection() {
  ShowCutIn(false);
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
  // The clip must not be null. Without a model or a camera nothing is shown, but the previous
  // cut-in has already been ended.
  if (clip->PuppetModel.empty() || !_cutInRenderCamera) co_return;
  auto puppet =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(clip->PuppetModel, cancellation);
  // Kept in the member at once, so EndDirection can destroy the figure even if the cut-in is
  // cancelled while the timeline still loads.
  CutInModel = puppet->Clone(_cutInRenderCamera->object());
  CutInModel->position = {0, 0, 1};
  CutInModel->SetLayer(_useLayer);
  // Plays a clone, so the clip's own timeline isn't the one that is run.
  auto timeline = clip->UseTimeline.Clone();
  timeline->Init({object()}, _cutInRenderCamera);
  bool isStarted = false;
  Finally end([&] {  // a cut-in that is broken off leaves nothing behind either
    if (isStarted) timeline->End(true);
  });
  co_await EventTimeline::LoadAssets(timeline, cancellation);
  _cutInRenderCamera->object()->scale = {-1, 1, 1};
  ShowCutIn(true);
  timeline->Start();
  isStarted = true;
  // Length is included: with length 1 and frames of 0.25, Execute runs five times, at elapsed 0 to
  // 1.
  for (double elapsed = 0; elapsed <= timeline->Length();) {
    co_await NextFrame(cancellation);
    timeline->Execute(World::current->delta);
    elapsed += World::current->delta;
  }
  EndDirection();
}
void BattleMonitor::OnDestroy() {
  EndDirection();
  // The camera was taken from its parent in InitCamera, so it wouldn't go with the monitor by
  // itself.
  if (_cutInRenderCamera) _cutInRenderCamera->object()->Destroy();
}
