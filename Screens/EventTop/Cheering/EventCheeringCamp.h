// The six camps for which a player can cheer, and their leaders.
#pragma once

struct MstEventCheeringLeader {
  int camp_id = 0;
  std::string name, word;
  std::string url_x, hashtag_x;  // on social media
  FIELDS(camp_id, name, word, url_x, hashtag_x)
};

namespace EventCheeringCamp {
inline constexpr int COUNT = 6;
std::string NameOf(int campId);  // empty for one that is unknown
inline Engine::Color ColorOf(const Engine::Color (&byCamp)[COUNT], int campId) {
  return campId >= 1 && campId <= COUNT ? byCamp[campId - 1] : Engine::Color();
}
}  // namespace EventCheeringCamp
