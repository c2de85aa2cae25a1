// Rich text in an element's rectangle.
#pragma once
#include "Engine/Draw/Text.h"
#include "Engine/Ui/Graphic.h"

namespace Engine {
ENUM(VerticalAlign, TOP, MIDDLE, BOTTOM)

class Label : public Graphic {
 public:
  HAS_FIELDS
  Label();
  std::string text;
  float fontSize = 28;
  Weight weight = Weight::MEDIUM;
  Align align = Align::LEFT;
  VerticalAlign vertical = VerticalAlign::MIDDLE;
  bool wrap = false;
  Overflow overflow = Overflow::SHRINK;
  int maxLines = 0;            // 0: any
  float lineSpacing = 1.35f;   // parts of the font size
  float characterSpacing = 0;  // hundredths of the font size
  Color outlineColor{70, 50, 100, 255};
  float outlineWidth = 0;  // pixels
  Sides margin;
  int maxVisibleCharacters = -1;       // -1: all
  std::vector<Color> characterColors;  // by character; empty: as the text says
  Ptr<Label> captionOf;  // takes no room while that one is hidden or empty or says the same itself

  // Measured at once, with the text as it is now.
  float preferredWidth();                  // in one line
  float preferredHeight(float width = 0);  // 0: at the present width
  int CharacterCount();                    // without tags; line feeds count
  const TextLayout& Layout();              // as it stands in its rectangle
  std::string PlainText() const { return WithoutTags(text); }

  void Paint(Painter& painter, Size size) override;
  Size Natural(float width) override;
  Rect Reach(Size size) const override;

 protected:
  bool Changed() override;

 private:
  struct Seen {
    std::string text;
    TextStyle style;
    VerticalAlign vertical;
    Overflow overflow;
    Sides margin;
    Color outline;
    float width = 0;
    int visible = -1;
    std::vector<Color> colors;
  } _seen;
  bool Needed() const;
  TextStyle Style() const;
  const TextLayout& Fitted(float width, float height);
  struct Kept {  // texts are laid out again only after a change
    std::string text;
    TextStyle style;
    float width = -1;
    TextLayout layout;
  } _free, _wide, _fitted;
  std::pair<float, float> _shrunkFor;
  TextStyle _shrunkStyle;
  static const TextLayout& Keep(Kept& kept, const std::string& text, const TextStyle& style, float width);
};
}  // namespace Engine
