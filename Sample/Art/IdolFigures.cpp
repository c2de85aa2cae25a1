// Idols as moving figures, by the addresses of their data.
#include "Engine/Figure/FigureStore.h"
#include "Sample/Art/IdolPictures.h"

using namespace Engine;

// Turns data addresses into idol figures, a small one and a large one that is shifted to stand on
// its heart; Number takes the last run of digits, so "UnitSkeleton/12" gives 12, and 0 without
// digits.
static int Number(const std::string& address) {
  size_t end = address.find_last_of("0123456789");
  if (end == address.npos) return 0;
  size_t begin = address.find_last_not_of("0123456789", end);
  return std::atoi(address.substr(begin == address.npos ? 0 : begin + 1, end + 1).c_str());
}
REGISTER Figures::Drawer("UnitSkeleton/", [](const std::string& address) {
  return DrawSmallIdol(UnitLook(Number(address)), .8f, {{"casual", Costume::CASUAL}});
});
REGISTER Figures::Drawer("UnitPuppet/", [](const std::string& address) {
  const size_t end = std::min(address.find('@'), address.size());
  const float fineness = end < address.size() ? std::stof(address.substr(end + 1)) : 1;
  auto model = DrawLargeIdol(UnitLook(Number(address.substr(0, end))), .7f * fineness);
  constexpr Vector2 HEART{500, 590};  // stands where her object is
  const size_t root = size_t(model->bones[0].channel);
  model->rest[root] -= HEART.x;
  model->rest[root + 1] -= HEART.y;
  return model;
});
