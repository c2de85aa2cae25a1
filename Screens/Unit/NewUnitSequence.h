// Introduces an idol that the player has just got. It ends with the player's tap and is then removed by whoever
// opened it.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class NewUnitSequence : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  static void Build(Engine::Ptr<NewUnitSequence> screen);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  bool IsFinishLoaded() const { return _isFinishLoaded; }
  bool IsEnd() const { return _isEnd; }

 private:
  Engine::Task<> Play(int unitId, std::string serif, std::string voicePath);
  Engine::Ptr<Engine::Image> _back, _imageUnit, _flash;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupUI;
  Engine::Ptr<Engine::Label> _textSerif, _textDressName, _textName;
  Engine::Ptr<Engine::Button> _buttonNext;
  bool _isFinishLoaded = false, _isEnd = false;
};
