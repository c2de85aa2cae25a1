// A new player chooses the first idol: one large picture at a time, with her voice.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class FirstTutorialSelectUnitSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  struct UnitData {
    int unit_id = 0, rank = 0, level = 0;
    std::string serif, voice_path;
    FIELDS(unit_id, rank, level, serif, voice_path)
  };
  static constexpr int MAX_VOICE_COUNT = 3;
  // The picture belongs to the place in the list.
  static constexpr const char *BG_PATH = "Screen/Tutorial/Texture/tuto_chara_bg{0:D2}.png",
                              *BASE_VOICE_PATH = "Sound/Voice/voice_c{0:D3}_07_{1:D3}.ogg";

  static void Build(Engine::Ptr<FirstTutorialSelectUnitSceneManager> screen);
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  bool IsFinishedFadeIn() const { return _isFinishedFadeIn; }
  bool IsFinishedSelectSequence() const { return _isFinishedSelectSequence; }

 private:
  Engine::Task<> Init(SceneParametersPtr parameters);
  void CreateIcons();
  void Move(int step);
  Engine::Task<> UpdateView();
  void ShowProfile(int unitId);
  Engine::Task<> PlaySample();
  Engine::Task<> OnSelectUnit(UnitData unitData);

  Engine::Ptr<ScreenInstance> _host;
  Engine::Ptr<Engine::Image> _imageBg, _imageUnit;
  Engine::Ptr<Engine::SceneObject> _rootUnitIcons;
  Engine::Ptr<Engine::Element> _highlightUnitIcon;
  Engine::Ptr<Engine::Button> _btnArrowLeft, _btnArrowRight, _btnDecision, _btnVoice;
  Engine::Ptr<Engine::Image> _imageWhiteFade;
  Engine::Ptr<Engine::Label> _textName, _textDress, _textWord, _textProfile;
  std::vector<Engine::Ptr<Engine::Element>> _unitIcons;
  std::vector<UnitData> _unitDatas;
  int _currentIndex = 0, _currentVoiceIndex = 0;
  bool _isFinishedSelectSequence = false, _isFinishedFadeIn = false;
};
