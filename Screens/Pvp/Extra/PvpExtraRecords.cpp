#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

template <class Record>
static void Read(Record& record, const Value& map) {
  if (!map.IsNil()) Fill(record = {}, map);
}
template <class List>
static void ReadList(List& list, const Value& rows) {
  if (!rows.IsNil()) list = List(rows);
}
// What can be received first, what has been received last.
template <class Reward>
static void ReadRewards(std::vector<Reward>& rewards, const Value& rows) {
  if (rows.IsNil()) return;
  const Table<Reward> all(rows);
  rewards.assign(all.begin(), all.end());
  std::ranges::stable_sort(
      rewards, {}, [](const Reward& reward) { return std::pair(-reward.receivable, reward.received); });
}

void PvpExtraRecords::ReadAPIResult(const Value& reply) {
  ReadReply(reply, {{"PvpExtraSeason", Season},
             {"PvpExtraQualifyRanking", QualifyRankingList}});
  ReadReply(reply["MasterData"], {{"MstPvpExtraRank", RankList}});
  auto& user = reply["UserData"];
  ReadReply(user, {{"UserPvpExtra", User},
             {"UserPvpExtraRanking", UserRanking},
             {"UserPartyAttack", PartyAttack},
             {"UserPartyDefense", PartyDefense}});
  IsQualifyHistoryBadgeOn = user["UserPvpExtraHistoryBadgeOn"].Or(int(IsQualifyHistoryBadgeOn)) != 0;
  ReadReply(user, {{"UserPvpExtraHistory", HistoryList}});
  ReadRewards(DailyRewardList, user["UserPvpExtraDailyReward"]);
  ReadRewards(SeasonRewardList, user["UserPvpExtraSeasonReward"]);
}
bool PvpExtraRecords::HasDailyReward() const {
  return std::ranges::any_of(DailyRewardList, &UserPvpExtraDailyReward::receivable);
}
bool PvpExtraRecords::HasSeasonReward() const {
  return std::ranges::any_of(SeasonRewardList, &UserPvpExtraSeasonReward::receivable);
}
