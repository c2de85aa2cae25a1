// Introduces an idol that the player has just got. One of a high grade greets, comes forward and signs; any
// other is shown as a picture. It is unseen until all of it is there, which it tells by the action "onBegin",
// and stays until its owner removes it: `IsEnd` and the action "onEnd" tell that the player has seen enough.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class PuppetImage;
class ScreenChanger;
class WaitString;
class WipeImage;
struct MstUnit;

class NewUnitSequence : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  struct NewUnit {
    FIELDS(unit_id, rank, level, serif, voice_path)
    int unit_id = 0, rank = 0, level = 0;
    std::string serif, voice_path;
  };
  // As a screen on top of the others, which stays until it is removed.
  static Engine::Task<Engine::Ptr<NewUnitSequence>> Open(Engine::Ptr<ScreenChanger> changer, NewUnit unit,
                                                         Engine::Token token);
  static Engine::Task<> UntilSeen(Engine::Ptr<NewUnitSequence> sequence, Engine::Token token);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  bool IsFinishLoaded() const { return _isFinishLoaded; }
  bool IsEnd() const { return _isEnd; }
  static bool IsHighRank(const SceneParameters& parameters);

 protected:
  void OnDestroy() override;

 private:
  Engine::Task<> Play(SceneParametersPtr parameters);
  Engine::Task<> SetUpEffectsUI(const MstUnit& unit, bool isHighRank, int rank);
  Engine::Task<> SetUpSR();
  Engine::Task<> SetUpSSR();
  Engine::Task<> LoadPuppet();
  Engine::Task<> PlaySR();
  Engine::Task<> PlaySSR(std::string serif);
  Engine::Task<> Greet(std::string serif);
  void ShowPuppet();
  void PlayMainEffect(const char* animName, const char* seName);
  Engine::Task<> SetupFinalUIAndWait();
  Engine::Task<> DelayPlaySEAsync(std::string seName);
  Engine::Task<bool> UntilReachedOrTapped(Engine::Ptr<Engine::Animator> animator,
                                          float normalized);  // true: tapped

  Engine::Ptr<Engine::Image> _imgBg, _imgSRUnit, _effImgRarity, _effImgCamp, _effImgUnitName;
  Engine::Ptr<Engine::Label> _effTextDressName;
  Engine::Ptr<PuppetImage> _imagePuppetOrigin;
  Engine::Ptr<WaitString> _textSerif;
  Engine::Ptr<WipeImage> _imageSign;
  Engine::Ptr<Engine::Animator> _animatorPuppet, _animatorEffect;
  Engine::Ptr<Engine::SceneObject> _rootEffect4, _rootPlates;
  Engine::Ptr<Engine::Button> _buttonNext;

  int _unitID = 0;
  std::string _voiceFile;
  Engine::Ptr<Engine::SceneObject> _puppet;  // the template
  bool _isFinishLoaded = false, _isEnd = false;
};
