#include "Engine/Draw/Paint.h"

#include <SDL.h>
#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <map>
#include <tuple>
namespace Engine {
static SDL_Renderer* R;
static std::map<std::string, std::string> iconCode;

static std::string Utf8(uint32_t c) {
  std::string s;
  if (c < 0x80)
    s += char(c);
  else if (c < 0x800) {
    s += char(0xC0 | c >> 6);
    s += char(0x80 | (c & 63));
  } else if (c < 0x10000) {
    s += char(0xE0 | c >> 12);
    s += char(0x80 | (c >> 6 & 63));
    s += char(0x80 | (c & 63));
  } else {
    s += char(0xF0 | c >> 18);
    s += char(0x80 | (c >> 12 & 63));
    s += char(0x80 | (c >> 6 & 63));
    s += char(0x80 | (c & 63));
  }
  return s;
}
void OpenPaint(SDL_Renderer* r) {
  R = r;
  TTF_Init();
  std::ifstream f("/usr/share/fonts-material-design-icons-iconfont/scss/_variables.scss");
  for (std::string l; std::getline(f, l);) {
    auto a = l.find('"'), b = l.find("\": ");
    if (a != l.npos && b != l.npos)
      iconCode[l.substr(a + 1, b - a - 1)] = Utf8(std::stoul(l.substr(b + 3), nullptr, 16));
  }
}

// ---- fonts and text
static TTF_Font* Font(Weight w, int size, int outline = 0) {
  static std::map<std::tuple<int, int, int>, TTF_Font*> cache;
  auto& f = cache[{w, size, outline}];
  if (!f) {
    static const char* file[] = {
        "/usr/share/fonts/opentype/mplus/Mplus1-Medium.otf",
        "/usr/share/fonts/opentype/mplus/Mplus1-Bold.otf",
        "/usr/share/fonts/opentype/mplus/Mplus1-ExtraBold.otf",
        "/usr/share/fonts/truetype/material-design-icons-iconfont/MaterialIcons-Regular.ttf",
        "/usr/share/fonts/truetype/vlgothic/VL-PGothic-Regular.ttf",
        "/usr/share/fonts/truetype/vlgothic/VL-PGothic-Regular.ttf"};
    f = TTF_OpenFont(file[w], size);
    if (!f) {
      std::fprintf(stderr, "font %s\n", TTF_GetError());
      std::exit(1);
    }
    TTF_SetFontHinting(f, TTF_HINTING_LIGHT);
    if (outline) TTF_SetFontOutline(f, outline);
    if (w == SpareBold) TTF_SetFontStyle(f, TTF_STYLE_BOLD);
  }
  return f;
}
struct Tex {
  SDL_Texture* t = nullptr;
  int w = 0, h = 0;
};
static Tex& Glyphs(const std::string& s, Weight w, int size, int outline) {
  static std::map<std::tuple<std::string, int, int, int>, Tex> cache;
  auto& t = cache[{s, w, size, outline}];
  if (!t.t && !s.empty()) {
    SDL_Surface* f = TTF_RenderUTF8_Blended(Font(w, size, outline), s.c_str(), {255, 255, 255, 255});
    if (!f) return t;
    t = {SDL_CreateTextureFromSurface(R, f), f->w, f->h};
    SDL_SetTextureBlendMode(t.t, SDL_BLENDMODE_BLEND);
    SDL_FreeSurface(f);
  }
  return t;
}
float TextWidth(const std::string& s, float size, Weight w) {
  static std::map<std::tuple<std::string, int, int>, int> cache;
  auto [it, fresh] = cache.try_emplace({s, int(size), w}, 0);
  if (fresh) TTF_SizeUTF8(Font(w, int(size)), s.c_str(), &it->second, nullptr);
  return float(it->second);
}
struct Span {
  std::string s;
  float size;
  Color c;
  Weight w;
  float x;
  float width;
};
struct Line {
  std::vector<Span> spans;
  float w = 0, size = 0;
};
static const char* kNoStart =
    "、。，．・：；？！ー）」』】〕｝》〉゛゜ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々…‥％,.!?)]}%";
static const char* kNoEnd = "（「『【〔｛《〈([{";
// Rich text: <color=#RRGGBB[AA]>, <size=n>, <b>; lines break between Japanese characters, never inside a
// Latin word, never before closing marks.
static std::vector<Line> Break(const std::string& text, const TextStyle& st, float width) {
  std::vector<Line> out(1);
  struct Unit {
    std::string s;
    float size;
    Color c;
    Weight w;
    bool space;
  };
  std::vector<Unit> word;
  float wordW = 0;
  std::vector<float> sizes{st.size};
  std::vector<Color> cols{st.color};
  int bold = 0;
  auto put = [&](const Unit& u) {
    Line& l = out.back();
    l.size = std::max(l.size, u.size);
    if (!l.spans.empty() && l.spans.back().size == u.size && l.spans.back().c == u.c &&
        l.spans.back().w == u.w)
      l.spans.back().s += u.s;
    else
      l.spans.push_back({u.s, u.size, u.c, u.w, 0, 0});
  };
  auto flush = [&] {
    if (word.empty()) return;
    if (st.wrap && width > 0 && out.back().w > 0 && out.back().w + wordW > width + .5f) out.emplace_back();
    for (auto& u : word) put(u);
    out.back().w += wordW;
    word.clear();
    wordW = 0;
  };
  bool glue = false, ascii = false;
  for (size_t i = 0; i < text.size();) {
    if (text[i] == '<') {
      size_t e = text.find('>', i);
      if (e != text.npos) {
        std::string tag = text.substr(i + 1, e - i - 1);
        i = e + 1;
        if (tag.rfind("size=", 0) == 0)
          sizes.push_back(std::stof(tag.substr(5)) * st.size / 28);
        else if (tag == "/size" && sizes.size() > 1)
          sizes.pop_back();
        else if (tag.rfind("color=#", 0) == 0) {
          uint32_t v = std::stoul(tag.substr(7, 6), nullptr, 16);
          cols.push_back({uint8_t(v >> 16), uint8_t(v >> 8), uint8_t(v), 255});
        } else if (tag == "/color" && cols.size() > 1)
          cols.pop_back();
        else if (tag == "b")
          ++bold;
        else if (tag == "/b")
          --bold;
        continue;
      }
    }
    if (text[i] == '\n') {
      flush();
      out.emplace_back();
      glue = false;
      ++i;
      continue;
    }
    int n = (text[i] & 0x80) == 0 ? 1 : (text[i] & 0xE0) == 0xC0 ? 2 : (text[i] & 0xF0) == 0xE0 ? 3 : 4;
    std::string ch = text.substr(i, n);
    i += n;
    bool a = n == 1 && ch != " ";
    bool stick = glue || (a && ascii) || std::strstr(kNoStart, ch.c_str());
    if (!stick) flush();
    Weight w = bold > 0 || (cols.size() > 1 && st.weight == Medium)
                   ? Bold
                   : st.weight;  // coloured words are bold, for contrast
    if (w != Icons && n > 1) {   // rare kanji and signs come from the spare font of the same design
      uint32_t cp = n == 2 ? ch[0] & 31 : n == 3 ? ch[0] & 15 : ch[0] & 7;
      for (int k = 1; k < n; ++k) cp = cp << 6 | (ch[k] & 63);
      if (!TTF_GlyphIsProvided32(Font(w, 28), cp)) w = w == Medium ? Spare : SpareBold;
    }
    word.push_back({ch, sizes.back(), cols.back(), w, ch == " "});
    wordW += TextWidth(ch, sizes.back(), w);
    ascii = a;
    glue = std::strstr(kNoEnd, ch.c_str()) != nullptr;
  }
  flush();
  for (auto& l : out) {
    float x = 0;
    if (l.size == 0) l.size = st.size;
    for (auto& s : l.spans) {
      s.x = x;
      s.width = TextWidth(s.s, s.size, s.w);
      x += s.width;
    }
    l.w = x;
  }
  if (st.lines && int(out.size()) > st.lines) {
    out.resize(st.lines);
    auto& l = out.back();
    if (!l.spans.empty()) {
      auto& s = l.spans.back();
      while (!s.s.empty() && s.x + TextWidth(s.s + "…", s.size, s.w) > width) {
        size_t k = s.s.size() - 1;
        while (k && (s.s[k] & 0xC0) == 0x80) --k;
        s.s.resize(k);
      }
      s.s += "…";
      s.width = TextWidth(s.s, s.size, s.w);
      l.w = s.x + s.width;
    }
  }
  return out;
}
static float Height(const std::vector<Line>& ls, const TextStyle& t) {
  float h = 0;
  for (auto& l : ls) h += std::round(l.size * t.lead);
  return h;
}
static View view;
void SetView(View v) { view = v; }
static SDL_Rect OnScreen(const SDL_Rect& d) {
  if (view.scale == 1) return d;
  int x = int(std::round(d.x * view.scale + view.x)), y = int(std::round(d.y * view.scale + view.y));
  return {x, y, int(std::round((d.x + d.w) * view.scale + view.x)) - x,
          int(std::round((d.y + d.h) * view.scale + view.y)) - y};
}
static void Copy(SDL_Texture* t, const SDL_Rect* s, const SDL_Rect& d) {
  SDL_Rect on = OnScreen(d);
  if (on.w > 0 && on.h > 0) SDL_RenderCopy(R, t, s, &on);
}
static void Fill(const SDL_Rect& d) {
  SDL_Rect on = OnScreen(d);
  SDL_RenderFillRect(R, &on);
}
void PaintText(const std::string& text, TextStyle st, Rect r, uint8_t alpha) {
  auto ls = Break(text, st, r.w);
  if (!st.wrap && ls.size() == 1 && ls[0].w > r.w + 1 &&
      r.w > 20) {  // squeeze to 70 %, then cut with an ellipsis
    float k = std::max(.7f, r.w / ls[0].w);
    st.size = std::floor(st.size * k);
    ls = Break(text, st, r.w);
    if (ls[0].w > r.w + 2) {
      st.wrap = true;
      st.lines = 1;
      ls = Break(text, st, r.w);
    }
  }
  float y = r.y + (r.h - Height(ls, st)) / 2;
  if (st.wrap && ls.size() > 1 && Height(ls, st) > r.h) y = r.y;
  for (auto& l : ls) {
    float lh = std::round(l.size * st.lead), x = r.x + (st.align == 1   ? (r.w - l.w) / 2
                                                        : st.align == 2 ? r.w - l.w
                                                                        : 0);
    for (int pass = st.outline.a ? 0 : 1; pass < 2; ++pass)
      for (auto& s : l.spans) {
        int o = pass ? 0 : std::max(2, int(s.size / 9));
        Tex& t = Glyphs(s.s, s.w, int(s.size), o);
        if (!t.t) continue;
        Color c = pass ? s.c : st.outline;
        SDL_SetTextureColorMod(t.t, c.r, c.g, c.b);
        SDL_SetTextureAlphaMod(t.t, uint8_t(c.a * alpha / 255));
        float base = y + lh / 2 + l.size * .36f;
        int asc = TTF_FontAscent(Font(s.w, int(s.size)));
        Copy(t.t, nullptr,
             {int(std::round(x + s.x)) - o,
              int(std::round(s.w == Icons ? y + (lh - t.h) / 2 : base - asc)) - o, t.w, t.h});
      }
    y += lh;
  }
}

// ---- boxes: baked once from a distance function; gradients as three slices, flat ones as nine
static Tex& Bake(const BoxStyle& b, int w, int h, int m) {
  static std::map<std::tuple<BoxStyle, int, int>, Tex> cache;
  auto& t = cache[{b, w, h}];
  if (t.t) return t;
  int W = w + 2 * m, H = h + 2 * m;
  SDL_Surface* s = SDL_CreateRGBSurfaceWithFormat(0, W, H, 32, SDL_PIXELFORMAT_ARGB8888);
  float r = std::min({b.radius, w / 2.f, h / 2.f});
  auto sd = [&](float x, float y) {
    float qx = std::fabs(x - w / 2.f) - w / 2.f + r, qy = std::fabs(y - h / 2.f) - h / 2.f + r;
    return std::hypot(std::max(qx, 0.f), std::max(qy, 0.f)) + std::min(std::max(qx, qy), 0.f) - r;
  };
  for (int y = 0; y < H; ++y) {
    auto* row = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(s->pixels) + y * s->pitch);
    float ty = std::clamp((y - m + .5f) / h, 0.f, 1.f);
    float fr = b.top.r + (b.bottom.r - b.top.r) * ty, fg = b.top.g + (b.bottom.g - b.top.g) * ty,
          fb = b.top.b + (b.bottom.b - b.top.b) * ty, fa = (b.top.a + (b.bottom.a - b.top.a) * ty) / 255;
    for (int x = 0; x < W; ++x) {
      float px = x - m + .5f, py = y - m + .5f, d = sd(px, py), cov = std::clamp(.5f - d, 0.f, 1.f);
      float cr = fr, cg = fg, cb = fb, ca = fa;
      if (b.border > 0) {
        float k = std::clamp(d + b.border + .5f, 0.f, 1.f) * b.line.a / 255;
        cr += (b.line.r - cr) * k;
        cg += (b.line.g - cg) * k;
        cb += (b.line.b - cb) * k;
        ca = ca + (1 - ca) * k;
      }
      float a = ca * cov, sa = 0;
      if (b.shadow > 0) {
        float q = std::clamp(1 - (sd(px, py - b.drop) + b.shadow * .35f) / (b.shadow * 1.35f), 0.f, 1.f);
        sa = q * q * (3 - 2 * q) * b.shade.a / 255 * (1 - a);
      }
      float A = a + sa;
      auto mix = [&](float c, float sh) {
        return A > 0 ? uint32_t(std::clamp((c * a + sh * sa) / A, 0.f, 255.f) + .5f) : 0u;
      };
      row[x] = uint32_t(A * 255 + .5f) << 24 | mix(cr, b.shade.r) << 16 | mix(cg, b.shade.g) << 8 |
               mix(cb, b.shade.b);
    }
  }
  t = {SDL_CreateTextureFromSurface(R, s), W, H};
  SDL_SetTextureBlendMode(t.t, SDL_BLENDMODE_BLEND);
  SDL_FreeSurface(s);
  return t;
}
void PaintBox(Rect q, const BoxStyle& b, uint8_t alpha) {
  int x = int(std::round(q.x)), y = int(std::round(q.y)), w = int(std::round(q.x + q.w)) - x,
      h = int(std::round(q.y + q.h)) - y;
  if (w <= 0 || h <= 0) return;
  bool flat = b.top == b.bottom;
  if (flat && b.radius < 1 && b.border == 0 && b.shadow == 0) {
    SDL_SetRenderDrawBlendMode(R, SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(R, b.top.r, b.top.g, b.top.b, uint8_t(b.top.a * alpha / 255));
    SDL_Rect d{x, y, w, h};
    Fill(d);
    return;
  }
  int m = b.shadow > 0 ? int(b.shadow + std::fabs(b.drop)) + 1 : 1,
      e = int(std::ceil(std::max(b.radius, b.border))) + 1;
  int bw = std::min(w, 2 * e + 1), bh = flat ? std::min(h, 2 * e + 1) : h;
  Tex& t = Bake(b, bw, bh, m);
  SDL_SetTextureAlphaMod(t.t, alpha);
  SDL_SetTextureColorMod(t.t, 255, 255, 255);
  int cx[4] = {0, m + std::min(e, bw / 2), bw + m - std::min(e, bw / 2), bw + 2 * m},
      dx[4] = {x - m, x + std::min(e, bw / 2), x + w - std::min(e, bw / 2), x + w + m};
  int cy[4] = {0, m + std::min(e, bh / 2), bh + m - std::min(e, bh / 2), bh + 2 * m},
      dy[4] = {y - m, y + std::min(e, bh / 2), y + h - std::min(e, bh / 2), y + h + m};
  if (bh == h) {
    cy[1] = cy[2] = cy[3];
    dy[1] = dy[2] = dy[3];
  }
  if (bw == w) {
    cx[1] = cx[2] = cx[3];
    dx[1] = dx[2] = dx[3];
  }
  for (int j = 0; j < 3; ++j)
    for (int i = 0; i < 3; ++i) {
      SDL_Rect s{cx[i], cy[j], cx[i + 1] - cx[i], cy[j + 1] - cy[j]},
          d{dx[i], dy[j], dx[i + 1] - dx[i], dy[j + 1] - dy[j]};
      if (s.w > 0 && s.h > 0) {
        if (flat && i == 1 && j == 1 && b.top.a == 255 && alpha == 255) {
          SDL_SetRenderDrawBlendMode(R, SDL_BLENDMODE_NONE);
          SDL_SetRenderDrawColor(R, b.top.r, b.top.g, b.top.b, 255);
          Fill(d);
        } else
          Copy(t.t, &s, d);
      }
    }
}

Size TextSize(const std::string& text, const TextStyle& style, float width) {
  auto lines = Break(text, style, width);
  float w = 0;
  for (auto& l : lines) w = std::max(w, l.w);
  return {std::ceil(width > 0 ? std::min(w, width) : w), Height(lines, style)};
}
std::string Symbol(const std::string& name) {
  auto it = iconCode.find(name);
  if (it == iconCode.end()) throw std::out_of_range("no symbol named " + name);
  return it->second;
}
void Clear(Color c) {
  SDL_SetRenderDrawColor(R, c.r, c.g, c.b, 255);
  SDL_RenderClear(R);
}
}  // namespace Engine
