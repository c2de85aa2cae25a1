// A member's place in the raid, with the way to the statistics and the replay of that member's record.
#pragma once
#include "Engine/Engine.h"

class GuildMemberView;
struct GuildRaidRankingData;
struct GuildRaidRecord;
class PvpRankPlate;

class GuildRaidRankingContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildRaidRankingData& rankingData, const GuildRaidRecord* record);
  // Without a record there is a dash and no button.
  static void ShowRecord(const GuildRaidRecord* record, Engine::Ptr<Engine::Label> damage,
                         Engine::Ptr<Engine::Button> stats);

 private:
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<GuildMemberView> _member;
  Engine::Ptr<Engine::Label> _totalDamage;
  Engine::Ptr<Engine::Button> _btnOpenStats;
};
