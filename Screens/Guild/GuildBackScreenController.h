// The big screen behind the group's idols: the standings of the raid, and how far the fund has come.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Guild/GuildRaid/Data/GuildRaidRecords.h"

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
