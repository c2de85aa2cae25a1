#include <charconv>
#include <cmath>

#include "Engine/Data/Text.h"
#include "Engine/Data/Written.h"
#include "Engine/Draw/ColorText.h"
#include "Engine/Draw/LineBreaks.h"

namespace Engine {
namespace {
using Character = TextLayout::Character;

struct Tag {
  std::string_view name, value;
  bool closes = false;
  size_t length = 0;

  float Number() const {
    float number = 0;
    std::from_chars(value.data() + value.starts_with('+'), value.data() + value.size(), number);
    constexpr float MOST = 10000;  // pixels; "nan" and "inf" are numbers, too
    return std::abs(number) < MOST ? number : 0;
  }
};
constexpr std::string_view TAGS[] = {
    "color",  "size",        "b",       "u",        "s",       "alpha",       "br",     "space",
    "sprite", "i",           "style",   "align",    "voffset", "mspace",      "cspace", "nobr",
    "font",   "line-height", "mark",    "material", "link",    "indent",      "margin", "pos",
    "sub",    "sup",         "noparse", "width",    "rotate",  "line-indent", "quad",   "font-weight"};

// The tag with which the text begins, if it is one.
std::optional<Tag> ReadTag(std::string_view text) {
  if (!text.starts_with('<')) return {};
  const size_t end = text.find_first_of("<>", 1);
  if (end == text.npos || text[end] != '>' || end < 2) return {};
  std::string_view words = text.substr(1, end - 1);
  Tag tag{.closes = words[0] == '/', .length = end + 1};
  if (tag.closes) words.remove_prefix(1);
  if (words.starts_with('#')) {  // <#FF0000>
    tag.name = "color";
    tag.value = words;
    return words.size() == 7 || words.size() == 9 ? std::optional(tag) : std::nullopt;
  }
  const size_t cut = words.find_first_of("= ");
  tag.name = words.substr(0, cut);
  if (cut != words.npos) tag.value = words.substr(cut + 1);
  if (tag.value.starts_with("name=")) tag.value.remove_prefix(5);
  if (tag.value.size() > 1 && tag.value[0] == '"') tag.value = tag.value.substr(1, tag.value.size() - 2);
  return std::ranges::find(TAGS, tag.name) != std::end(TAGS) ? std::optional(tag) : std::nullopt;
}

// Turns a text into characters that look as the tags before them say.
class Reader {
 public:
  explicit Reader(const TextStyle& style) : _style(style), _sizes{style.size} {}

  std::vector<Character> Read(std::string_view text) {
    _characters.reserve(text.size() / 2);
    while (!text.empty())
      if (const auto tag = ReadTag(text)) {
        Obey(*tag);
        text.remove_prefix(tag->length);
      } else if (const char32_t code = TakeCharacter(text); code != '\r')
        Add(code == Written::LESS ? '<' : code != Written::FEED ? code : _style.wrap ? '\n' : ' ');
    return std::move(_characters);
  }

 private:
  void Add(char32_t code) {
    Character c{.code = code, .size = _sizes.back(), .weight = _style.weight};
    c.coloured = !_colors.empty();
    if (c.coloured) c.color = _colors.back();
    c.color.a = uint8_t(c.color.a * _alpha);
    if (_style.weight == Weight::MEDIUM && (_bold > 0 || c.coloured))
      c.weight = Weight::BOLD;  // for contrast
    c.under = _under > 0;
    c.through = _through > 0;
    c.visible = code > 32 && code != 0x3000;
    c.baseline = -_rise;
    if (code != '\n') c.advance = Fonts::Advance(code, c.size, c.weight) + _style.spacing * c.size / 100;
    if (_cell > 0) c.x = (_cell - std::exchange(c.advance, _cell)) / 2;
    _characters.push_back(c);
  }
  void Obey(const Tag& tag) {
    const int step = tag.closes ? -1 : 1;
    const float length = tag.Number() * (tag.value.ends_with("em") ? _sizes.back() : 1);
    if (tag.name == "color")
      SetColor(tag);
    else if (tag.name == "size")
      SetSize(tag);
    else if (tag.name == "alpha") {
      const auto color =
          ParseColor("#000000" + std::string(tag.value.substr(std::min<size_t>(1, tag.value.size()))));
      _alpha = !tag.closes && color ? float(color->a) / 255 : 1;
    } else if (tag.name == "b")
      _bold += step;
    else if (tag.name == "u")
      _under += step;
    else if (tag.name == "s")
      _through += step;
    else if (tag.name == "voffset")
      _rise = length;
    else if (tag.name == "mspace")
      _cell = length;
    else if (tag.name == "br")
      Add('\n');
    else if (tag.name == "space") {
      Add(' ');
      _characters.back().advance = length;
    } else if (tag.name == "sprite")
      if (const std::string symbol = Symbol(std::string(tag.value)); !symbol.empty()) {
        std::string_view rest = symbol;
        Add(TakeCharacter(rest));
      }
  }
  void SetColor(const Tag& tag) {
    if (const auto color = ParseColor(tag.value); !tag.closes && color)
      _colors.push_back(*color);
    else if (tag.closes && !_colors.empty())
      _colors.pop_back();
  }
  void SetSize(const Tag& tag) {
    const float now = _sizes.back(), number = tag.Number();
    const bool isChange = tag.value.starts_with('+') || tag.value.starts_with('-');
    if (!tag.closes)
      _sizes.push_back(std::clamp(tag.value.ends_with('%') ? now * number / 100
                                  : isChange               ? now + number
                                                           : number,
                                  1.f, 500.f));
    else if (_sizes.size() > 1)
      _sizes.pop_back();
  }

  const TextStyle& _style;
  std::vector<Character> _characters;
  std::vector<float> _sizes;  // the present one last, as with the colours
  std::vector<Color> _colors;
  int _bold = 0, _under = 0, _through = 0;  // how many such tags are open
  float _alpha = 1;
  float _rise = 0;  // above the line
  float _cell = 0;  // the room of each character, if all have the same
};
}  // namespace

std::string WithoutTags(const std::string& text) {
  std::string out;
  for (std::string_view rest = text; !rest.empty();)
    if (const auto tag = ReadTag(rest)) {
      if (tag->name == "br") out += '\n';
      rest.remove_prefix(tag->length);
    } else {
      out += rest[0];
      rest.remove_prefix(1);
    }
  return out;
}

namespace {
std::span<Character> In(TextLayout& text, const TextLayout::Line& line) {
  return std::span(text.characters).subspan(size_t(line.first), size_t(line.count));
}
float WidthOf(std::span<const Character> characters) {
  float width = 0;
  for (auto& c : characters) width += c.advance;
  return width;
}

void BreakIntoLines(TextLayout& text, const TextStyle& style, float width) {
  auto& characters = text.characters;
  const auto end = characters.end();
  for (auto from = characters.begin(); from != end;) {
    auto next = std::ranges::find(from, end, U'\n', &Character::code);
    if (next != end) ++next;  // the line feed belongs to the line that it ends
    const std::span paragraph(from, next);
    std::vector<int> ends{int(paragraph.size())};
    if (style.wrap && width > 0 && WidthOf(paragraph) > width + .5f)
      ends = BreakLines(paragraph, width, style.align == Align::CENTRE);
    const int first = int(from - characters.begin());
    for (int begin = 0; int last : ends) {
      text.lines.push_back({first + begin, last - begin});
      begin = last;
    }
    from = next;
  }
  if (characters.empty() || characters.back().code == '\n') text.lines.push_back({int(characters.size()), 0});
}

// Leaves out what has no room, and ends in "…" instead.
void Shorten(TextLayout& text, const TextStyle& style, float width) {
  auto& [characters, lines, size, cut] = text;
  if (style.lines > 0 && int(lines.size()) > style.lines) {
    cut = true;
    lines.resize(size_t(style.lines));
    auto& last = lines.back();
    if (style.dots)
      last.count = int(characters.size()) - last.first;  // the end that it had doesn't matter now
    const auto feed = std::ranges::find(In(text, last), U'\n', &Character::code);
    last.count = int(feed - In(text, last).begin());
    characters.resize(size_t(last.first + last.count));
  }
  auto& last = lines.back();
  float used = WidthOf(In(text, last));
  cut |= style.dots && !style.wrap && width > 0 && used > width + 1;
  if (!cut || !style.dots || characters.empty()) return;
  Character dots = characters.back();
  dots.code = U'…';
  dots.visible = true;
  dots.x = 0;
  dots.advance = Fonts::Advance(dots.code, dots.size, dots.weight);
  for (; last.count > 0 && used + dots.advance > width; --last.count) {
    used -= characters.back().advance;
    characters.pop_back();
  }
  characters.push_back(dots);
  ++last.count;
}

void PlaceLines(TextLayout& text, const TextStyle& style, float width) {
  auto& [characters, lines, size, cut] = text;
  for (auto& line : lines) {
    const auto row = In(text, line);
    const float tallest = row.empty() ? style.size : std::ranges::max(row, {}, &Character::size).size;
    if (&line == &lines.front())  // what is raised above it needs room; later lines have their spacing
      for (auto& c : row) size.h = std::max(size.h, std::round(c.size - c.baseline - tallest));
    line.y = size.h;
    line.height = std::round(tallest * style.lineHeight);
    size.h += line.height;

    auto shown = row;
    while (style.align != Align::LEFT && !shown.empty() && shown.back().code == ' ')
      shown = shown.first(shown.size() - 1);
    line.width = WidthOf(shown);
    size.w = std::max(size.w, std::ceil(line.width));
    if (width > 0 && style.align != Align::LEFT)
      line.x = (width - line.width) / (style.align == Align::CENTRE ? 2 : 1);

    const float middle = line.y + line.height / 2;
    float x = line.x;
    for (auto& c : row) {
      const bool isSymbol = c.code >= 0xe000 && c.code < 0xf900;  // these fill their square
      c.baseline = isSymbol ? middle + c.size * .5f : c.baseline + middle + tallest * .36f;
      c.line = int(&line - lines.data());
      c.x += x;
      x += c.advance;
    }
  }
}
}  // namespace

TextLayout::TextLayout(const std::string& text, const TextStyle& style, float width)
    : characters(Reader(style).Read(text)) {
  BreakIntoLines(*this, style, width);
  Shorten(*this, style, width);
  PlaceLines(*this, style, width);
}
}  // namespace Engine
