#include "Screens/Adv/AdvSettingView.h"

#include "Engine/Data/Number.h"
#include "Screens/Adv/AdvSettingModel.h"

using namespace Engine;

FIELDS_IN(AdvSettingView, Component, _sliderVolumeBGM, _sliderVolumeSE, _sliderVolumeVoice,
          _textAutoSpeedGroup, _textAutoDelayGroup, _btnReset, _btnCancel, _btnSubmit)

void AdvSettingView::SetupView() {
  Connect(_sliderVolumeBGM, OnBgmChanged);
  Connect(_sliderVolumeSE, OnSeChanged);
  Connect(_sliderVolumeVoice, OnVoiceChanged);
  Connect(_textAutoSpeedGroup, OnTextAutoSpeedChanged);
  Connect(_textAutoDelayGroup, OnTextAutoDelayChanged);
  _btnReset->OnlyOnClick(this, [this] { OnReset(); });
  ConnectLast(*_btnCancel, OnCancel);
  ConnectLast(*_btnSubmit, OnSubmit);
}
void AdvSettingView::Connect(const VolumeSlider& slider, Event<int>& onChanged) {
  slider.Slider->changed.Add(this, [&slider, &onChanged](float value) {
    const int volume = Up(value * 100);
    slider.Text->text = ToText(volume);
    onChanged(volume);
  });
}
void AdvSettingView::Connect(const ToggleGroup& group, Event<int>& onChanged) {
  for (int setting = 1; auto& toggle : group)
    toggle->changed.Add(this, [&onChanged, setting = setting++](bool isOn) {
      if (isOn) onChanged(setting);
    });
}
// After it, none of the buttons does anything.
void AdvSettingView::ConnectLast(Button& button, Event<>& onClick) {
  button.OnlyOnClick(this, [this, &onClick] {
    for (auto& each : {_btnReset, _btnCancel, _btnSubmit}) each->clicked.Clear();
    onClick();
  });
}

void AdvSettingView::VolumeSlider::Show(int volume) const {
  Slider->SetSilently(float(volume) / 100);
  Text->text = ToText(volume);
}
void AdvSettingView::UpdateView(const AdvSettingModel& model) {
  auto choose = [](const ToggleGroup& group, int chosen) {
    for (int setting = 1; auto& toggle : group) toggle->SetSilently(setting++ == chosen);
  };
  _sliderVolumeBGM.Show(model.BgmVolume());
  _sliderVolumeSE.Show(model.SeVolume());
  _sliderVolumeVoice.Show(model.VoiceVolume());
  choose(_textAutoSpeedGroup, model.TextAutoSpeed);
  choose(_textAutoDelayGroup, model.TextAutoDelay);
}
