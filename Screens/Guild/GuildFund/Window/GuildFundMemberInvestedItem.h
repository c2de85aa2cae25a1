// A supporter of a project, with all that this member has invested in it.
#pragma once
#include "Engine/Engine.h"

struct GuildFundMemberInvested;
class GuildMemberView;

class GuildFundMemberInvestedItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildFundMemberInvested& invested);

 private:
  Engine::Ptr<GuildMemberView> _member;
  Engine::Ptr<Engine::Label> _textAmount;
};
