// The short scene over the whole screen when an idol fires her ex-skill. The battle stands still meanwhile,
// so it runs in real time.
#pragma once
#include "Engine/Motion/Animator.h"
#include "Engine/Ui/Label.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Scripts/Common/Puppet/PuppetImage.h"

class BattleSoundManager;
class BattleUnit;
class CutInBackdrop;

class ExSkillCutInPlayer : public Engine::Component, public Engine::AnimationCalls {
 public:
  FIELDS(_cutinPlayImage, _cutInCamera, _timelineUiEffectCanvas, _introDirector, RtfCutinAnimRoot)
  using Clip = std::shared_ptr<ExSkillOverlayCutInClip>;
  static Engine::Ptr<ExSkillCutInPlayer> Make(Engine::Ptr<Engine::SceneObject> parent);
  Engine::Ptr<Engine::Element> RtfCutinAnimRoot;  // the frame that the intro moves
  Engine::Ptr<PuppetImage> CutInPlayImage() const { return _cutinPlayImage; }
  Engine::Ptr<BattleSoundManager> Sound;

  // Ends when it is over, whatever becomes of it; only a cancellation passes on.
  Engine::Task<> Play(const BattleUnit* unit, Clip cutInEffect, bool isTransitionInLive, float timeScale,
                      bool ignoreTimeScale, Engine::Token cancellation);
  Engine::Task<bool> TryPreloadAssetAsync(std::vector<Clip> clips);
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;

 private:
  Engine::Task<> PlayCutInFlow(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                               bool waitReceivePlayEvent, Engine::Token cancellation);
  Engine::Task<> Perform(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                         Engine::Token cancellation);
  Engine::Ptr<PuppetImage> _cutinPlayImage;
  Engine::Ptr<Engine::Camera> _cutInCamera;
  Engine::Ptr<Engine::Canvas> _timelineUiEffectCanvas;
  Engine::Ptr<Engine::Animator> _introDirector;
  Engine::Ptr<CutInBackdrop> _backdrop;
  Engine::Ptr<Engine::Label> _skill, _name;
  bool _isPreloaded = false, _isStartSignalled = false;
};

// How a cut-in's timeline moves the figure and the camera that films her.
class OverlayCutInTrack : public TrackCommander {
 public:
  void Start(EventTimeline& timeline) override;
  void End(EventTimeline& timeline) override;
  void Reset() override {}
  const Operations& GetOperations() const override;
  void SetCutInOffset(bool overridePosition, Vector3Param localPosition, bool overrideRotation,
                      Vector3Param localRotation, bool overrideScale, Vector3Param localScale);
  void SetCameraOrthographicSize(float orthographicSize);

 private:
  Engine::Ptr<PuppetImage> _cutIn;
  float _prevOrtho = 0;
};
