#include "Engine/Core/Kinds.h"
#include "Engine/Ui/Graphic.h"

namespace Engine {
// A red dot with an exclamation mark. Lists show hundreds: it is one object, and no text that others could
// take for theirs.
class NewMark : public Image {
 public:
  NewMark() {
    look = {
        .top = {255, 110, 120}, .bottom = {240, 40, 80}, .radius = 14, .border = 3, .line = Palette::WHITE};
  }
  void Paint(Painter& painter, Size size) override {
    Image::Paint(painter, size);
    const float unit = size.w / 28;
    painter.Box({12 * unit, 7 * unit, 4 * unit, 9 * unit}, BoxStyle::Flat(Palette::WHITE, 2 * unit), color);
    painter.Box({12 * unit, 18 * unit, 4 * unit, 4 * unit}, BoxStyle::Flat(Palette::WHITE, 2 * unit), color);
  }
};
COMPONENT(NewMark)
}  // namespace Engine
