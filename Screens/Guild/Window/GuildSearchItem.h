// A group that a search has found.
#pragma once
#include "Screens/Guild/GuildRules.h"

class GuildSearchItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const Guild& guild, const GuildRules::Levels& levels);

 private:
  Engine::Ptr<Engine::Button> _buttonDetail;
  Engine::Ptr<Engine::Image> _emblem;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textMemberCount, _textActivityValue;
};
