// A memorial story of the sample world. All stories have the same days; their idols and words are their own.
#pragma once
#include "Sample/Server/Team.h"

namespace Sample {
class GalgeStory {
 public:
  using Row = Content::Map;
  static std::optional<GalgeStory> Find(int64_t galgeId);
  static std::vector<GalgeStory> All();
  static std::optional<std::string> Script(int advId);

  int Id() const { return _row->Get("galge_id").Or(0); }
  const Row& Master() const { return *_row; }
  int Idol(int role) const;  // 0 is the featured one, 1 and 2 are her friends
  static int StepAfter(int step);
  Engine::Value PositionAt(int step, int posId) const;  // nil when nothing happens there
  Team RivalsAt(int step, int posId) const;
  Content::List RewardsOf(int step) const;

  Row MasterData() const;  // as the map wants it
  Row RewardsByStep() const;

 private:
  explicit GalgeStory(const Row& row) : _row(&row) {}
  int SceneId(std::string_view scene) const;
  Row Position(const Engine::Value& plan) const;
  Row Day(const Engine::Value& plan) const;
  Row Event(const Engine::Value& plan) const;
  std::string Worded(const Engine::Value& text) const;

  const Row* _row;
};
}  // namespace Sample
