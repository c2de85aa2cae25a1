#include "Screens/Pvp/Extra/PvpExtraRecords.h"

#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

// What can be received first, what has been received last.
template <class Reward>
static auto InShownOrder(std::vector<Reward>& rewards) {
  return [&rewards](const APIResult& rows) {
    rewards = SortedBy(rows.Rows<Reward>(), Descending{&Reward::receivable}, &Reward::received);
  };
}

void PvpExtraRecords::ReadAPIResult(const APIResult& reply) {
  ReadReply(reply, {{"PvpExtraSeason", Season}, {"PvpExtraQualifyRanking", QualifyRankingList}});
  ReadReply(reply["MasterData"], {"MstPvpExtraRank", RankList});
  ReadReply(reply["UserData"], {{"UserPvpExtra", User},
                                {"UserPvpExtraRanking", UserRanking},
                                {"UserPartyAttack", PartyAttack},
                                {"UserPartyDefense", PartyDefense},
                                {"UserPvpExtraHistoryBadgeOn", IsQualifyHistoryBadgeOn},
                                {"UserPvpExtraHistory", HistoryList},
                                {"UserPvpExtraDailyReward", InShownOrder(DailyRewardList)},
                                {"UserPvpExtraSeasonReward", InShownOrder(SeasonRewardList)}});
}
bool PvpExtraRecords::HasDailyReward() const {
  return std::ranges::any_of(DailyRewardList, &UserPvpExtraDailyReward::receivable);
}
bool PvpExtraRecords::HasSeasonReward() const {
  return std::ranges::any_of(SeasonRewardList, &UserPvpExtraSeasonReward::receivable);
}
