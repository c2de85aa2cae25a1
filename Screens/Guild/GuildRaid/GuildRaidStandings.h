// The matched groups by their places, over a gauge of their shares in all the damage.
#pragma once
#include "Engine/Engine.h"

class GuildRaidAPI;

class GuildRaidStandings : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const GuildRaidAPI& store, int64_t ownGuildId);

 private:
  struct Slot {
    Engine::Ptr<Engine::SceneObject> root, ownMark;
    Engine::Ptr<Engine::Image> emblem;
    Engine::Ptr<Engine::Label> name, score;
    FIELDS(root, ownMark, emblem, name, score)
  };
  // The first place fills the gauge from the left, the third from the right; the second lies behind both.
  struct GaugeEnd {
    Engine::Ptr<Engine::Image> fill;
    Engine::Ptr<Engine::Element> separator;
    FIELDS(fill, separator)
  };
  static constexpr float GaugeWidth = 844;
  void UpdateScoreGauge(const GuildRaidAPI& store);

  std::vector<Slot> _slots;
  std::vector<GaugeEnd> _gaugeEnds;
  Engine::Ptr<Engine::SceneObject> _rootGauge, _rootNotExist;
};
