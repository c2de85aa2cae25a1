/*
 * Remembers the colours of each graphic and shadow below the object when it first meets them, and
 * paints darker ones worked out from these. Apply can therefore run again, for instance after
 * children were added, without making anything darker twice. Restore writes the remembered values
 * back but keeps them, so a colour set elsewhere later is replaced by the first one.
 */
#include "Libraries/Orrel/Utils/ColorSwitchUI.h"

#include "Engine/Ui/Label.h"

using namespace Engine;

COMPONENT(ColorSwitchUI)
FIELDS_IN(ColorSwitchUI, Component, _method, _brightness, _switchMaterial, _excludeList)

void ColorSwitchUI::SetIsOn(bool on) {
  if (std::exchange(_isOn, on) == on) return;
  on ? Apply() : Restore();
}
void ColorSwitchUI::Apply() {
  auto excluded = [this](const Component& c) {
    return std::ranges::any_of(_excludeList, [&](auto& e) { return e.get() == &c; });
  };
  auto darker = [this](Color c) {
    // The brightness must lie between 0 and 1 for the product to fit a byte. Fractions are cut
    // off: 201 at 0.5 becomes 100. The opacity stays.
    return Color{uint8_t(c.r * _brightness), uint8_t(c.g * _brightness), uint8_t(c.b * _brightness), c.a};
  };
  for (auto& graphic : object()->GetAll<Graphic>(true)) {
    if (excluded(*graphic)) continue;
    auto image = graphic.As<Image>();
    auto label = graphic.As<Label>();
    auto origin = std::ranges::find_if(_originColorInfo, [&](auto& o) { return o.graphic == graphic; });
    // The insertion may move the list in memory, so the iterator is taken from its result.
    if (origin == _originColorInfo.end())
      origin = _originColorInfo.insert(
          origin, {graphic, graphic->color, label ? label->outlineColor : Color{}, image && image->grey});
    // With None the colours are remembered but not changed.
    if (_method != ColorMethod::DarkOut) continue;
    graphic->color = darker(origin->color);
    if (label) label->outlineColor = darker(origin->outline);
    if (image && _switchMaterial == Material::Grayscale) image->grey = true;
  }
  for (auto& effect : object()->GetAll<ShadowEffect>(true)) {
    if (excluded(*effect)) continue;
    auto origin = std::ranges::find(_originShadows, effect, &OriginShadow::effect);
    if (origin == _originShadows.end()) origin = _originShadows.insert(origin, {effect, effect->effectColor});
    if (_method == ColorMethod::DarkOut) effect->SetEffectColor(darker(origin->color));
  }
}
void ColorSwitchUI::Restore() {
  for (auto& [graphic, color, outline, grey] : _originColorInfo) {
    // Entries are never removed, so a pointer may be empty by now.
    if (!graphic) continue;
    graphic->color = color;
    if (auto label = graphic.As<Label>()) label->outlineColor = outline;
    if (auto image = graphic.As<Image>()) image->grey = grey;
  }
  for (auto& [effect, color] : _originShadows)
    if (effect) effect->SetEffectColor(color);
}
