// The seven rankings of players with their prizes, the badges that lead to them, and their requests.
#pragma once
#include "Engine/Engine.h"
#include "Screens/UserRanking/Data/UserRankingData.h"
#include "Scripts/Common/Network/APIResult.h"

class UserRankingAPI {
 public:
  using MenuEnum = UserRankingConst::MenuEnum;
  static constexpr int ALL_SERVERS = 0, RANKING_COUNT = int(MenuEnum::MAX);

  static UserRankingAPI& Inst();   // made on first use, forgotten with the player
  static bool IsCommunicatable();  // the home screen is to ask for the rankings: there is no store yet
  static bool IsOpenUserRankingToday();
  static std::string GetTitleStr(MenuEnum menu);
  static std::string SubjectOf(MenuEnum menu);  // what is compared, where the title doesn't tell

  // Replies are read on arrival; a dropped request ends its caller as cancelled.
  static Engine::Task<> IndexRoutine();
  static Engine::Task<> GetRankingData(MenuEnum menu, int serverId);
  static Engine::Task<> GetReward(MenuEnum menu, int rewardId);
  static Engine::Task<APIResult> AddLiked(int64_t userId);
  void GetUserRankingAPIResult(const APIResult& reply, bool isOwnServer = true);
  void ClearRanking();

  const RankingBoard& Board(MenuEnum menu) const { return _rankings[int(menu)].shown; }  // as it came last
  const std::vector<RewardWinningData>& MstReward(MenuEnum menu) const {
    return _rankings[int(menu)].conditions;
  }
  bool IsObtained(MenuEnum menu, int rewardId) const;
  UserRankingData MyRankingData;
  int REWARD_GEM_COUNT = 0;
  int64_t AcquireAmount = 0, SendMailAmount = 0;  // gems of the last reply: received, and sent to the mailbox
  bool CanLikeTopUser = false;

  // ---- badges
  void Transited();                   // the screen has been visited
  void MoveToRanking(MenuEnum menu);  // a ranking has been looked at
  void CheckBadgeFlag();
  bool HasBadge(MenuEnum menu) const { return _rankings[int(menu)].hasBadge; }
  bool RootContentBadgeFlag() const { return _hasRootBadge; }
  bool UserRankingContentBadgeFlag() const;  // counts a like that can be given, too

 private:
  struct Ranking {
    RankingBoard shown;
    std::optional<RankingBoard> ofOwnServer;  // only this one gives badges
    std::vector<RewardWinningData> conditions;
    bool hasBadge = false;
  };
  void NoteEntry(MenuEnum menu) const;
  bool HasUnclaimedPrize(MenuEnum menu) const;

  std::array<Ranking, RANKING_COUNT> _rankings;
  std::vector<RankingRewardStatus> _rewardStatusList;
  bool _hasRootBadge = false;
};
