#include "Screens/Battle/Stage/Fans/FanLook.h"

using namespace Engine;

Picture FanLook::FanPicture(const char* kind, std::optional<int> look) {
  static std::map<std::pair<std::string, std::optional<int>>, Picture> all;
  static const OnReset forget([] { all.clear(); });
  auto& picture = all[{kind, look}];
  if (!picture) picture = LoadPicture("stage/" + std::string(kind) + (look ? std::to_string(*look) : ""));
  return picture;
}
bool FanLook::IsLit(const Tint& penlight) { return std::max({penlight.r, penlight.g, penlight.b}) > .2f; }
