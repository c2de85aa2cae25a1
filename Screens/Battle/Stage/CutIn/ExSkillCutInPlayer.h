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
  HAS_FIELDS
  using Clip = std::shared_ptr<ExSkillOverlayCutInClip>;
  Engine::Ptr<Engine::Element> RtfCutinAnimRoot;  // the frame that the intro moves
  Engine::Ptr<PuppetImage> CutInPlayImage() const { return _cutinPlayImage; }
  Engine::Ptr<BattleSoundManager> Sound;

  // Ends when it is over, whatever becomes of it; only a cancellation passes on.
  Engine::Task<> Play(const BattleUnit* unit, Clip cutInEffect, bool isTransitionInLive, float timeScale,
                      bool ignoreTimeScale, Engine::Token cancellation);
  Engine::Task<bool> TryPreloadAssetAsync(std::vector<Clip> clips);
  void OnAnimationCall(std::string_view name, const Engine::Value& argument) override;

 private:
  Engine::Task<> PlayIntro(float timeScale, bool ignoreTimeScale, Engine::Token cancellation);
  Engine::Task<> PlayCutInFlow(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                               bool waitReceivePlayEvent, Engine::Token cancellation);
  Engine::Task<> Perform(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                         Engine::Token cancellation);
  void ShowFrame(const BattleUnit* unit, float timeScale);
  Engine::Task<> LoadFigure(std::string address);
  Engine::Task<> PrepareFigureRoom();
  Engine::Task<> KeepFigureRoom();

  Engine::Ptr<PuppetImage> _cutinPlayImage;
  Engine::Ptr<Engine::Camera> _cutInCamera;
  Engine::Ptr<Engine::Canvas> _timelineUiEffectCanvas;
  Engine::Ptr<Engine::Animator> _introDirector;
  Engine::Ptr<CutInBackdrop> _backdrop;
  Engine::Ptr<Engine::Label> _skill, _name;
  std::vector<Engine::Color> _campColors;  // by camp, from none
  bool _isPreloaded = false, _isStartSignalled = false;
  // Held until the live is over, so that no cut-in waits for its pictures.
  std::vector<std::shared_ptr<EventTimeline>> _preloaded;
  std::map<std::string, Engine::Ptr<Engine::SceneObject>> _figures;  // by address
  std::vector<Engine::Picture> _figureRoom;  // gives its memory to the next figure: fresh one takes too long
};
