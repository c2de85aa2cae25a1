#include "Engine/Ui/Label.h"

#include <cmath>

namespace Engine {
FIELDS_IN(Label, Graphic, text, fontSize, weight, align, vertical, wrap, overflow, maxLines, lineSpacing,
          characterSpacing, outlineColor, outlineWidth, margin, maxVisibleCharacters, characterColors,
          captionOf)

Label::Label() {
  color = Palette::INK;
  raycastTarget = false;
}
TextStyle Label::Style() const {
  return {.size = fontSize,
          .weight = weight,
          .align = align,
          .wrap = wrap,
          .lines = maxLines,
          .lineHeight = lineSpacing,
          .spacing = characterSpacing};
}
const TextLayout& Label::Keep(Kept& kept, const std::string& text, const TextStyle& style, float width) {
  if (kept.width != width || !(kept.style == style) || kept.text != text) {
    kept.text = text;
    kept.style = style;
    kept.width = width;
    kept.layout = TextLayout(text, style, width);
  }
  return kept.layout;
}
float Label::preferredWidth() {
  auto style = Style();
  style.wrap = style.dots = false;
  float w = Keep(_free, text, style, 0).size.w;
  return w + margin.left + margin.right + std::ceil(outlineWidth) * 2;
}
float Label::preferredHeight(float width) {
  if (width <= 0) width = Get<Element>()->width();
  auto style = Style();
  if (!wrap) width = 0;
  width = std::max(0.f, width - margin.left - margin.right);
  return Keep(_wide, text, style, width).size.h + margin.top + margin.bottom;
}
int Label::CharacterCount() { return int(Layout().characters.size()); }
bool Label::Needed() const {
  if (text.empty()) return false;
  return !captionOf || (captionOf->object()->active() && !captionOf->text.empty() &&
                        captionOf->text.find(text) == std::string::npos);
}
Size Label::Natural(float width) {
  if (!Needed()) return {0, 0};
  const float line = preferredWidth();
  if (width <= 0 || width >= line) return {line, preferredHeight(line)};
  const float height = preferredHeight(width);
  return {wrap ? _wide.layout.size.w + margin.left + margin.right : line, height};
}
const TextLayout& Label::Layout() {
  Vector2 size = Get<Element>()->RectSize();
  return Fitted(size.x - margin.left - margin.right, size.y - margin.top - margin.bottom);
}
const TextLayout& Label::Fitted(float width, float height) {
  auto style = Style();
  width = std::max(1.f, width);
  if (align == Align::AUTO) style.align = preferredWidth() > 3.2f * width ? Align::LEFT : Align::CENTRE;
  style.dots = overflow == Overflow::DOTS;
  if (overflow == Overflow::SHOW || overflow == Overflow::CUT) return Keep(_fitted, text, style, width);
  if (_fitted.layout.lines.size() && _shrunkFor == std::pair(width, height) && _shrunkStyle == style &&
      _fitted.text == text)
    return _fitted.layout;
  _shrunkFor = {width, height};
  _shrunkStyle = style;
  const TextLayout* now = &Keep(_fitted, text, style, width);
  auto fits = [&] { return !now->cut && now->size.w <= width + 1 && (!wrap || now->size.h <= height + 1); };
  if (overflow == Overflow::SHRINK) {
    auto smaller = style;
    if (!wrap && !fits()) {
      smaller.size = std::clamp(std::floor(fontSize * width / std::max(1.f, now->size.w)),
                                std::floor(fontSize * .7f), fontSize);
      now = &Keep(_fitted, text, smaller, width);
    }
    // A tag may keep a part at its size, so the rest must give more.
    auto isTooLong = [&] { return wrap ? !fits() : now->size.w > width + 1; };
    while (isTooLong() && smaller.size > fontSize * .7f) {
      smaller.size -= 1;
      now = &Keep(_fitted, text, smaller, width);
    }
    if (fits()) return *now;
    style = smaller;
  }
  if (!fits()) {  // and then it is cut
    style.dots = true;
    if (wrap) style.lines = std::max(1, int(height / std::round(style.size * lineSpacing)));
    if (maxLines > 0) style.lines = std::min(style.lines ? style.lines : maxLines, maxLines);
    now = &Keep(_fitted, text, style, width);
  }
  return *now;
}
bool Label::Changed() {
  bool other = Graphic::Changed();
  if (_seen.text != text || !(_seen.style == Style()) || !(_seen.margin == margin)) {
    _resized = true;
    _seen.text = text;
    _seen.style = Style();
    _seen.margin = margin;
    other = true;
  }
  if (_seen.vertical != vertical || _seen.overflow != overflow || _seen.outline != outlineColor ||
      _seen.width != outlineWidth || _seen.visible != maxVisibleCharacters ||
      _seen.colors != characterColors) {
    _seen.vertical = vertical;
    _seen.overflow = overflow;
    _seen.outline = outlineColor;
    _seen.width = outlineWidth;
    _seen.visible = maxVisibleCharacters;
    _seen.colors = characterColors;
    other = true;
  }
  return other;
}
Rect Label::Reach(Size size) const {
  float out = outlineWidth + fontSize * .3f;
  if (overflow == Overflow::SHOW) return {-2000, -2000, size.w + 4000, size.h + 4000};
  return {-out, -out, size.w + 2 * out, size.h + 2 * out};
}
void Label::Paint(Painter& painter, Size size) {
  if (!Needed()) return;
  Rect in = Rect{0, 0, size.w, size.h}.Inside(margin.left, margin.top, margin.right, margin.bottom);
  const TextLayout& layout = Fitted(in.w, in.h);
  float rest = in.h - layout.size.h;
  float y = vertical == VerticalAlign::TOP || (wrap && rest < 0) ? 0
            : vertical == VerticalAlign::MIDDLE                  ? rest / 2
                                                                 : rest;
  if (overflow == Overflow::CUT) painter.clip = painter.clip.Common(Bounds(painter.at, in));
  layout.Paint(painter, {in.x, in.y + std::round(y)},
               {.color = color,
                .outline = outlineColor,
                .outlineWidth = outlineWidth,
                .visible = maxVisibleCharacters,
                .colors = characterColors.empty() ? nullptr : &characterColors});
}
}  // namespace Engine
