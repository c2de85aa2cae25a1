/*
 * Translates between the slider's share of 0 to 1 and a whole volume: 80 is set as 0.8, and 0.505
 * comes back as 50.
 */
#include "Screens/SystemMenu/SoundEditSlider.h"

using namespace Engine;

COMPONENT(SoundEditSlider)
FIELDS_IN(SoundEditSlider, Component, _sliderVolume, _muteButton, _volumeOnIcon, _volumeOffIcon, _textVolume)

static constexpr float FULL_VOLUME = 100;

void SoundEditSlider::SetupView(int volume, Action<int> onChange) {
  // Muting takes the same path as a drag, through changed, so the caller and the icons follow.
  _muteButton->OnlyOnClick(this, [this] { _sliderVolume->Set(0); });
  _sliderVolume->SetSilently(float(volume) / FULL_VOLUME);
  _sliderVolume->changed.Add(this, [this, onChange](float share) {
    onChange(int(share * FULL_VOLUME));
    UpdateView(int(share * FULL_VOLUME));
  });
  UpdateView(volume);
}
void SoundEditSlider::UpdateView(int volume) {
  _volumeOnIcon->SetActive(volume > 0);
  _volumeOffIcon->SetActive(volume <= 0);
  _textVolume->text = std::to_string(volume);
}
