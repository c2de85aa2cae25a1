// The one chronicle mission that the server puts forward.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ChronicleMissionView;
class EventDungeonScenarioAPI;

// Holds a single mission, which is loaded in Prepare, so Init only stores what the buttons need
// later.
class EventScenarioSpecialRecommendMissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<EventDungeonScenarioAPI> eventAPI, Engine::Action<> onTransition = {});

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetMissionUI(const ChronicleMission& mission);
  // Claims the gifts, reloads the event top's button, then closes.
  Engine::Task<> OnReceive(ChronicleMission mission);
  void OnTransition();

  Engine::Ptr<ChronicleMissionView> _missionContent;
  Engine::Ptr<Engine::Button> _btnTransition, _btnMissionRewardReceive, _btnReceives;

  // May be null; it serves only to reach the event top after a claim.
  Engine::Ptr<EventDungeonScenarioAPI> _eventAPI;
  Engine::Action<> _onTransition;
};
