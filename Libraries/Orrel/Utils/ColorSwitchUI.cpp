#include "Libraries/Orrel/Utils/ColorSwitchUI.h"

#include "Engine/Ui/Label.h"

using namespace Engine;

COMPONENT(ColorSwitchUI)
FIELDS_IN(ColorSwitchUI, Component, _method, _brightness, _excludeList)

void ColorSwitchUI::SetIsOn(bool on) {
  if (std::exchange(_isOn, on) == on) return;
  on ? Apply() : Restore();
}
void ColorSwitchUI::Apply() {
  for (auto& graphic : object()->GetAll<Graphic>(true)) {
    if (std::find(_excludeList.begin(), _excludeList.end(), graphic) != _excludeList.end()) continue;
    auto label = graphic.As<Label>();
    auto origin = std::find_if(_originColorInfo.begin(), _originColorInfo.end(),
                               [&](auto& o) { return o.graphic == graphic; });
    if (origin == _originColorInfo.end())
      origin =
          _originColorInfo.insert(origin, {graphic, graphic->color, label ? label->outlineColor : Color{}});
    if (_method != ColorMethod::DarkOut) continue;
    auto darker = [this](Color c) {
      return Color{uint8_t(c.r * _brightness), uint8_t(c.g * _brightness), uint8_t(c.b * _brightness), c.a};
    };
    graphic->color = darker(origin->color);
    if (label) label->outlineColor = darker(origin->outline);
  }
}
void ColorSwitchUI::Restore() {
  for (auto& [graphic, color, outline] : _originColorInfo) {
    if (!graphic) continue;
    graphic->color = color;
    if (auto label = graphic.As<Label>()) label->outlineColor = outline;
  }
}
