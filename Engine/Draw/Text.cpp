#include "Engine/Draw/Text.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <atomic>
#include <cmath>
#include <fstream>
#include <map>
#include <stdexcept>
#include <unordered_map>

#include "Engine/Data/Text.h"

namespace Engine {
namespace {
enum Face { MEDIUM, BOLD, EXTRA, ICONS, SPARE, SPARE_BOLD, FACES };
constexpr struct {
  const char *file, *package;
} FONTS[] = {{"opentype/mplus/Mplus1-Medium.otf", "fonts-mplus"},
             {"opentype/mplus/Mplus1-Bold.otf", "fonts-mplus"},
             {"opentype/mplus/Mplus1-ExtraBold.otf", "fonts-mplus"},
             {"truetype/material-design-icons-iconfont/MaterialIcons-Regular.ttf",
              "fonts-material-design-icons-iconfont"},
             {"truetype/vlgothic/VL-PGothic-Regular.ttf", "fonts-vlgothic"},
             {"truetype/vlgothic/VL-PGothic-Regular.ttf", "fonts-vlgothic"}};
struct Glyph {
  Mask mask;
  int left = 0, top = 0;
  float advance = 0;
};
// Control characters, joiners, marks of direction and the like, which fonts draw as boxes.
bool IsInvisible(char32_t code) {
  return (code >= 0x7F && code < 0xA0) || (code >= 0x200B && code <= 0x200F) ||
         (code >= 0x202A && code <= 0x202E) || (code >= 0x2060 && code <= 0x206F) ||
         (code >= 0xFE00 && code <= 0xFE0F) || code == 0xFEFF;
}
struct Library {
  FT_Library library = nullptr;
  FT_Stroker stroker = nullptr;
  FT_Face faces[FACES] = {};
  std::unordered_map<uint64_t, Glyph> glyphs;
  std::unordered_map<uint32_t, uint8_t> faceOf;  // by character and weight
  std::map<std::string, std::string, std::less<>> symbols;

  ~Library() {
    for (auto f : faces)
      if (f) FT_Done_Face(f);
    if (stroker) FT_Stroker_Done(stroker);
    if (library) FT_Done_FreeType(library);
  }
  bool OpenFile(Face face, const char* file) {
    return !FT_New_Face(library, (std::string("/usr/share/fonts/") + file).c_str(), 0, &faces[face]);
  }
  static void TellMissing(Face face) {
    static std::atomic<int> told = 0;
    if (!(told.fetch_or(1 << face) & 1 << face))
      std::fprintf(stderr, "The package %s is missing: texts look different without it.\n",
                   FONTS[face].package);
  }
  FT_Face Open(Face face) {
    if (faces[face]) return faces[face];
    if (!library && (FT_Init_FreeType(&library) || FT_Stroker_New(library, &stroker)))
      throw std::runtime_error("fonts cannot be opened");
    if (!OpenFile(face, FONTS[face].file)) TellMissing(face);
    for (auto& other : FONTS)  // better another look than no words
      if (!faces[face]) OpenFile(face, other.file);
    if (!faces[face]) throw std::runtime_error("there is no font to write with");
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
  // The stroker turns a counter that is smaller than the border inside out, which leaves a hole.
  static void CloseCounters(const FT_Outline& letter, const FT_Outline& border, float width) {
    if (letter.n_contours != border.n_contours) return;
    std::vector<Vector2> loops;  // the area, negative in one direction, and the length of each
    float whole = 0;
    for (int i = 0, first = 0; i < letter.n_contours; first = letter.contours[i++] + 1) {
      Vector2 loop;
      for (int k = first, last = letter.contours[i]; k <= last; ++k) {
        const FT_Vector a = letter.points[k], b = letter.points[k == last ? first : k + 1];
        loop.x += float(a.x * b.y - b.x * a.y) / 2;
        loop.y += std::hypot(float(b.x - a.x), float(b.y - a.y));
      }
      loops.push_back(loop);
      whole += loop.x;
    }
    for (int i = 0, first = 0; i < border.n_contours; first = border.contours[i++] + 1)
      if (loops[size_t(i)].x * whole < 0 && 2 * std::abs(loops[size_t(i)].x) < width * loops[size_t(i)].y)
        std::fill(border.points + first, border.points + border.contours[i] + 1, border.points[first]);
  }
  // The font's dots stand at the foot of the line, as in Latin texts.
  static void CentreOnLine(FT_Outline& dots, int size) {
    constexpr float CENTRE_OF_KANJI = .38f;
    FT_BBox box;
    FT_Outline_Get_CBox(&dots, &box);
    const float rise = CENTRE_OF_KANJI * float(size) - float(box.yMin + box.yMax) / 128;
    FT_Outline_Translate(&dots, 0, std::lround(rise) * 64);
  }
  void Draw(Glyph& g, Face face, char32_t code, int size, int outline) {
    if (IsInvisible(code)) return;
    FT_Face f = Open(face);
    FT_Set_Pixel_Sizes(f, 0, FT_UInt(size));
    if (FT_Load_Char(f, code, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return;
    g.advance = float(f->glyph->advance.x) / 64;
    if (face == SPARE_BOLD) FT_Outline_Embolden(&f->glyph->outline, size * 64 / 22);
    if (code == U'…') CentreOnLine(f->glyph->outline, size);
    FT_Glyph glyph;
    if (FT_Get_Glyph(f->glyph, &glyph)) return;
    if (outline) {
      FT_Stroker_Set(stroker, outline * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
      if (!FT_Glyph_StrokeBorder(&glyph, stroker, false, true))
        CloseCounters(f->glyph->outline, reinterpret_cast<FT_OutlineGlyph>(glyph)->outline, outline * 16.f);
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
}  // namespace

float Fonts::Advance(char32_t code, float size, Weight weight) {
  return Lib().Get(code, Pixels(size), weight, 0).advance;
}
std::string Symbol(const std::string& name) {
  auto& symbols = Lib().symbols;
  if (symbols.empty()) {  // lines such as: "done_all": f1b3,
    std::ifstream in("/usr/share/fonts-material-design-icons-iconfont/scss/_variables.scss");
    for (std::string line; std::getline(in, line);) {
      auto a = line.find('"'), b = line.find("\": ");
      if (a != line.npos && b != line.npos)
        AppendCharacter(symbols[line.substr(a + 1, b - a - 1)],
                        char32_t(std::stoul(line.substr(b + 3), nullptr, 16)));
    }
    symbols[""];  // without the table it is not read again
  }
  auto it = symbols.find(name);
  return it == symbols.end() ? "" : it->second;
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
