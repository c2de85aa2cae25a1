#include "Screens/EventTop/Cheering/EventCheeringMissionWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/DayChangeNotice.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using Category = EventCheeringConst::MissionCategory;

COMPONENT(EventCheeringMissionWindow)
FIELDS_IN(EventCheeringMissionWindow, VantorWindow, _tabGroup, _objTabBadgeArray, _rootRestDaily,
          _noCampMessage, _notExistIndicator, _textRestDaily, _scroll, _templateMainMissionItem,
          _buttonAllReceive)

static constexpr const char* MISSION_CONTROLLER = "EventCheeringMission";

void EventCheeringMissionWindow::Init(int eventId, Ptr<EventLimitTimer> period,
                                      Action<APIResult> onReceiveRewardEvent) {
  _eventId = eventId;
  _period = period;
  _onReceiveRewardEvent = onReceiveRewardEvent;
}
std::string EventCheeringMissionWindow::ConvertRemainTimeSecondsToViewFormat(int64_t remainTimeSeconds) {
  return TimeSpanExtensions::ToTwoParts(TimeSpan::FromSeconds(double(remainTimeSeconds)));
}

Task<> EventCheeringMissionWindow::Prepare(Token token) {
  _tabGroup->Initialize();
  _tabGroup->OnChangeTab = [this](int) { SetMissionView(); };
  _buttonAllReceive->OnlyOnClick(this, &EventCheeringMissionWindow::ReceiveAll);
  return LoadData(std::move(token));
}
Task<> EventCheeringMissionWindow::LoadData(Token token) {
  const APIResult reply = co_await Server::Ask(MISSION_CONTROLLER, "index", {{"event_id", _eventId}}, token);
  _shownDate = ServerTimeKeeper::Inst().Today();
  _isSelectedAnyCamp = reply["is_selected_camp"].Or(0) == 1;
  _isExtensionTime = reply["is_extension_time"].Or(0) == 1;
  if (_isExtensionTime) _tabGroup->SetTabSelect(int(Category::USER_POINT));
  TakeMissions(reply);
  Common::Inst()->GlobalMenu()->ButtonGroupView->SetMissionAttentionActive(
      reply["receivable_reward_count"].Or(0));
}
void EventCheeringMissionWindow::OnUpdate() {
  if (!_shownDate || !_period || ServerTimeKeeper::Inst().Today() <= *_shownDate) return;
  _shownDate = ServerTimeKeeper::Inst().Today();
  if (_period->GetCurrentState() == EventLimitTimer::TimerState::Close)
    Tell(EventMessages::CLOSED_MESSAGE).Then([] {
      Common::Inst()->WindowManager->CloseAllWindow().Forget();
    });
  else
    DayChangeNotice::Show().Then(this, [this] { return LoadData(token()); });
}

void EventCheeringMissionWindow::TakeMissions(const APIResult& reply) {
  _missions = reply["mission"].As<Table<EventCheeringMission>>();
  _dayRest = reply["day_rest"].Or(int64_t(0));
  for (int category = 0; auto& badge : _objTabBadgeArray) {
    badge->SetActive(std::ranges::any_of(_missions, [category](auto& mission) {
      return mission.mission_category == category && mission.EnableReceiveReward();
    }));
    ++category;
  }
  SetMissionView();
}
void EventCheeringMissionWindow::SetMissionView() {
  const auto category = Category(_tabGroup->CurrentTabIndex());
  _rootRestDaily->SetActive(category == Category::DAIRY && !_isExtensionTime);
  _textRestDaily->text = ConvertRemainTimeSecondsToViewFormat(_dayRest);
  _noCampMessage->SetActive(category >= Category::USER_POINT && !_isSelectedAnyCamp);

  std::vector<EventCheeringMission> shown;
  _receivableMissionIDList.clear();
  for (auto& mission : _missions.All(&EventCheeringMission::mission_category, int(category))) {
    shown.push_back(mission);
    if (mission.EnableReceiveReward()) _receivableMissionIDList.push_back(mission.mission_id);
  }
  _buttonAllReceive->interactable = !_receivableMissionIDList.empty();
  _notExistIndicator->SetActive(shown.empty());
  _rows.HideAll();
  for (auto& mission : EventCheeringMission::Ordered(std::move(shown), _receivedMissionIDList))
    _rows.Next(_templateMainMissionItem)
        ->Init(mission, {this, [this, id = mission.mission_id] { return Receive(id); }},
               {this, [this] { Close(); }});
  _scroll->SetVerticalNormalizedPosition(1);
}

Task<> EventCheeringMissionWindow::Receive(int missionId) {
  _receivedMissionIDList.push_back(missionId);
  return SendReceive("receive", {{"event_id", _eventId}, {"mission_id", missionId}});
}
Task<> EventCheeringMissionWindow::ReceiveAll() {
  _receivedMissionIDList = _receivableMissionIDList;
  std::vector<std::string> ids;
  for (int id : _receivableMissionIDList) ids.push_back(std::to_string(id));
  return SendReceive("receiveAll", {{"event_id", _eventId}, {"mission_ids", Join(",", ids)}});
}
Task<> EventCheeringMissionWindow::SendReceive(std::string operation, Value::Map post) {
  if (_period && !EventMessages::AdmitWhileRunning(*_period)) co_return;
  const auto unitsBefore = UserData::Inst().USER_UNIT_STATUS_LIST;
  const APIResult reply = co_await Server::Change(MISSION_CONTROLLER, operation, post);
  Common::Inst()->GlobalMenu()->UpdateView();
  _onReceiveRewardEvent(reply);
  if (reply["gift_list"].ContainsKey("giftList"))
    EventGrant{reply, GrantedBy(reply["gift_list"]["giftList"], unitsBefore)}.Present();
  token().Check();
  TakeMissions(reply);
}
