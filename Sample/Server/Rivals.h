// The other players of the sample world. They never change: arenas, rankings, friends and groups all meet the
// same ones.
#pragma once
#include "Sample/Server/Team.h"

namespace Sample {
struct Rival {
  int64_t userId;
  std::string name;
  int level;                    // of the player and of the idols
  int64_t power, powerOfThree;  // of the first team, and of the first three

  int AreaId() const { return Stage()["area_id"].Or(1); }  // how far the main story has been played
  int StageId() const { return Stage()["stage_id"].Or(1); }
  int TowerFloor() const;                                                     // the last one cleared
  int ServerId() const { return userId % 3 == 2 ? 2 + int(userId % 2) : 1; }  // two thirds are on the first
  int HoursAway() const { return int(userId % 4 * (userId % 7)); }
  std::string LastActiveText() const;
  Team TeamFor(int battleIndex = 0) const;  // no idol stands in two of the first three
  // user_id, server_id, name, level, total_power, favorite_unit_id, favorite_frame_id; and these further
  // fields.
  Call::Map Row(Call::Map more = {}) const;

  static const std::vector<Rival>& All();  // the strongest first
  static const Rival* Find(int64_t userId);

 private:
  const Engine::Value& Stage() const;
};
// Five different idols of one level, the same for the same number.
Team SomeTeam(int number, int level);
}  // namespace Sample
