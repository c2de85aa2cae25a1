// Fonts, and texts laid out in lines: Japanese line breaks, tags, a spare font for rare characters.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Draw/Paint.h"

namespace Engine {
ENUM(Weight, MEDIUM, BOLD, EXTRA, ICONS)
ENUM(Align, LEFT, CENTRE, RIGHT, AUTO)  // AUTO: short texts in the middle, long ones to the left
// What happens to a text that does not fit: it runs on, is cut, ends in "…", or gets smaller (to 70 %, then
// "…").
ENUM(Overflow, SHOW, CUT, DOTS, SHRINK)

struct TextStyle {
  float size = 28;
  Weight weight = Weight::MEDIUM;
  Align align = Align::LEFT;
  bool wrap = true;
  int lines = 0;             // at most; 0: any
  float lineHeight = 1.35f;  // parts of the size
  float spacing = 0;         // between characters, in hundredths of the size
  bool dots = true;          // ends in "…" when lines are left out
  bool operator==(const TextStyle&) const = default;
};

// A text broken into lines, each character with its place. Tags: <color=#RRGGBB[AA]>, <color=red>,
// <alpha=#AA>, <size=24>, <size=80%>, <size=+4>, <b>, <u>, <s>, <space=10>, <voffset=4>, <mspace=20>, <br>,
// <sprite name=…> (a symbol); further ones that rich text knows are dropped, and unclosed ones hold to the
// end. A "<" that begins no such tag is text.
class TextLayout {
 public:
  struct Character {
    char32_t code = 0;
    float x = 0, baseline = 0, advance = 0, size = 0;
    Weight weight = Weight::MEDIUM;
    bool coloured = false;  // else the label's colour holds
    bool visible = true;    // spaces and line feeds are not
    bool under = false, through = false;
    Color color;
    int line = 0;
  };
  struct Line {
    int first = 0, count = 0;
    float x = 0, y = 0, width = 0, height = 0;
  };
  TextLayout() = default;
  TextLayout(const std::string& text, const TextStyle& style, float width);  // 0: as wide as it gets
  std::vector<Character> characters;
  std::vector<Line> lines;
  Size size;
  bool cut = false;  // something was left out

  struct Look {
    Color color, outline;
    float outlineWidth = 0;
    int visible = -1;                            // how many characters; -1: all
    const std::vector<Color>* colors = nullptr;  // by character
  };
  void Paint(Painter& painter, Vector2 at, const Look& look) const;
};

// The characters without tags.
std::string WithoutTags(const std::string& text);
std::string Symbol(const std::string& name);  // a picture of the symbol font, as text; empty if it has none

class Fonts {
 public:
  static float Advance(char32_t code, float size, Weight weight);
};
}  // namespace Engine
