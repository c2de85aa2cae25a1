// The posters of the lesson room, each a scene of its idols.
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"

using namespace Engine;

namespace {
Picture Poster(const ArtOrder& order) {
  const int poster = order.Number(0, 1);
  std::vector<int> idols;
  for (auto& place : Sample::Content::Table("MstUnitDiaryUnit"))
    if (place["diary_id"] == poster) idols.push_back(place["unit_id"].Or(0));
  return Scene::Play(order, Format("poster_{0}", poster), idols);
}
REGISTER ArtPainter("lesson_poster_label", 1124, 300, Poster);
REGISTER ArtPainter("lesson_poster_btimg", 326, 136, Poster);
}  // namespace
