#include "Screens/Friend/FriendWindow.h"

#include "Screens/Friend/FriendAPI.h"
#include "Screens/Friend/FriendRules.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace FriendConst;

COMPONENT(FriendWindow)
FIELDS_IN(FriendWindow, VantorWindow, _tab, _tabBadges, _pages, _list, _rowTemplate, _sortDropDown,
          _inputSearch, _textEmpty, _textFriendPoint, _textFriendCount, _textSendCount, _textRequestCount,
          _textBlockCount, _buttonClose, _buttonInfo, _buttonPointAll, _buttonSearch, _buttonReload,
          _buttonRequestAll, _buttonAdmitAll, _buttonRefuseAll, _buttonUnblockAll, _pointAllBadge)

static constexpr const char* EMPTY_TEXTS[] = {"フレンドがいません", "おすすめプレイヤーがいません",
                                              "申請がありません", "ブロック登録がありません"};  // by tab
static constexpr int SEARCH_LENGTH_MIN = 2, SEARCH_LENGTH_MAX = 15;
static constexpr float RELOAD_PAUSE = 2;

void FriendWindow::Init(bool needLoadData, Action<> showBadgeAction) {
  _needLoadData = needLoadData;
  _showBadgeAction = showBadgeAction;
}
Task<> FriendWindow::Prepare(Token token) {
  if (_needLoadData) UpdateData(co_await FriendAPI::Request("getFriend").With(token));
  InitUIEvent();
  UpdateView();
}
void FriendWindow::InitUIEvent() {
  _list->Init(_rowTemplate->object());
  _sortDropDown->ClearOptions();
  _sortDropDown->AddOptions({"ログイン順", "レベル順", "総アイドル力順"});
  _sortDropDown->changed.Add(this, [this](int) { UpdateScrollView(); });
  _tab->OnChangeTab = [this](int index) { SetTabButtonEvent(Kind(index)).Forget(); };
  _inputSearch->submitted.Add(this, [this](std::string) { return Search(); });

  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("FriendTop"); });
  _buttonSearch->OnlyOnClick(this, [this] { return Search(); });
  _buttonReload->OnlyOnClick(this, [this] { return Reload(); });
  _buttonRequestAll->OnlyOnClick(this, [this] { return SendRequestToAll(); });
  _buttonPointAll->OnlyOnClick(this, [this] { return SendAndTell("FriendPointAll", {}); });
  _buttonAdmitAll->OnlyOnClick(
      this, [this] { return SendAndTell("admitFriendRequestAll", {}, "一括承認しました"); });
  _buttonRefuseAll->OnlyOnClick(
      this, [this] { return SendAndTell("admitFriendRequestAllRemove", {}, "一括拒否しました"); });
  _buttonUnblockAll->OnlyOnClick(this, [this] {
    return SendAndTell("deleteBlackListAll",
                       {{"friend_id_list", Join(",", FriendRules::PlayersToUnblock(_blocked))}},
                       "一括解除しました");
  });
}

// ---------------------------------------------------------------- requests
Task<APIResult> FriendWindow::Send(std::string operation, Value::Map parameters) {
  const APIResult reply =
      co_await FriendAPI::Request(std::move(operation), std::move(parameters)).With(token());
  _isAnswered = true;
  UpdateData(reply);
  UpdateView();
  _showBadgeAction();
  co_return reply;
}
Task<> FriendWindow::SendAndTell(std::string operation, Value::Map parameters, std::string message) {
  const APIResult reply = co_await Send(std::move(operation), std::move(parameters));
  if (auto told = reply["ResultMessage"].Or(""); !told.empty()) message = told;
  if (!message.empty()) Tell(message);
}
void FriendWindow::UpdateData(const APIResult& reply) {
  ReadReply(reply["UserData"], {{"UserFriendGetRequest", _requests},
                                {"UserFriendBlackList", _blocked},
                                {"UserFriendRecommend", _recommendations}});
}
// The tab is drawn at once from the lists at hand, so that it is right even if its request is dropped.
Task<> FriendWindow::SetTabButtonEvent(Kind tab) {
  _kind = tab;
  _isAnswered = tab == Kind::TOP;
  UpdateView();
  if (!co_await UnlessDropped(LoadTab(tab), token())) _tab->OfferAgain();
}
Task<> FriendWindow::LoadTab(Kind tab) {
  if (tab == Kind::SEND_REQUEST) co_await LoadRecommendations();
  if (tab == Kind::GET_REQUEST) co_await Send("getRequestFriend");
  if (tab == Kind::BLACK_LIST) co_await Send("getFriendBlackList");
}
Task<> FriendWindow::LoadRecommendations() {
  co_await Send("getRecommendFriend");
  _lastSearchedText.clear();
}
Task<> FriendWindow::Reload() {
  co_await LoadRecommendations();
  _buttonReload->interactable = false;
  co_await Seconds(RELOAD_PAUSE, token());
  _buttonReload->interactable = true;
}
static std::string WithNarrowDigits(std::string_view text) {  // input methods write １２３ for 123
  std::string out;
  while (!text.empty()) {
    const char32_t c = TakeCharacter(text);
    AppendCharacter(out, c >= U'０' && c <= U'９' ? c - U'０' + U'0' : c);
  }
  return out;
}
Task<> FriendWindow::Search() {
  const std::string text = _inputSearch->text();
  if (text.empty() || text == _lastSearchedText) co_return;
  if (LengthOf(text) > SEARCH_LENGTH_MAX) co_return void(Tell("名前は15文字以内です"));
  if (LengthOf(text) < SEARCH_LENGTH_MIN) co_return void(Tell("名前は2文字以上入力してください"));
  const std::string id = WithNarrowDigits(text);
  if (int64_t userId; Value(id).Convert(userId) == Conversion::OK)
    co_await Send("searchFriend", {{"target_id", id}});
  else
    co_await Send("searchFriendByName", {{"user_name", text}});
  _lastSearchedText = text;
  if (_recommendations.empty()) Tell("該当するプレイヤーがいません");
}
Task<> FriendWindow::SendRequestToAll() {
  if (FriendRules::RequestsLeftToday() <= 0) co_return void(Tell("フレンド申請上限は1日に100件です"));
  co_await SendAndTell("sendFriendRequestAll",
                       {{"friend_request_list", Join(",", FriendRules::PlayersToAsk(_recommendations))}},
                       "一括申請しました");
}

// ---------------------------------------------------------------- drawing
void FriendWindow::UpdateView() {
  const auto today = FriendRules::CountToday();
  _collectedToday = today.collected;
  UpdateScrollView();
  for (int tab = 0; auto& page : _pages) page->SetActive(tab++ == int(_kind));

  const bool hasPoints = UserData::Inst().IsFriendPointBadgeActive;
  for (auto& badge : _tabBadges) badge->SetActive(false);
  _tabBadges[int(Kind::TOP)]->SetActive(hasPoints);
  _tabBadges[int(Kind::GET_REQUEST)]->SetActive(!_requests.empty());
  _pointAllBadge->SetActive(hasPoints);
  _buttonPointAll->interactable = hasPoints;
  _textFriendPoint->text =
      Format("{0:#,0}", UserItemManager::GetAmount(AppConstData::Item::ItemId::FRIEND_GACHAPOINT, true));
  UpdateUIText(today.sent);
}
std::vector<FriendWindow::Players::Ref> FriendWindow::SortedFriends() const {
  auto key = [sort = _sortDropDown->value()](const Players::Ref& player) -> int64_t {
    if (sort == SORT_BY_LEVEL) return player->level;
    return sort == SORT_BY_TOTAL_POWER ? player->total_power : player->last_active_time;
  };
  return SortedBy(UserData::Inst().USER_FRIEND_TOP_LIST.Records(), Descending{key});
}
std::vector<FriendWindow::Players::Ref> FriendWindow::ShownPlayers() const {
  switch (_kind) {
    case Kind::SEND_REQUEST:
      return _recommendations.Records();
    case Kind::GET_REQUEST:
      return _requests.Records();
    case Kind::BLACK_LIST:
      return _blocked.Records();
    default:
      return SortedFriends();
  }
}
void FriendWindow::UpdateScrollView() {
  const auto players = ShownPlayers();
  _textEmpty->text = players.empty() && _isAnswered ? EMPTY_TEXTS[int(_kind)] : "";
  _list->Show<FriendWindowParts>(
      players, [this](auto& row, auto& player) { row.Init(_kind, *player, this, _collectedToday); });
}
void FriendWindow::UpdateUIText(int sentToday) {
  auto countIn = [](const Players& players, int state) {
    return std::ranges::count(players, state, [](auto& player) { return player->state; });
  };
  const auto friends = countIn(UserData::Inst().USER_FRIEND_TOP_LIST, State::FRIEND);
  _textFriendCount->text = Format("{0}/{1}", friends, FRIEND_AMOUNT_MAX);
  _textSendCount->text = Format("{0}/{1}", sentToday, FRIENDPOINT_SEND_MAX);
  _textRequestCount->text = Format("{0}/{1}", _requests.size(), FRIEND_GETREQUEST_MAX);
  _textBlockCount->text = Format("{0}/{1}", _blocked.size(), FRIEND_BLACK_LIST_MAX);
  _buttonPointAll->object()->SetActive(friends > 0);
  _buttonRequestAll->interactable = countIn(_recommendations, State::SENDREQUEST) > 0;
  _buttonAdmitAll->interactable = _buttonRefuseAll->interactable = countIn(_requests, State::WAITREQUEST) > 0;
  _buttonUnblockAll->interactable = !_blocked.empty();
}
