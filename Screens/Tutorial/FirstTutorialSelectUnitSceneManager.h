// A new player chooses the first idol: one large picture at a time, with her voice.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/Unit/NewUnitSequence.h"

class FirstTutorialSelectUnitSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  using UnitData = NewUnitSequence::NewUnit;
  static constexpr int MAX_VOICE_COUNT = 3;
  // By place in the list.
  static constexpr const char* BG_PATH = "Screen/Tutorial/Texture/tuto_chara_bg{0:D2}.png";
  static constexpr const char* BASE_VOICE_PATH = "Sound/Voice/voice_c{0:D3}_07_{1:D3}.ogg";

  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  bool IsFinishedFadeIn() const { return _isFinishedFadeIn; }
  bool IsFinishedSelectSequence() const { return _isFinishedSelectSequence; }

 private:
  Engine::Task<> Init();
  void CreateIcons();
  void Move(int step);
  Engine::Task<> UpdateView();
  void ShowUnit(int unitId);
  Engine::Task<> PlaySample();
  Engine::Task<> OnSelectUnit(UnitData unitData);

  Engine::Ptr<Engine::Image> _imageBg, _imageUnit, _imageWhiteFade;
  Engine::Ptr<Engine::SceneObject> _rootUnitIcons, _highlightUnitIcon;
  Engine::Ptr<Engine::Button> _btnArrowLeft, _btnArrowRight, _btnDecision, _btnVoice;
  Engine::Ptr<Engine::Label> _textName, _textDress, _textWord;
  Engine::Ptr<Engine::Label> _textBirthday, _textHometown, _textHobby, _textStrongPoint, _textCv;
  std::vector<Engine::Ptr<Engine::SceneObject>> _unitIcons;
  std::vector<UnitData> _unitDatas;
  int _currentIndex = 0, _currentVoiceIndex = 0;
  Engine::CancelSource _picture, _voice;
  bool _isFinishedSelectSequence = false, _isFinishedFadeIn = false;
};
