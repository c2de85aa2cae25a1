// What the player will get when the season of a stage has ended, and the group's best damage on it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftIcon;
class GuildMemberView;

class GuildHuntBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(int stageId, Engine::Token token);  // a message for one who has not taken part
  void Init(int stageId);

 private:
  Engine::Ptr<GuildMemberView> _bestMember;
  Engine::Ptr<Engine::Label> _textDamageMax;
  std::vector<Engine::Ptr<GiftIcon>> _giftIcons;
};
