// A tier of the project bonus: lit while it is the one in force, dim once it has been passed.
#pragma once
#include "Engine/Engine.h"

struct MstGuildFundBonus;

class GuildFundBonusParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstGuildFundBonus& bonus, int purchasedMemberCount, bool isBgActive, bool isActive);

 private:
  Engine::Ptr<Engine::SceneObject> _objOn, _imgDisableMask;
  Engine::Ptr<Engine::Label> _textBonus, _textCount, _textCountLimit;
};
