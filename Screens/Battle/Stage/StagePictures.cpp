#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;

static std::map<std::pair<std::string_view, int>, Picture> stagePictures;
REGISTER OnReset([] { stagePictures.clear(); });

static std::string StagePictureAddress(std::string_view name, int variant) {
  return "stage/" + std::string(name) + (variant < 0 ? "" : std::to_string(variant));
}
const Picture& StagePicture(std::string_view name, int variant) {
  auto& picture = stagePictures[{name, variant}];
  if (!picture) picture = LoadPicture(StagePictureAddress(name, variant));
  return picture;
}
Task<> PrepareStagePictures() {
  std::vector<std::pair<std::string_view, int>> names;
  for (const char* name : {"arm", "stick", "soft", "ray", "lamp", "flare", "beam", "pool", "white", "slope",
                           "burst", "dots", "spark", "heart", "star", "shadow"})
    names.push_back({name, -1});
  for (int look = 0; look < FAN_LOOKS; ++look)
    for (const char* name : {"fan", "fanrim"}) names.push_back({name, look});
  std::vector<Task<Picture>> loads;
  for (auto& [name, variant] : names) loads.push_back(LoadPictureAsync(StagePictureAddress(name, variant)));
  const auto pictures = co_await WhenAll(std::move(loads));
  for (size_t i = 0; i < names.size(); ++i) stagePictures[names[i]] = pictures[i];
}
