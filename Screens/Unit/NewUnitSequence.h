// Introduces an idol that the player has just got: she greets, appears, and her name bursts in. It stays
// until its owner removes it, and tells by `IsEnd` and the action "onEnd" that the player has seen enough.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class PuppetImage;
class UIParticle;
struct MstUnit;

class NewUnitSequence : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  static void Build(Engine::Ptr<NewUnitSequence> screen);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  bool IsFinishLoaded() const { return _isFinishLoaded; }
  bool IsEnd() const { return _isEnd; }

 protected:
  void OnDestroy() override;

 private:
  Engine::Task<> Play(SceneParametersPtr parameters);
  bool IsHighRank(const SceneParameters& parameters, const MstUnit* unit) const;
  void SetUpPlates(const MstUnit* unit, int rank);
  Engine::Task<> SetUpFigure(int unitId, bool isHighRank);
  Engine::Task<> Greet(int unitId, std::string serif, std::string voicePath);
  Engine::Task<> PlayMainEffect(bool isHighRank);
  Engine::Task<> DelayPlaySEAsync(std::string seName, float delaySecond);
  Engine::Task<> Pause(float seconds);  // a tap ends it

  Engine::Ptr<Engine::Image> _imgBg, _veil, _imgUnit, _flash, _effImgCamp;
  Engine::Ptr<PuppetImage> _imagePuppetOrigin;
  Engine::Ptr<Engine::Element> _stage, _plates;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupUI;
  Engine::Ptr<Engine::Label> _textSerif, _textRarity, _effTextDressName, _effTextUnitName;
  Engine::Ptr<UIParticle> _rootEffect4, _rootEffect05;
  Engine::Ptr<Engine::Button> _buttonNext, _buttonTap;
  bool _isFinishLoaded = false, _isEnd = false, _isTapped = false;
};
