// One challenge of the player, with the way to its statistics and its replay.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;
struct GuildRaidRecord;

class GuildRaidChallengeLogContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildRaidRecord& record, int64_t damageMax);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _totalDamageText, _lastRecordText;
  Engine::Ptr<Engine::Button> _btn_openBattleStatistics;
};
