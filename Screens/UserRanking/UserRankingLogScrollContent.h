// One prize: its threshold, who reached it first, and the button that claims it.
#pragma once
#include "Screens/UserRanking/UserRankingPlayerView.h"

class UserRankingLogScrollContent : public UserRankingPlayerView {
 public:
  HAS_FIELDS
  void Init(MenuEnum menu, RewardWinningData condition, bool isOwnServer);  // only there can it be claimed

 private:
  Engine::Task<> OnReward(MenuEnum menu, RewardWinningData condition);

  Engine::Ptr<Engine::Label> _textAchievement;
  Engine::Ptr<Engine::SceneObject> _emptyIcon, _notAchievedText, _claimGroup, _claimBadge, _receivedMark;
  Engine::Ptr<Engine::Button> _claimButton, _top5Button;
};
