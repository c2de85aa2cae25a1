// The page of the cheering event. The player first chooses one of six camps, for good; from then on it shows
// that camp. After the open period comes one in which rewards can only be received.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/EventLimitTimer.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/APIResult.h"

class EventCheeringMainContent;

class EventCheeringTopContentManager : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void UnpackApiResultAndUpdateView(const APIResult& reply, bool isPlayFade);
  void OnReceived(const APIResult& reply);
  void UpdateMissionBadge(const APIResult& reply);

  Engine::Ptr<Engine::Button> _btnMission, _btnRanking, _btnGameHelp, _btnExternalSite, _btnSelectCamp;
  Engine::Ptr<Engine::SceneObject> _badgeMission, _titleContent, _invitation, _rootReceiveOnly;
  Engine::Ptr<Engine::Image> _imageTitle;
  Engine::Ptr<EventCheeringMainContent> _mainContent;

  int _selectedCampId = 0, _pointItemId = 0;
  std::optional<MstContentTutorial> _contentTutorialData;
  std::string _cmnExternalSiteUrl;
  std::optional<EventLimitTimer::TimerState> _shownPeriod;
};
