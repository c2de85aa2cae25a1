// The missions of a cheering event under four tabs. It loads them anew when the day changes.
#pragma once
#include "Screens/EventTop/Cheering/EventCheeringMainMissionItem.h"
#include "Screens/EventTop/Cheering/EventCheeringMission.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventLimitTimer;
class ToggleTab;

class EventCheeringMissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onReceiveRewardEvent` gets the reply of every request for rewards.
  void Init(int eventId, Engine::Ptr<EventLimitTimer> period, Engine::Action<APIResult> onReceiveRewardEvent);
  static std::string ConvertRemainTimeSecondsToViewFormat(int64_t remainTimeSeconds);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnUpdate() override;

 private:
  Engine::Task<> LoadData(Engine::Token token);
  void TakeMissions(const APIResult& reply);
  void SetMissionView();
  Engine::Task<> Receive(int missionId);
  Engine::Task<> ReceiveAll();
  Engine::Task<> SendReceive(std::string operation, Engine::Value::Map post);

  Engine::Ptr<ToggleTab> _tabGroup;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objTabBadgeArray;
  Engine::Ptr<Engine::SceneObject> _rootRestDaily, _noCampMessage, _notExistIndicator;
  Engine::Ptr<Engine::Label> _textRestDaily;
  Engine::Ptr<Engine::ScrollView> _scroll;
  Engine::Ptr<EventCheeringMainMissionItem> _templateMainMissionItem;
  Engine::Ptr<Engine::Button> _buttonAllReceive;

  int _eventId = 0;
  Engine::Ptr<EventLimitTimer> _period;
  Engine::Action<APIResult> _onReceiveRewardEvent;
  Table<EventCheeringMission> _missions;
  ViewPool<EventCheeringMainMissionItem> _rows;
  std::vector<int> _receivedMissionIDList, _receivableMissionIDList;
  std::optional<Engine::DateTime> _shownDate;
  int64_t _dayRest = 0;
  bool _isSelectedAnyCamp = false, _isExtensionTime = false;
};
