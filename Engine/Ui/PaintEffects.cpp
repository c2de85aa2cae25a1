#include "Engine/Ui/PaintEffects.h"

#include "Engine/Core/Kinds.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Label.h"

namespace Engine {
COMPONENT(ShadowEffect)
COMPONENT(EdgeFade)
FIELDS_IN(ShadowEffect, Component, effectColor, effectDistance, useGraphicAlpha)
FIELDS_IN(EdgeFade, Component, margin, depth)

void ShadowEffect::Refresh() {
  Interface::Changed();
  if (destroyed()) return;
  if (auto graphic = Get<Graphic>()) graphic->Repaint();
}
const std::vector<ShadowEffect::Copy>& ShadowEffect::Copies() const {
  static std::vector<Copy> copies;
  copies.clear();
  AddCopies(copies);
  return copies;
}
void ShadowEffect::Paint(Graphic& graphic, Painter& painter, Size size) const {
  const Affine at = painter.at;
  const Color own = graphic.color;
  auto* label = dynamic_cast<Label*>(&graphic);
  const float outline = label ? std::exchange(label->outlineWidth, 0.f) : 0;
  std::vector<Color> colors;
  if (label) colors.swap(label->characterColors);
  painter.plain = true;
  for (auto& copy : Copies()) {
    Color c = useGraphicAlpha ? copy.color.Alpha(float(copy.color.a * own.a) / 65025.f) : copy.color;
    painter.at = at * Affine{1, 0, 0, 1, {copy.offset.x, -copy.offset.y}};
    graphic.color = c;
    if (label) label->characterColors.assign(size_t(label->CharacterCount()), c);  // over those of tags
    graphic.Paint(painter, size);
  }
  painter.plain = false;
  if (label) {
    label->outlineWidth = outline;
    label->characterColors.swap(colors);
  }
  graphic.color = own;
  painter.at = at;
}

void EdgeFade::Refresh() {
  Interface::Changed();
  if (destroyed()) return;
  for (auto& graphic : object()->GetAll<Graphic>(true)) graphic->Repaint();
}
void EdgeFade::Apply(Picture& target, const Picture& before, int left, int top, const Rect& whole,
                     float scale) const {
  const Rect in =
      whole.Inside(margin.left * scale, margin.top * scale, margin.right * scale, margin.bottom * scale);
  // How much of a line stays: its distance from both sides, in parts of their depth.
  auto stays = [scale](float from, float to, float near, float far) {
    float part = 1;
    if (near > 0) part = std::min(part, from / (near * scale));
    if (far > 0) part = std::min(part, to / (far * scale));
    return int(std::clamp(part, 0.f, 1.f) * 256);
  };
  std::vector<int> columns(size_t(before.width()));
  for (int x = 0; x < before.width(); ++x) {
    float at = float(left + x) + .5f;
    columns[size_t(x)] = stays(at - in.x, in.x + in.w - at, depth.left, depth.right);
  }
  const bool sides = std::ranges::any_of(columns, [](int c) { return c < 256; });
  for (int y = 0; y < before.height(); ++y) {
    float at = float(top + y) + .5f;
    const int row = stays(at - in.y, in.y + in.h - at, depth.top, depth.bottom);
    if (row == 256 && !sides) continue;
    const uint32_t* old = before.Row(y);
    uint32_t* now = target.Row(top + y) + left;
    for (int x = 0; x < before.width(); ++x) {
      const uint32_t k = uint32_t(row * columns[size_t(x)]) >> 8;
      if (k == 256 || now[x] == old[x]) continue;
      auto mix = [k](uint32_t a, uint32_t b) {  // two channels at once
        return ((a & 0xff00ff) * k + (b & 0xff00ff) * (256 - k) + 0x800080) >> 8 & 0xff00ff;
      };
      now[x] = mix(now[x], old[x]) | mix(now[x] >> 8, old[x] >> 8) << 8;
    }
  }
}
}  // namespace Engine
