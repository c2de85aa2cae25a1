// The posters of the lesson room: their idols side by side before a wash of colour.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;

namespace {
Picture Poster(const ArtOrder& order) {
  const int poster = order.Number(0, 1);
  const float width = float(order.width), height = float(order.height);
  Sketch sketch = order.Sheet(width, height);
  Chance chance(order.name);
  sketch.Cover(
      Wash::Linear(0, 0, Light(CampColor(poster), .25f), width, height, Light(CampColor(poster + 3), .1f)));
  Bokeh(sketch, chance, 24, width, height, {WHITE}, height / 30, height / 6, .35f);

  std::vector<int> idols;
  for (auto& place : Sample::Content::Table("MstUnitDiaryUnit"))
    if (place["diary_id"] == poster) idols.push_back(place["unit_id"].Or(0));
  const float seenHeight = 780, seenWidth = seenHeight * width / height;
  const float distance = std::min(.8f / float(idols.size()), 520 / seenWidth);
  for (size_t i = 0; i < idols.size(); ++i) {
    const float middle = .5f + distance * (float(i) - float(idols.size() - 1) / 2);
    Sketch figure(sketch.width, sketch.height);
    figure.Show(500 - seenWidth * middle, i % 2 ? 70 : 40, seenWidth, seenHeight);
    PaintIdol(figure, UnitLook(idols[i]), i % 2 ? "happy" : "smile");
    sketch.Over(figure);
  }
  return sketch.Done();
}
REGISTER ArtPainter("lesson_poster_label", 1124, 300, Poster);
REGISTER ArtPainter("lesson_poster_btimg", 326, 136, Poster);
}  // namespace
