// Recolours, renames, shows and hides things with a toggle.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Button.h"

class UiToggleHelper : public Engine::Component {
 public:
  HAS_FIELDS
  struct ColorChangingInfo {
    Engine::Color ColorOn, ColorOff{128, 128, 128};
    Engine::Ptr<Engine::Graphic> Graphic;
    FIELDS(ColorOn, ColorOff, Graphic)
  };
  struct TextChangingInfo {
    std::string TextOn = "On", TextOff = "Off";
    Engine::Ptr<Engine::Label> TextRichText;
    FIELDS(TextOn, TextOff, TextRichText)
  };

 protected:
  void OnCreate() override;

 private:
  void OnValueChanged(bool on);
  Engine::Ptr<Engine::Toggle> _toggle;
  std::vector<ColorChangingInfo> _colorChangingInfoList;
  std::vector<TextChangingInfo> _textChangingInfoList;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objOnList, _objOffList;
};
