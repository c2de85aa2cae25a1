/*
 * Draws the hall of fame from a server reply and sends the player's follow requests. UpdateView is
 * the one way in for data: it works out who is looking, fills either the ranker's or the other
 * viewers' panel, and then draws the cards. Follow sends an operation and feeds the reply back
 * into UpdateView, and so does the follower's window when a follow is cancelled, so those replies
 * must have the shape of the first. Windows are opened after their own data has arrived.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatWindow.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameFollowerWindow.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameRankerWindow.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

FIELDS_IN(PvpGloryHallOfFameView, Component, _pedestals, _largeCards, _skeletonViewList, _skeletonScale,
          _background, _imageHallTopUnit, _templatePvpGloryHallOfFameParts, _rootSmallCards, _rootRanker,
          _rootOther, _rootButtonHallCheckFollowerBadge, _rootTextHallFolowerRestTime, _textHallUserRank,
          _textHallRequestCount, _textHallRequestMax, _textHallFollowerRestTime, _buttonHallCheckFollower,
          _buttonHallFollowInfo, _buttonHallPvpGloryBuff, _buttonHallChat)

static constexpr int LAST_RANK = 30;

// Can be called again at any time with a fresh reply: the panels, handlers and cards are set anew.
void PvpGloryHallOfFameView::UpdateView(const APIResult& reply) {
  const auto user = reply["UserData"];
  PvpGloryHallOfFameParts::Viewer viewer{
      .type = PvpGloryHallOfFameParts::ViewType(reply["ViewType"].Or(0)),
      .requests = user["UserPublicPvpGloryFollowRequest"].As<Table<UserPvpGloryFollowRequest>>()};
  viewer.following = reply["FollowingUserData"].As<PvpGloryFollowingUserData>();
  const bool isRanker = viewer.type == PvpGloryHallOfFameParts::ViewType::Ranker;
  // The two panels exclude each other; a follower gets the same one as a viewer who follows
  // nobody.
  _rootRanker->SetActive(isRanker);
  _rootOther->SetActive(!isRanker);
  if (isRanker)
    LoadPrevRankerView(reply);
  else
    LoadPrevOtherView(user, viewer);
  ShowRankers(reply["SeasonRivalList"].As<Table<PvpGloryRival>>(), viewer);
}
// Whole days are taken off before formatting: 90000 seconds lose one day (86400) and leave 3600,
// an hour on the clock.
std::string PvpGloryHallOfFameView::ConvertRestSecond(double seconds) {
  const TimeSpan rest = TimeSpan::FromSeconds(seconds);
  return TimeSpanExtensions::ToClockString(rest - TimeSpan{rest.Days() * TimeSpan::DAY});
}
// Wires the buttons that don't depend on a reply; those for the follower and ranker windows are
// set with each reply, as they need its season and rank.
void PvpGloryHallOfFameView::OnCreate() {
  // At its own size it is at hand: the cover between the screens shows it, too.
  ImageAttach::Load(_background, ImageAttach::Hide::NONE, "Bg/common/bg_900001.png");
  _buttonHallChat->OnlyOnClick(this, [] { ShowWindow<ChatWindow>(AppConstData::Chat::Type::WORLD); });
  _buttonHallPvpGloryBuff->OnlyOnClick(this, [] {
    // The screen opens only if the content lock admits the player.
    if (ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_PVP_GLORY_BUFF))
      ScreenFlows::Open(ScreenName::UnitRankUp, {{UnitRankUpSceneManager::PARAM_KEY_MODE,
                                                  int(UnitRankUpSceneManager::Mode::GloryBuff)}})
          .Forget();
  });
}
// The best ranks have fixed cards on pedestals, which are filled again on each call; the others
// get new cards from the template.
void PvpGloryHallOfFameView::ShowRankers(const Table<PvpGloryRival>& rankers,
                                         const PvpGloryHallOfFameParts::Viewer& viewer) {
  const PvpGloryHallOfFameParts::Actions actions{
      .onMutualFollow = {this,
                         [this](int rank) {
                           return Follow("requestMutual", rank, "相互フォロワー申請をしました");
                         }},
      .onCommonFollow = {this,
                         [this](int rank) { return Follow("requestCommon", rank, "フォローしました"); }},
      .onCancelMutualRequest = {this, [this](int rank) {
                                  return Follow("cancelRequestMutual", rank,
                                                "相互フォロワー申請を取り消しました");
                                }}};
  // Without this, each update would add a second set of small cards below the first.
  _rootSmallCards->DestroyChildren();
  // Goes by rank and not by the table's order, so the small cards are added from the best rank
  // down. A rank without a ranker gets no card, and a top one has its pedestal hidden.
  for (int rank = 1; rank <= LAST_RANK; ++rank) {
    auto* ranker = rankers.Find(&PvpGloryRival::rank, rank);
    const bool isTop = rank <= UtilPvpGlory::RANK_TOP_3;
    if (isTop) _pedestals[rank - 1]->SetActive(ranker);
    if (!ranker) continue;
    (isTop ? _largeCards[rank - 1]
           : PvpRows::Add(_templatePvpGloryHallOfFameParts, _rootSmallCards, "Ranker"))
        ->Init(*ranker, viewer, actions);
    // Comes after the pedestal has been switched on. ShowIdol uses rank - 1 as its index, so it
    // must not be called for ranks below the top ones.
    if (isTop) ShowIdol(*ranker);
  }
}
void PvpGloryHallOfFameView::ShowIdol(const PvpGloryRival& ranker) {
  auto& figure = _skeletonViewList[ranker.rank - 1];
  figure->Construct({}, _skeletonScale);
  figure->Show(ranker.favorite_unit_id, SimpleUiSkeletonView::SD_MOTION_WAIT).Forget();
  // Only the first rank has the large picture. The id is padded to six digits: 1234 gives
  // unit_field_panel_001234.png.
  if (ranker.rank == 1)
    ImageAttach::Load(_imageHallTopUnit, ImageAttach::Hide::COLOR,
                      Format("FieldPanelImage/unit_field_panel_{0:D6}.png", ranker.favorite_unit_id));
}
// The hall is redrawn before the notice appears, so the buttons behind it already match the new
// state, such as a cancel button after a mutual request.
Task<> PvpGloryHallOfFameView::Follow(std::string operation, int rank, std::string notice) {
  UpdateView(co_await Server::Change("PvpGlory", operation, {{"rank", rank}},
                                     {.onError = UtilPvpGlory::GetOnApiFollowError()})
                 .With(token()));
  Tell(notice);
}

// Fills the panel for a player who is a ranker herself, with her rank of the previous season and a
// badge for waiting requests.
void PvpGloryHallOfFameView::LoadPrevRankerView(const APIResult& reply) {
  const int seasonId = reply["PvpGloryPrevSeason"]["season_id"].Or(0),
            rank = reply["UserData"]["UserPrevRank"].Or(0);
  _textHallUserRank->text = std::to_string(rank);
  _rootButtonHallCheckFollowerBadge->SetActive(!reply["UserPublicPvpGloryFollowRequest"].IsEmpty());
  // Season and rank are copied, since the reply may be gone when the button is pressed.
  _buttonHallCheckFollower->OnlyOnClick(this, [=, this] { return OpenRankerWindow(seasonId, rank); });
}
// The window is created once the reply is there, so it never stands open without data.
Task<> PvpGloryHallOfFameView::OpenRankerWindow(int seasonId, int rank) {
  ShowWindow<PvpGloryHallOfFameRankerWindow>(
      co_await Server::Change("PvpGlory", "getRankDataFromRanker",
                              {{"season_id", seasonId}, {"target_rank", rank}})
          .With(token()));
}
// Fills the panel for viewers who are not rankers: requests used and allowed, and for a follower
// the time her reward still runs.
void PvpGloryHallOfFameView::LoadPrevOtherView(const APIResult& userData,
                                               const PvpGloryHallOfFameParts::Viewer& viewer) {
  const bool isFollower = viewer.type == PvpGloryHallOfFameParts::ViewType::Follower;
  _textHallRequestCount->text = std::to_string(viewer.requests.size());
  _textHallRequestMax->text = std::to_string(userData["MutualFollowRequestMaxCount"].Or(0));
  // A follower whose record has no rank above 0 can't open the window, as the rank is what the
  // server is asked for.
  _buttonHallFollowInfo->interactable = isFollower && viewer.following.rank > 0;
  // The follow is copied because `viewer` is a local of UpdateView and is gone before the button
  // can be pressed.
  _buttonHallFollowInfo->OnlyOnClick(this, [this, following = viewer.following] {
    return OpenFollowerWindow(following.season_id, following.rank);
  });
  _rootTextHallFolowerRestTime->SetActive(isFollower);
  // Cleared first, so that no time from an earlier reply stays on the label.
  _textHallFollowerRestTime->text = "";
  const int rest = userData["UserPvpGloryFollowRewardRestSecond"].Or(0);
  // The rest is turned into an end time on the server's clock: 3600 seconds end an hour from now.
  // A viewer who isn't a follower, or a rest below 1, passes an empty DateTime instead.
  CountDown(_textHallFollowerRestTime,
            isFollower && rest >= 1 ? ServerTimeKeeper::Inst().Now().AddSeconds(rest) : DateTime(),
            [](TimeSpan left) { return ConvertRestSecond(left.TotalSeconds()); });
}
Task<> PvpGloryHallOfFameView::OpenFollowerWindow(int seasonId, int rank) {
  const APIResult reply = co_await Server::Change("PvpGlory", "getRankDataFromFollower",
                                                  {{"season_id", seasonId}, {"target_rank", rank}})
                              .With(token());
  // The reply that ends the follow goes straight to UpdateView, so the hall is redrawn without
  // asking the server again.
  ShowWindow<PvpGloryHallOfFameFollowerWindow>(reply, {this, &PvpGloryHallOfFameView::UpdateView});
}
