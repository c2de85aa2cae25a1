// The members of the player's group by their places in the raid, over the player's own line.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class GuildRaidAPI;

class GuildRaidRankingWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  void ShowOwnLine(const GuildRaidAPI& store);

  Engine::Ptr<Engine::Label> _title_label, _playerRankText, _playerScoreText;
  Engine::Ptr<CachedVerticalList> _rankingList;
  Engine::Ptr<Engine::Button> _statsButton;
};
