// What a group gets for a place in the raid. Amounts that a campaign has raised stand out.
#pragma once
#include "Engine/Engine.h"

struct GiftData;

class GuildRaidRewardRow : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const std::vector<GiftData>& rewards);

 private:
  float _iconScale = 1;
};
