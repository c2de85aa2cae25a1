// One battle of a member, with the way to its statistics and its replay.
#pragma once
#include "Engine/Engine.h"

struct GuildHuntLog;
class GuildMemberView;

class GuildHuntLogParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildHuntLog& log);

 private:
  Engine::Ptr<GuildMemberView> _member;
  Engine::Ptr<Engine::Label> _textTotalDamage;
  Engine::Ptr<Engine::Button> _buttonStats;
};
