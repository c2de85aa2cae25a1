// A volume from 0 to 100, with a button that mutes it.
#pragma once
#include "Engine/Engine.h"

class SoundEditSlider : public Engine::Component {
 public:
  HAS_FIELDS
  void SetupView(int volume, Engine::Action<int> onChange);

 private:
  void UpdateView(int volume);

  Engine::Ptr<Engine::Slider> _sliderVolume;
  Engine::Ptr<Engine::Button> _muteButton;
  Engine::Ptr<Engine::SceneObject> _volumeOnIcon, _volumeOffIcon;
  Engine::Ptr<Engine::Label> _textVolume;
};
