#include "Screens/EventTop/Cheering/EventCheeringTopContentManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/Cheering/EventCheeringMainContent.h"
#include "Screens/EventTop/Cheering/EventCheeringMissionWindow.h"
#include "Screens/EventTop/Cheering/EventCheeringRankingWindow.h"
#include "Screens/EventTop/Cheering/EventCheeringSelectCampWindow.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Const/ConstPictures.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using TimerState = EventLimitTimer::TimerState;

COMPONENT(EventCheeringTopContentManager)
FIELDS_IN(EventCheeringTopContentManager, EventContentsBase, _btnMission, _btnRanking, _btnGameHelp,
          _btnExternalSite, _btnSelectCamp, _badgeMission, _titleContent, _invitation, _rootReceiveOnly,
          _imageTitle, _mainContent)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventContentsBase::TYPE_CHEERING),
                         "EventCheeringTopContentManager");

void EventCheeringTopContentManager::OnCreate() {
  _btnMission->OnlyOnClick(this, [this] {
    if (AdmitWhileRunning())
      ShowWindow<EventCheeringMissionWindow>(EventId(), LimitTimer(),
                                             {this, &EventCheeringTopContentManager::OnReceived});
  });
  _btnRanking->OnlyOnClick(this, [this] {
    if (AdmitWhileRunning()) ShowWindow<EventCheeringRankingWindow>(EventId());
  });
  _btnExternalSite->OnlyOnClick(this, [this] { EventCheeringConst::OpenSocial(_cmnExternalSiteUrl); });
  _btnGameHelp->OnlyOnClick(this, [this] {
    if (_contentTutorialData) ShowWindow<ImageTutorialWindow>(*_contentTutorialData);
  });
  _btnSelectCamp->OnlyOnClick(this, [this] {
    auto onChosen = [this](const APIResult& reply) { UnpackApiResultAndUpdateView(reply, true); };
    ShowWindow<EventCheeringSelectCampWindow>(EventId(), {this, onChosen}, ParentData->APIResult);
  });
}
void EventCheeringTopContentManager::Init() {
  const APIResult& reply = ParentData->APIResult;
  ShowHelp("EventCheering");
  ShowPicture(_imageTitle, "EventScreen/Cheering/event_top_img_{0}.png");
  UpdateMissionBadge(reply);
  UnpackApiResultAndUpdateView(reply, false);
  LimitTimer()->Init(reply["MasterData"]["ExtensionTime"].Or(DateTime()), MstEvent().close);
  _shownPeriod.reset();
  _rootReceiveOnly->SetActive(false);
  EndInitialize();
  if (reply["EventCheering"]["is_first_time"].Or(0) == 1 && _contentTutorialData)
    PlayTutorial(*_contentTutorialData).Forget();
}
void EventCheeringTopContentManager::OnUpdate() {
  if (!ParentData) return;
  const TimerState state = LimitTimer()->GetCurrentState();
  if (std::exchange(_shownPeriod, state) == state) return;
  if (state == TimerState::ExtensionTime) _rootReceiveOnly->SetActive(true);
  // The server names the leaders for as long as one can be chosen.
  _invitation->SetActive(state != TimerState::Close &&
                         ParentData->APIResult["MasterData"].ContainsKey("EventCheeringLeadersInfo"));
  _mainContent->SetLeaderSocialBtnRoot(state != TimerState::ExtensionTime);
}

void EventCheeringTopContentManager::UnpackApiResultAndUpdateView(const APIResult& reply, bool isPlayFade) {
  const auto cheering = reply["EventCheering"];
  _selectedCampId = cheering["UserEventCheering"]["camp_id"].Or(0);
  _pointItemId = cheering["UserEventCheering"]["point_item_id"].Or(0);
  ReadReply(cheering,
            {{"content_tutorial", _contentTutorialData}, {"cmn_external_site_url", _cmnExternalSiteUrl}});
  ShowCounters({});
  AddCounter(_pointItemId);

  const bool isSelectedAnyCamp = _selectedCampId > 0;
  _titleContent->SetActive(!isSelectedAnyCamp);
  _mainContent->object()->SetActive(isSelectedAnyCamp);
  _btnExternalSite->object()->SetActive(isSelectedAnyCamp);
  if (isSelectedAnyCamp) _mainContent->Show(_selectedCampId, reply, isPlayFade);
}
void EventCheeringTopContentManager::OnReceived(const APIResult& reply) {
  if (_selectedCampId > 0) _mainContent->UpdatePoints(reply["EventCheering"]);
  UpdateCounter(_pointItemId);
  ReloadEventTopButton();
  UpdateMissionBadge(reply);
}
void EventCheeringTopContentManager::UpdateMissionBadge(const APIResult& reply) {
  _badgeMission->SetActive(reply["UserData"]["BadgeClearedMission"].Or(false));
}
