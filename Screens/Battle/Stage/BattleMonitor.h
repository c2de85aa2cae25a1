// A large screen on the stage: a picture behind, and over it the cut-in of an ex-skill, filmed by a camera of
// its own.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Screens/Battle/Stage/StageData.h"

struct ExSkillMonitorCutInClip;

class BattleMonitor : public Engine::Component {
 public:
  FIELDS(MonitorScreen, _exRenderer, _cutInRenderCamera, _useLayer, _bgRenderer)
  Engine::Ptr<Engine::SceneObject> MonitorScreen;
  Engine::Ptr<Engine::SceneObject> CutInModel;  // the figure that is shown now, or none
  Engine::Ptr<Engine::Camera> CutInRenderCamera() const { return _cutInRenderCamera; }

  void Init(const BgEffectData::BgMonitor& placement);
  void SetTexture(const Engine::Picture& texture);
  void TurnON() { SetOn(true); }
  void TurnOFF() { SetOn(false); }
  void ExSkillDirection(std::shared_ptr<ExSkillMonitorCutInClip> clip);  // replaces a running one

 protected:
  void OnDestroy() override;

 private:
  static constexpr int WIDTH = 1920, HEIGHT = 1080;
  void SetOn(bool isOn);
  void EndDirection();
  Engine::Task<> Play(std::shared_ptr<ExSkillMonitorCutInClip> clip, Engine::Token cancellation);
  Engine::Ptr<Engine::SpriteRenderer> _exRenderer, _bgRenderer;
  Engine::Ptr<Engine::Camera> _cutInRenderCamera;
  Engine::Picture _cutInRenderTexture;
  int _useLayer = 0;
  Engine::CancelSource _directionCst;
};
