/*
 * Keeps one player's rankings in a single store, requests them from the server and works out the
 * badges. Each reply that brings rankings passes through GetUserRankingAPIResult, which fills the
 * boards, prize conditions and claim states and then recomputes the badges from them. What the
 * player has already seen is kept in Prefs under keys with the user id, so it outlives the store.
 * The store itself is dropped when the player changes, and its absence is the sign that the
 * rankings are still to be fetched.
 */
#include "Screens/UserRanking/UserRankingAPI.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using namespace UserRankingConst;
using enum MenuEnum;

namespace {
using Camp = AppConstData::Unit::Camp;
// Ties a ranking to its keys in a reply and to its texts. A camp other than ALL means the title is
// looked up in the master data, so the title here stays empty.
struct Kind {
  const char *listKey, *conditionKey, *title;  // a label's ranking bears the label's name
  Camp camp = Camp::ALL;
  const char* subject = "レーベルポイント";
};
constexpr auto LABEL_CONDITIONS = "UNIT_PT_WINNING_PRIZE_CONDITION";
// Indexed by MenuEnum, so the rows must keep the order of the enum. The labels name the same
// condition key, so one list in the reply serves all four.
constexpr Kind KINDS[] = {
    {"RANKING_TOTAL_POWER", "TOTAL_POWER_WINNING_PRIZE_CONDITION", "総アイドル力", Camp::ALL, ""},
    {"RANKING_CORVANE_QUISTE", LABEL_CONDITIONS, "", Camp::VESTRAL},
    {"RANKING_BRISENDO", LABEL_CONDITIONS, "", Camp::GANNOT},
    {"RANKING_TEVIA", LABEL_CONDITIONS, "", Camp::TULMARE},
    {"RANKING_DURRASK", LABEL_CONDITIONS, "", Camp::HESPELL},
    {"RANKING_TOWER", "TOWER_PROGRESS_WINNING_PRIZE_CONDITION", "ridezar", Camp::ALL, "タワーの到達階"},
    {"RANKING_STAGE", "STAGE_PROGRESS_WINNING_PRIZE_CONDITION", "メインストーリー", Camp::ALL,
     "到達ステージ"}};
constexpr auto CONTROLLER = "UserRanking", OPEN_DAY_KEY = "user_ranking_open_day";

// What this device remembers of a player.
constexpr auto FIRST_TRANSITION_KEY = "7e41c0b{0}d92a6f3815be07c4a{1}60f3d8a1##FLAG",
               CHECK_IN_RANKING_KEY = "b3058de2{0}4c7f19a0e6d25b83f1{1}9ac74e##FLAG",
               CHECK_OLD_RANKING_KEY = "28d6f0a93c{0}e15b7482c9f03a6d7{1}c50b2##FLAG";
// Asked for at each use rather than stored, so the keys below follow a change of player.
int64_t MyUserId() { return UserData::Inst().USER_STATUS->user_id; }
std::string FirstVisitKey() { return Format(FIRST_TRANSITION_KEY, MyUserId(), 0); }
std::string EnteredKey(MenuEnum menu) { return Format(CHECK_IN_RANKING_KEY, MyUserId(), menu); }
std::string WasListedKey(MenuEnum menu) { return Format(CHECK_OLD_RANKING_KEY, MyUserId(), menu); }

bool IsReleased() {
  return ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_USER_RANKING);
}
std::optional<UserRankingAPI> store;
REGISTER OnNewPlayer([] { store.reset(); });
}  // namespace

UserRankingAPI& UserRankingAPI::Inst() { return store ? *store : store.emplace(); }
// Tests the store directly: going through Inst() would create it and make the answer false from
// then on.
bool UserRankingAPI::IsCommunicatable() { return IsReleased() && !store; }
bool UserRankingAPI::IsOpenUserRankingToday() { return OpenDay::IsToday(OPEN_DAY_KEY); }
std::string UserRankingAPI::GetTitleStr(MenuEnum menu) {
  // MAX and values outside the enum have no row in KINDS, so the range is checked before indexing.
  if (menu < TOTAL_POWER || menu >= MAX) return "";
  if (KINDS[int(menu)].camp == Camp::ALL) return KINDS[int(menu)].title;
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(int(KINDS[int(menu)].camp));
  return camp ? camp->name : "";
}
std::string UserRankingAPI::SubjectOf(MenuEnum menu) {
  return menu < TOTAL_POWER || menu >= MAX ? "" : KINDS[int(menu)].subject;
}

// ---------------------------------------------------------------- requests
Task<> UserRankingAPI::IndexRoutine() {
  // Marked before the request goes out, so the day counts as opened even if no reply comes.
  if (!IsOpenUserRankingToday()) OpenDay::SetToday(OPEN_DAY_KEY);
  const APIResult reply = co_await Server::Change(CONTROLLER, "index");
  if (reply["TutorialData"].IsMap())
    Common::Inst()->OpenContentTutorialWindow(reply["TutorialData"].As<MstContentTutorial>());
  // Inst() is called after the wait, not before: a new player may have reset the store meanwhile,
  // and a reference taken earlier would dangle. Clearing comes before reading, so boards missing
  // from this reply don't linger from an earlier one.
  Inst().ClearRanking();
  Inst().GetUserRankingAPIResult(reply);
}
Task<> UserRankingAPI::GetRankingData(MenuEnum menu, int serverId) {
  const APIResult reply = co_await Server::Change(CONTROLLER, "getRankingData",
                                                  {{"rankingId", int(menu)}, {"serverId", serverId}});
  // Any id but ALL_SERVERS is taken for the player's own server, and its board then feeds the
  // badges.
  Inst().GetUserRankingAPIResult(reply, serverId != ALL_SERVERS);
}
Task<> UserRankingAPI::GetReward(MenuEnum menu, int rewardId) {
  const APIResult reply = co_await Server::Change(CONTROLLER, "getRankingReward",
                                                  {{"rankingId", int(menu)}, {"rewardId", rewardId}});
  Inst().GetUserRankingAPIResult(reply);
}
Task<APIResult> UserRankingAPI::AddLiked(int64_t userId) {
  const APIResult reply = co_await Server::Change(CONTROLLER, "addLiked", {{"targetUserId", userId}});
  // No Inst() here, as an empty store made just for this flag would stop IsCommunicatable from
  // asking for the rankings.
  if (store) store->CanLikeTopUser = false;
  co_return reply;
}

// ---------------------------------------------------------------- replies
void UserRankingAPI::GetUserRankingAPIResult(const APIResult& reply, bool isOwnServer) {
  const APIResult result = reply["UserRanking"];
  // The two amounts fall back to 0, so gems from an earlier claim aren't reported again. The gem
  // count and the like flag keep their former values when a reply leaves them out.
  AcquireAmount = result["AcquireAmount"].Or(int64_t(0));
  SendMailAmount = result["SendMailAmount"].Or(int64_t(0));
  REWARD_GEM_COUNT = result["REWARD_GEM_COUNT"].Or(REWARD_GEM_COUNT);
  CanLikeTopUser = result["CanLikeTopUser"].Or(int(CanLikeTopUser)) != 0;
  ReadReply(result, {{"MyRankingData", MyRankingData}, {"RewardStatus", _rewardStatusList}});
  for (int menu = 0; menu < RANKING_COUNT; ++menu) {
    auto& ranking = _rankings[menu];
    ReadReply(result, {KINDS[menu].conditionKey, ranking.conditions});
    // The board on display is replaced by whatever came, but the copy for the badges only by one
    // of the own server. Looking at all servers therefore can't raise or clear a badge.
    if (ReadReply(result, {KINDS[menu].listKey, ranking.shown}) && isOwnServer)
      ranking.ofOwnServer = ranking.shown;
  }
  // Last, because the badges compare the boards with the conditions and claim states read above.
  CheckBadgeFlag();
}
void UserRankingAPI::ClearRanking() {
  // Only the conditions are carried over; both boards and the badge go back to their defaults.
  for (auto& ranking : _rankings) ranking = {.conditions = std::move(ranking.conditions)};
}
bool UserRankingAPI::IsObtained(MenuEnum menu, int rewardId) const {
  auto status = std::ranges::find(_rewardStatusList, int(menu), &RankingRewardStatus::ranking_id);
  // A ranking without a status record counts as having nothing claimed.
  return status != _rewardStatusList.end() && status->IsObtained(rewardId);
}

// ---------------------------------------------------------------- badges
void UserRankingAPI::Transited() {
  Prefs::Save(FirstVisitKey(), true);
  CheckBadgeFlag();
}
void UserRankingAPI::MoveToRanking(MenuEnum menu) {
  // Only the mark for entering the list is removed. A prize still to be claimed keeps the badge
  // after the visit.
  if (!Prefs::Load<bool>(EnteredKey(menu))) return;
  Prefs::Save(EnteredKey(menu), false);
  CheckBadgeFlag();
}
bool UserRankingAPI::UserRankingContentBadgeFlag() const {
  // The like is looked at on each call, so a change of CanLikeTopUser shows without
  // CheckBadgeFlag.
  return _hasRootBadge || (IsReleased() && CanLikeTopUser);
}
void UserRankingAPI::CheckBadgeFlag() {
  _hasRootBadge = false;
  if (!IsReleased()) return;
  // A screen never visited is reason enough for the root badge; the loop can add reasons but not
  // take this one away.
  _hasRootBadge = !Prefs::Load<bool>(FirstVisitKey());
  for (int index = 0; auto& ranking : _rankings) {
    const auto menu = MenuEnum(index++);
    // Has to run before the next line, which loads the mark that NoteEntry may just have saved.
    NoteEntry(menu);
    ranking.hasBadge = Prefs::Load<bool>(EnteredKey(menu)) || HasUnclaimedPrize(menu);
    _hasRootBadge |= ranking.hasBadge;
  }
}
// A player who drops out of a list and enters it again is told again.
void UserRankingAPI::NoteEntry(MenuEnum menu) const {
  auto& board = _rankings[int(menu)].ofOwnServer;
  // Without a board of the own server nothing is known. Taking that for absence would save a
  // drop-out and announce the same entry again with the next reply.
  if (!board) return;
  const bool isListed = board->RankOf(MyUserId()) > 0;
  // Only a change counts. Absent to listed saves both marks; listed to listed does nothing, so a
  // badge already looked at stays off; listed to absent saves only the absence, which makes the
  // next entry news again.
  if (isListed == Prefs::Load<bool>(WasListedKey(menu))) return;
  Prefs::Save(WasListedKey(menu), isListed);
  if (isListed) Prefs::Save(EnteredKey(menu), true);
}
bool UserRankingAPI::HasUnclaimedPrize(MenuEnum menu) const {
  auto& ranking = _rankings[int(menu)];
  return ranking.ofOwnServer && std::ranges::any_of(ranking.ofOwnServer->RankingLog, [&](auto& log) {
           // A log entry counts only if its reward is among this ranking's conditions, so one for
           // an unlisted reward can't hold a badge that no row would let the player clear.
           const bool hasPrize =
               std::ranges::count(ranking.conditions, log.reward_id, &RewardWinningData::reward_id);
           return hasPrize && !IsObtained(menu, log.reward_id);
         });
}
