// Darkens everything below its object, such as a locked button, and restores it.
#pragma once
#include "Engine/Ui/PaintEffects.h"

class ColorSwitchUI : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(ColorMethod, None, DarkOut)
  ENUM_IN_CLASS(Material, None, Grayscale)  // the ways in which a picture can be painted
  bool IsOn() const { return _isOn; }
  void SetIsOn(bool on);
  void Apply();
  void Restore();

 private:
  struct Origin {  // the colours at the first darkening: all later ones start from them
    Engine::Ptr<Engine::Graphic> graphic;
    Engine::Color color, outline;
    bool grey;
  };
  struct OriginShadow {
    Engine::Ptr<Engine::ShadowEffect> effect;
    Engine::Color color;
  };
  ColorMethod _method = ColorMethod::DarkOut;
  float _brightness = 0.5f;
  Material _switchMaterial = Material::None;                 // for the pictures, while they are dark
  std::vector<Engine::Ptr<Engine::Component>> _excludeList;  // graphics and shadows
  bool _isOn = false;
  std::vector<Origin> _originColorInfo;
  std::vector<OriginShadow> _originShadows;
};
