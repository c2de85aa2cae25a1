// The sliders, choices and buttons of the story settings.
#pragma once
#include "Engine/Engine.h"

class AdvSettingModel;

class AdvSettingView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnBgmChanged, OnSeChanged, OnVoiceChanged, OnTextAutoSpeedChanged,
      OnTextAutoDelayChanged;
  Engine::Event<> OnReset, OnCancel, OnSubmit;
  void SetupView();
  void UpdateView(const AdvSettingModel& model);

 private:
  struct VolumeSlider {
    FIELDS(Slider, Text)
    Engine::Ptr<Engine::Slider> Slider;
    Engine::Ptr<Engine::Label> Text;
    void Show(int volume) const;
  };
  using ToggleGroup = std::vector<Engine::Ptr<Engine::Toggle>>;  // the first stands for the setting 1
  void Connect(const VolumeSlider& slider, Engine::Event<int>& onChanged);
  void Connect(const ToggleGroup& group, Engine::Event<int>& onChanged);
  void ConnectLast(Engine::Button& button, Engine::Event<>& onClick);

  VolumeSlider _sliderVolumeBGM, _sliderVolumeSE, _sliderVolumeVoice;
  ToggleGroup _textAutoSpeedGroup, _textAutoDelayGroup;
  Engine::Ptr<Engine::Button> _btnReset, _btnCancel, _btnSubmit;
};
