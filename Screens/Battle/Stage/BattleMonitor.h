// A large screen on the stage: a picture or its own film behind, and over it the cut-in of an ex-skill,
// filmed by a camera of its own.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Screens/Battle/Stage/StageData.h"

namespace Engine {
class VideoPlayer;
}
struct ExSkillMonitorCutInClip;

class BattleMonitor : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> MonitorScreen;
  Engine::Ptr<Engine::SceneObject> CutInModel;  // the figure that is shown now, or none
  Engine::Ptr<Engine::Camera> CutInRenderCamera() const { return _cutInRenderCamera; }

  void Init(const BgEffectData::BgMonitor& placement);
  void SetTexture(const Engine::Picture& texture);  // in place of the film
  void TurnON() { SetOn(true); }
  void TurnOFF() { SetOn(false); }
  void ExSkillDirection(std::shared_ptr<ExSkillMonitorCutInClip> clip);  // replaces a running one

  // What its template consists of. Both layers are stretched to one unit square.
  Engine::Ptr<Engine::SpriteRenderer> _exRenderer, _bgRenderer;
  Engine::Ptr<Engine::Camera> _cutInRenderCamera;
  Engine::Picture _cutInRenderTexture, _dummyTex;  // the front layer with and without a cut-in
  Engine::Ptr<Engine::SceneObject> _puppetCanvas;  // shown during a cut-in
  Engine::Ptr<Engine::VideoPlayer> _monitorVideoPlayer;
  std::string _videoPath;  // below the program's folder
  int _useLayer = 0;

 protected:
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  static constexpr int WIDTH = 3840, HEIGHT = 2160;  // where the template brings no texture
  void InitCamera();
  void SetOn(bool isOn);
  void ShowCutIn(bool isOn);
  void EndDirection();
  Engine::Task<> Play(std::shared_ptr<ExSkillMonitorCutInClip> clip, Engine::Token cancellation);
  Engine::CancelSource _directionCst;
};
