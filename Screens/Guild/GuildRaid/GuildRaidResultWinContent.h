// The raid's panel after a battle or a replay: its damage beside the best one.
#pragma once
#include "Screens/Guild/Shared/GuildBossResultContent.h"

class GuildRaidAPI;
struct GuildRaidRecord;

class GuildRaidResultWinContent : public GuildBossResultContent {
 public:
  HAS_FIELDS
  static Engine::Ptr<GuildRaidResultWinContent> Create(Engine::Ptr<Engine::SceneObject> parent);  // or none
  // The statistics of a challenge, whose replay ends with this panel.
  static void ShowStats(const GuildRaidRecord& record, int64_t damageMax);
  // There is no store after a replay.
  void Setup(std::shared_ptr<GuildRaidAPI> store, int64_t damage, int64_t damageMax, bool isNewRecord);

 private:
  Engine::Ptr<Engine::Label> _textDamageMax;
  Engine::Ptr<Engine::SceneObject> _rootNew;
};
