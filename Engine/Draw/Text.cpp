#include "Engine/Draw/Text.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <cmath>
#include <fstream>
#include <map>
#include <stdexcept>
#include <unordered_map>

#include "Engine/Draw/ColorText.h"

namespace Engine {
// ---------------------------------------------------------------- fonts
namespace {
enum Face { MEDIUM, BOLD, EXTRA, ICONS, SPARE, SPARE_BOLD, FACES };
struct Glyph {
  Mask mask;
  int left = 0, top = 0;
  float advance = 0;
};
struct Library {
  FT_Library library = nullptr;
  FT_Stroker stroker = nullptr;
  FT_Face faces[FACES] = {};
  std::unordered_map<uint64_t, Glyph> glyphs;
  std::unordered_map<uint32_t, uint8_t> faceOf;  // by character and weight
  std::map<std::string, std::string, std::less<>> symbols;

  ~Library() { Close(); }
  void Close() {
    glyphs.clear();
    faceOf.clear();
    for (auto& f : faces)
      if (f) FT_Done_Face(std::exchange(f, nullptr));
    if (stroker) FT_Stroker_Done(std::exchange(stroker, nullptr));
    if (library) FT_Done_FreeType(std::exchange(library, nullptr));
  }
  FT_Face Open(Face face) {
    if (faces[face]) return faces[face];
    if (!library && (FT_Init_FreeType(&library) || FT_Stroker_New(library, &stroker)))
      throw std::runtime_error("fonts cannot be opened");
    static const char* const files[] = {"opentype/mplus/Mplus1-Medium.otf",
                                        "opentype/mplus/Mplus1-Bold.otf",
                                        "opentype/mplus/Mplus1-ExtraBold.otf",
                                        "truetype/material-design-icons-iconfont/MaterialIcons-Regular.ttf",
                                        "truetype/vlgothic/VL-PGothic-Regular.ttf",
                                        "truetype/vlgothic/VL-PGothic-Regular.ttf"};
    std::string path = std::string("/usr/share/fonts/") + files[face];
    if (FT_New_Face(library, path.c_str(), 0, &faces[face]))
      throw std::runtime_error("font not found: " + path);
    return faces[face];
  }
  Face FaceOf(char32_t code,
              Weight weight) {  // rare kanji and signs come from the spare font of the same design
    if (weight == Weight::ICONS || (code >= 0xe000 && code < 0xf900)) return ICONS;
    Face own = Face(int(weight));
    if (code < 0x80) return own;
    auto [it, fresh] = faceOf.try_emplace(uint32_t(code) << 3 | uint32_t(weight), own);
    if (fresh && !FT_Get_Char_Index(Open(own), code) && FT_Get_Char_Index(Open(SPARE), code))
      it->second = own == MEDIUM ? SPARE : SPARE_BOLD;
    return Face(it->second);
  }
  const Glyph& Get(char32_t code, int size, Weight weight, int outline) {
    Face face = FaceOf(code, weight);
    uint64_t key = uint64_t(code) << 32 | uint64_t(outline) << 20 | uint64_t(size) << 4 | face;
    auto [it, fresh] = glyphs.try_emplace(key);
    if (fresh) Draw(it->second, face, code, size, outline);
    return it->second;
  }
  void Draw(Glyph& g, Face face, char32_t code, int size, int outline) {
    FT_Face f = Open(face);
    FT_Set_Pixel_Sizes(f, 0, FT_UInt(size));
    if (FT_Load_Char(f, code, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return;
    g.advance = float(f->glyph->advance.x) / 64;
    if (face == SPARE_BOLD) FT_Outline_Embolden(&f->glyph->outline, size * 64 / 22);
    FT_Glyph glyph;
    if (FT_Get_Glyph(f->glyph, &glyph)) return;
    if (outline) {
      FT_Stroker_Set(stroker, outline * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
      FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    }
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
      auto* bitmap = reinterpret_cast<FT_BitmapGlyph>(glyph);
      auto& b = bitmap->bitmap;
      g.left = bitmap->left;
      g.top = bitmap->top;
      g.mask.width = int(b.width);
      g.mask.height = int(b.rows);
      if (b.width && b.rows) {
        g.mask.cover.resize(size_t(b.width) * b.rows + 4);  // the painter reads four at a time
        for (unsigned y = 0; y < b.rows; ++y)
          std::copy_n(b.buffer + ptrdiff_t(y) * b.pitch, b.width, &g.mask.cover[size_t(y) * b.width]);
      }
    }
    FT_Done_Glyph(glyph);
  }
};
Library& Lib() {
  static thread_local Library all;  // pictures with words in them are painted in the background
  return all;
}
int Pixels(float size) { return std::clamp(int(std::lround(size)), 1, 2000); }

std::string Utf8(char32_t c) {
  std::string s;
  if (c < 0x80)
    s += char(c);
  else if (c < 0x800)
    s += {char(0xC0 | c >> 6), char(0x80 | (c & 63))};
  else if (c < 0x10000)
    s += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 63)), char(0x80 | (c & 63))};
  else
    s += {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 63)), char(0x80 | (c >> 6 & 63)),
          char(0x80 | (c & 63))};
  return s;
}
char32_t Next(const std::string& s,
              size_t& i) {  // a broken sequence gives U+FFFD and goes on behind its first byte
  auto at = [&](size_t k) { return k < s.size() ? uint8_t(s[k]) : 0; };
  uint8_t c = at(i++);
  int more = c < 0x80 ? 0 : c >> 5 == 6 ? 1 : c >> 4 == 14 ? 2 : c >> 3 == 30 ? 3 : -1;
  if (more < 0) return 0xfffd;
  char32_t code = more ? c & (0x3f >> more) : c;
  for (int k = 0; k < more; ++k) {
    if ((at(i + k) & 0xc0) != 0x80) return 0xfffd;
    code = code << 6 | (at(i + k) & 0x3f);
  }
  i += more;
  return code;
}
}  // namespace

float Fonts::Advance(char32_t code, float size, Weight weight) {
  return Lib().Get(code, Pixels(size), weight, 0).advance;
}
void Fonts::Reset() { Lib().Close(); }
std::string Symbol(const std::string& name) {
  auto& symbols = Lib().symbols;
  if (symbols.empty()) {  // lines such as: "done_all": f1b3,
    std::ifstream in("/usr/share/fonts-material-design-icons-iconfont/scss/_variables.scss");
    for (std::string line; std::getline(in, line);) {
      auto a = line.find('"'), b = line.find("\": ");
      if (a != line.npos && b != line.npos)
        symbols[line.substr(a + 1, b - a - 1)] = Utf8(char32_t(std::stoul(line.substr(b + 3), nullptr, 16)));
    }
    if (symbols.empty()) throw std::runtime_error("the table of the symbol font is missing");
  }
  auto it = symbols.find(name);
  return it == symbols.end() ? "" : it->second;
}

// ---------------------------------------------------------------- tags
namespace {
struct Tag {
  std::string_view name, value;
  bool closes = false;
  size_t end = 0;  // behind it
};
bool ReadTag(const std::string& s, size_t at, Tag& tag) {
  size_t end = s.find_first_of("<>", at + 1);
  if (end == s.npos || s[end] != '>' || end - at < 2) return false;
  std::string_view in(s.data() + at + 1, end - at - 1);
  tag.closes = in[0] == '/';
  if (tag.closes) in.remove_prefix(1);
  tag.end = end + 1;
  if (!in.empty() && in[0] == '#') {  // <#FF0000>
    tag.name = "color";
    tag.value = in;
    return in.size() == 7 || in.size() == 9;
  }
  size_t cut = in.find_first_of("= ");
  tag.name = in.substr(0, cut);
  tag.value = cut == in.npos ? std::string_view() : in.substr(cut + 1);
  if (tag.value.starts_with("name=")) tag.value.remove_prefix(5);
  if (tag.value.size() > 1 && tag.value[0] == '"') tag.value = tag.value.substr(1, tag.value.size() - 2);
  static constexpr std::string_view known[] = {
      "color",  "size",        "b",       "u",        "s",       "alpha",       "br",     "space",
      "sprite", "i",           "style",   "align",    "voffset", "mspace",      "cspace", "nobr",
      "font",   "line-height", "mark",    "material", "link",    "indent",      "margin", "pos",
      "sub",    "sup",         "noparse", "width",    "rotate",  "line-indent", "quad",   "font-weight"};
  return std::find(std::begin(known), std::end(known), tag.name) != std::end(known);
}
bool ReadColor(std::string_view text, Color& color) {
  auto parsed = ParseColor(text);
  if (parsed) color = *parsed;
  return parsed.has_value();
}
float Number(std::string_view v) {
  float n = 0, part = 0;
  bool minus = !v.empty() && v[0] == '-';
  for (char c : v)
    if (c == '.')
      part = 1;
    else if (c >= '0' && c <= '9') {
      n = n * 10 + float(c - '0');
      part *= 10;
    } else if (c != '+' && c != '-')
      break;
  if (part > 1) n /= part;
  return minus ? -n : n;
}
bool Among(char32_t c, std::u32string_view set) { return set.find(c) != set.npos; }
bool NeverFirst(char32_t c) {
  return Among(c,
               U"、。，．・：；？！ー）」』】〕｝》〉゛゜ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々…‥％］｝≫"
               U"＞’”ヵヶ－＝‐～〜,.!?)]}%:;-=");
}
bool NeverLast(char32_t c) { return Among(c, U"（「『【〔｛《〈［≪＜‘“([{"); }
}  // namespace

std::string WithoutTags(const std::string& text) {
  std::string out;
  Tag tag;
  for (size_t i = 0; i < text.size();)
    if (text[i] == '<' && ReadTag(text, i, tag)) {
      if (tag.name == "br") out += '\n';
      i = tag.end;
    } else
      out += text[i++];
  return out;
}

// ---------------------------------------------------------------- lines
TextLayout::TextLayout(const std::string& text, const TextStyle& style, float width) {
  std::vector<float> sizes{style.size};
  std::vector<Color> colors;
  float alpha = 1;
  int bold = 0, under = 0, through = 0;
  float rise = 0, cell = 0;     // above the line; the room of each character, if all have the same
  std::vector<Vector2> shifts;  // by character: right and up from its place in the line
  characters.reserve(text.size() / 2);
  auto add = [&](char32_t code) {
    Character c{.code = code, .size = sizes.back(), .weight = style.weight};
    if (!colors.empty() || alpha < 1) {
      c.coloured = !colors.empty();
      if (c.coloured) c.color = colors.back();
      c.color.a = uint8_t(c.color.a * alpha);
    }
    if (style.weight == Weight::MEDIUM && (bold > 0 || c.coloured)) c.weight = Weight::BOLD;  // for contrast
    c.under = under > 0;
    c.through = through > 0;
    c.visible = code > 32 && code != 0x3000;
    c.advance = code == '\n' ? 0 : Fonts::Advance(code, c.size, c.weight) + style.spacing * c.size / 100;
    shifts.push_back({cell > 0 ? (cell - c.advance) / 2 : 0, rise});
    if (cell > 0) c.advance = cell;
    characters.push_back(c);
  };
  Tag tag;
  for (size_t i = 0; i < text.size();) {
    if (!style.tags || text[i] != '<' || !ReadTag(text, i, tag)) {
      if (char32_t code = Next(text, i); code != '\r') add(code);
      continue;
    }
    i = tag.end;
    auto pop = [](auto& list, size_t least) {
      if (list.size() > least) list.pop_back();
    };
    auto length = [&] { return Number(tag.value) * (tag.value.ends_with("em") ? sizes.back() : 1); };
    if (tag.name == "color") {
      if (Color c; tag.closes)
        pop(colors, 0);
      else if (ReadColor(tag.value, c))
        colors.push_back(c);
    } else if (tag.name == "size") {
      float n = Number(tag.value);
      if (tag.closes)
        pop(sizes, 1);
      else if (!tag.value.empty() && tag.value.back() == '%')
        sizes.push_back(sizes.back() * n / 100);
      else
        sizes.push_back(!tag.value.empty() && (tag.value[0] == '+' || tag.value[0] == '-') ? sizes.back() + n
                                                                                           : n);
      sizes.back() = std::clamp(sizes.back(), 1.f, 500.f);
    } else if (tag.name == "alpha") {
      Color c;
      alpha =
          !tag.closes && ReadColor("#0000" + std::string(tag.value.substr(tag.value.size() > 1)) + "00", c)
              ? float(c.b) / 255
              : 1;
    } else if (tag.name == "b")
      bold += tag.closes ? -1 : 1;
    else if (tag.name == "u")
      under += tag.closes ? -1 : 1;
    else if (tag.name == "s")
      through += tag.closes ? -1 : 1;
    else if (tag.name == "br")
      add('\n');
    else if (tag.name == "voffset")
      rise = length();
    else if (tag.name == "mspace")
      cell = length();
    else if (tag.name == "space") {
      add(' ');
      characters.back().advance = length();
    } else if (tag.name == "sprite")
      if (std::string symbol = Symbol(std::string(tag.value)); !symbol.empty()) {
        size_t at = 0;
        add(Next(symbol, at));
      }
  }

  // Lines break between Japanese characters, never inside a Latin word, before closing or behind opening
  // marks.
  int n = int(characters.size()), from = 0;
  auto end = [&](int to) {
    lines.push_back({from, to - from});
    from = to;
  };
  if (style.wrap && width > 0) {
    float x = 0;
    for (int i = 0; i < n;) {
      int next = i + 1;
      float w = characters[i].advance;
      auto latin = [&](int k) { return characters[k].code > 32 && characters[k].code < 0x250; };
      if (characters[i].code != '\n')
        while (next < n && characters[next].code != '\n' &&
               ((latin(next - 1) && latin(next)) || NeverLast(characters[next - 1].code) ||
                NeverFirst(characters[next].code)))
          w += characters[next++].advance;
      if (i > from && x + w > width + .5f && characters[i].code != ' ') {
        end(i);
        x = 0;
      }
      if (w > width + .5f && next - i > 1)  // longer than a line: anywhere
        for (int k = i; k < next; ++k) {
          if (k > from && x + characters[k].advance > width + .5f) {
            end(k);
            x = 0;
          }
          x += characters[k].advance;
        }
      else
        x += w;
      if (characters[i].code == '\n') {
        end(i + 1);
        x = 0;
      }
      i = next;
    }
  } else
    for (int i = 0; i < n; ++i)
      if (characters[i].code == '\n') end(i + 1);
  if (from < n || lines.empty() || characters.back().code == '\n') end(n);

  if (style.lines > 0 && int(lines.size()) > style.lines) {
    cut = true;
    lines.resize(size_t(style.lines));
    auto& last = lines.back();
    last.count -= last.count && characters[last.first + last.count - 1].code == '\n';
    characters.resize(size_t(last.first + last.count));
  }
  auto measure = [&](Line& l) {
    l.width = 0;
    for (int i = l.first; i < l.first + l.count; ++i) l.width += characters[i].advance;
  };
  measure(lines.back());
  if (style.dots && (cut || (!style.wrap && width > 0 && lines.back().width > width + 1)) &&
      !characters.empty()) {
    cut = true;
    Character dots = characters.back();
    dots.code = U'…';
    dots.visible = true;
    dots.advance = Fonts::Advance(dots.code, dots.size, dots.weight);
    auto& l = lines.back();
    while (l.count > 0 && l.width + dots.advance > width) {
      l.width -= characters.back().advance;
      characters.pop_back();
      --l.count;
    }
    characters.push_back(dots);
    ++l.count;
  }

  float y = 0;
  for (auto& l : lines) {
    float tallest = 0;
    measure(l);
    while (l.count && style.align != Align::LEFT && characters[l.first + l.count - 1].code == ' ')
      l.width -= characters[l.first + --l.count].advance;
    for (int i = l.first; i < l.first + l.count; ++i) tallest = std::max(tallest, characters[i].size);
    if (tallest == 0) tallest = style.size;
    shifts.resize(characters.size());
    if (&l == &lines.front())  // what is raised above it needs room; later lines have their spacing
      for (int i = l.first; i < l.first + l.count; ++i)
        y = std::max(y, std::round(shifts[i].y + characters[i].size - tallest));
    l.y = y;
    l.height = std::round(tallest * style.lineHeight);
    float baseline = y + l.height / 2 + tallest * .36f;
    float x = 0;
    for (int i = l.first; i < l.first + l.count; ++i) {
      auto& c = characters[i];
      c.x = x + shifts[i].x;
      c.baseline = baseline - shifts[i].y;
      if (c.code >= 0xe000 && c.code < 0xf900)
        c.baseline = y + l.height / 2 + c.size * .5f;  // symbols fill their square
      c.line = int(&l - lines.data());
      x += c.advance;
    }
    y += l.height;
    size.w = std::max(size.w, l.width);
  }
  size.h = y;
  if (width > 0 && style.align != Align::LEFT)
    for (auto& l : lines) {
      l.x = style.align == Align::CENTRE ? (width - l.width) / 2 : width - l.width;
      for (int i = l.first; i < l.first + l.count; ++i) characters[i].x += l.x;
    }
  size.w = std::ceil(size.w);
}

void TextLayout::Paint(Painter& painter, Vector2 at, const Look& look) const {
  int n = look.visible < 0 ? int(characters.size()) : std::min(int(characters.size()), look.visible);
  // Shown much larger or smaller, glyphs are drawn at that size instead of being stretched.
  float zoom = std::hypot(painter.at.a, painter.at.b);
  float k = zoom > 1.25f || zoom < .8f ? std::clamp(zoom, .1f, 8.f) : 1;
  int outline = int(std::lround(std::min(look.outlineWidth * k, 60.f) * 4));
  auto& fonts = Lib();
  auto color = [&](int i) {
    auto& c = characters[i];
    Color shown = c.coloured ? c.color.Alpha(c.color.a * look.color.a / 65025.f)
                             : look.color.Alpha(look.color.a * c.color.a / 65025.f);
    return look.colors && i < int(look.colors->size()) ? (*look.colors)[i] : shown;
  };
  for (int pass = outline && look.outline.a ? 0 : 1; pass < 2; ++pass)
    for (int i = 0; i < n; ++i) {
      auto& c = characters[i];
      Color shown = color(i);
      if (!shown.a) continue;
      float x = at.x + std::round(c.x), y = at.y + std::round(c.baseline);
      if (pass && (c.under || c.through) && c.advance > 0)
        painter.Fill({x, y - (c.through ? c.size * .34f : -c.size * .08f), std::ceil(c.advance),
                      std::max(1.f, std::round(c.size / 14))},
                     shown);
      if (!c.visible) continue;
      const Glyph& g = fonts.Get(c.code, Pixels(c.size * k), c.weight, pass ? 0 : outline);
      if (!pass) shown = look.outline.Alpha(look.outline.a / 255.f * shown.a / 255.f);
      painter.Stamp(g.mask, {x + float(g.left) / k, y - float(g.top) / k}, 1 / k, shown);
    }
}
}  // namespace Engine
