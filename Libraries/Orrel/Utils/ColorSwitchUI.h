// Darkens everything below its object, such as a locked button, and restores it.
#pragma once
#include "Engine/Ui/Graphic.h"

class ColorSwitchUI : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(ColorMethod, None, DarkOut)
  bool IsOn() const { return _isOn; }
  void SetIsOn(bool on);
  void Apply();
  void Restore();

 private:
  struct Origin {  // the colours at the first darkening: all later ones start from them
    Engine::Ptr<Engine::Graphic> graphic;
    Engine::Color color, outline;
  };
  ColorMethod _method = ColorMethod::DarkOut;
  float _brightness = 0.5f;
  std::vector<Engine::Ptr<Engine::Graphic>> _excludeList;
  bool _isOn = false;
  std::vector<Origin> _originColorInfo;
};
