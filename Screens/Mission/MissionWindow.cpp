#include "Screens/Mission/MissionWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/Mission/ExtendRewardMissionView.h"
#include "Screens/Mission/MainMissionItem.h"
#include "Screens/Mission/MissionPointGauge.h"
#include "Screens/Mission/RepeatMissionItem.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/DayChangeNotice.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

COMPONENT(MissionWindow)
FIELDS_IN(MissionWindow, VantorWindow, _toggleTab, _tabBadges, _buttonHelp, _buttonSpecialLock,
          _buttonAllReceive, _textSpecialLock, _textRemainTime, _textAllReceiveNote, _rootRepeatFooter,
          _rootRows, _scrollRows, _pointGauge, _repeatItemTemplate, _mainItemTemplate, _extendRewardView)

static const MstContentRelease* ReleaseOf(int contentId) {
  return MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(&MstContentRelease::content_id, contentId);
}

void MissionWindow::Init(WindowParam param) { _param = param; }
std::string MissionWindow::ConvertRemainTimeSecondsToViewFormat(int remainTimeSeconds) {
  return TimeSpanExtensions::ToTwoParts(TimeSpan::FromSeconds(remainTimeSeconds));
}

Task<> MissionWindow::Prepare(Token token) {
  co_await Load(token);
  _buttonHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("Mission"); });
  _buttonAllReceive->OnlyOnClick(this, &MissionWindow::ReceiveAll);
  SetupTabs();
  ReloadEachDay().Forget();
}
Task<> MissionWindow::Load(Token cancel) {
  const APIResult reply = co_await MissionAPI::Index().With(cancel);
  _board = MissionBoard(reply);
  SetExtendRewardTabBadge(reply["extend_mission_receivable_count"].Or(0) > 0);
}
Task<> MissionWindow::ReloadEachDay() {
  for (;;) {
    co_await DayChangeNotice::Await(token());
    co_await Load(token());
    OnChangeTab(_currentType);
  }
}
void MissionWindow::SetupTabs() {
  _buttonSpecialLock->object()->SetActive(!ContentLock::IsOpen(CONTENT_ID_SPECIAL_MISSION));
  _buttonSpecialLock->OnlyOnClick(this, [] { ContentLock::Explain(CONTENT_ID_SPECIAL_MISSION); });
  if (auto* release = ReleaseOf(CONTENT_ID_SPECIAL_MISSION))
    _textSpecialLock->text =
        Format("ストーリー\n{0}-{1}クリア\nで解放", release->trigger_value_1, release->trigger_value_2);
  _toggleTab->Initialize();
  _toggleTab->SetTabSelect(int(_param.FirstPageMissionType));
  _toggleTab->OnChangeTab = [this](int index) { OnChangeTab(MissionType(index)); };
  OnChangeTab(_param.FirstPageMissionType);
}
void MissionWindow::OnChangeTab(MissionType page) {
  if (page == MissionType::ExtendReward) LoadExtendReward().Forget();
  _currentType = page;
  SetMissionView();
  ShowRows();
  _scrollRows->SetVerticalNormalizedPosition(1);
}
Task<> MissionWindow::LoadExtendReward() {
  auto load = _extendRewardView->InitView({this, &MissionWindow::SetExtendRewardTabBadge},
                                          {this, [this] { Close(); }});
  if (!co_await UnlessDropped(std::move(load), token())) _toggleTab->OfferAgain();
}

// ---------------------------------------------------------------- the page
void MissionWindow::SetMissionView(bool animPointGauge) {
  for (auto page : {MissionType::MAIN, MissionType::DAIRY, MissionType::WEEKLY})
    _tabBadges[size_t(page)]->SetActive(_board.HasBadge(page));
  _extendRewardView->object()->SetActive(_currentType == MissionType::ExtendReward);
  _scrollRows->object()->SetActive(_currentType != MissionType::ExtendReward);
  _pointGauge->object()->SetActive(IsRepeatType());
  _rootRepeatFooter->SetActive(IsRepeatType());
  if (!IsRepeatType()) return;
  _textRemainTime->text = ConvertRemainTimeSecondsToViewFormat(_board.SecondsLeft(_currentType));
  _pointGauge->Show(_board, _currentType, animPointGauge,
                    Action<>(this, &MissionWindow::ReceiveMissionPointReward));
  ShowAllReceiveButton();
}
void MissionWindow::ShowAllReceiveButton() {
  const bool isReleased = ContentLock::IsOpen(CONTENT_ID_MISSION_ALL_RECEIVE);
  auto* release = ReleaseOf(CONTENT_ID_MISSION_ALL_RECEIVE);
  _buttonAllReceive->interactable = isReleased && !_board.ReceivableIds(_currentType).empty();
  _textAllReceiveNote->text = !isReleased && release ? release->trigger_string : "";
}
std::vector<Ptr<RepeatMissionItem>> MissionWindow::ShowRows(const std::vector<int>& justReceived) {
  _rowsShown.Renew(token());
  _rootRows->DestroyChildren();
  const Ptr<RepeatMissionItem> origin =
      IsRepeatType() ? _repeatItemTemplate : Ptr<RepeatMissionItem>(_mainItemTemplate);
  std::vector<Ptr<RepeatMissionItem>> received;
  for (auto& mission : _board.Rows(_currentType, justReceived)) {
    auto row = CopyView(origin, _rootRows);
    row->Init(this, mission, std::ranges::count(justReceived, mission.prev_mission_id) > 0);
    if (std::ranges::count(justReceived, mission.MissionAnimID()) > 0) received.push_back(row);
  }
  return received;
}

// ---------------------------------------------------------------- claims
Task<> MissionWindow::Receive(Vector2 from, int missionID) {
  return ShowClaim(MissionAPI::Receive(missionID), from, {missionID});
}
Task<> MissionWindow::ReceiveAll() {
  const auto ids = _board.ReceivableIds(_currentType);
  return ShowClaim(MissionAPI::ReceiveAll(ids), _buttonAllReceive->Get<Element>()->worldPosition(), ids);
}
Task<> MissionWindow::ShowClaim(Task<APIResult> request, Vector2 from, std::vector<int> missionIDs) {
  const APIResult reply = co_await request.With(token());
  if (IsRepeatType()) _pointGauge->MakeBrightEffect(from, _board.ReceivablePoints(_currentType));
  _board = MissionBoard(reply);
  SetMissionView(true);
  std::vector<Task<>> leaving;
  for (auto& row : ShowRows(missionIDs)) leaving.push_back(row->PlayReceived(_rowsShown.token()));
  co_await WhenAll(std::move(leaving), _rowsShown.token());
  ShowRows();
}
Task<> MissionWindow::ReceiveMissionPointReward() {
  _board = MissionBoard(
      co_await MissionAPI::ReceivePointReward(_currentType, _param.EventItemCollection).With(token()));
  SetMissionView();
  ShowRows();
}
