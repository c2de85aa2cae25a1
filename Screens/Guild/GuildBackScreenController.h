// The big screen behind the group's idols: the standings of the raid, and how far the fund has come.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

// One of the groups that fight the same raid boss.
struct GuildRaidMatching {
  int64_t raid_id = 0, match_id = 0;
  int match_index = 0;
  int64_t guild_id = 0, total_damage = 0;
  int emblem_id = 0;
  std::string name;
  FIELDS(raid_id, match_id, match_index, guild_id, total_damage, emblem_id, name)
};

class GuildBackScreenController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<GuildRaidMatching> match, int64_t fundTotal, int64_t fundTarget,
            const std::string& noMatchText);

 private:
  struct Slot {
    Engine::Ptr<Engine::SceneObject> root;
    Engine::Ptr<Engine::Image> emblem, share;  // of all damage
    Engine::Ptr<Engine::Label> name, score;
    FIELDS(root, emblem, share, name, score)
  };
  std::vector<Slot> _slots;
  Engine::Ptr<Engine::SceneObject> _rankingRoot;
  Engine::Ptr<Engine::Label> _textNoMatch, _textFundTotal, _textFundTarget;
};
