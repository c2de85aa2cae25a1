// Base of the windows that list chronicle missions: loads them, and claims one or all.
#pragma once
#include "Screens/EventScenario/Mission/ChronicleMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventTopSceneManager;

class ChronicleMissionListWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  virtual void SetUI() = 0;
  Engine::Action<> ReceiverOf(const ChronicleMission& mission);
  void OfferReceiveAll(const ChronicleMission::List& missions);

  Engine::Ptr<EventTopSceneManager> _parentManager;  // none on the map

 private:
  Engine::Task<> Claim(std::function<Engine::Task<>()> request);

  Engine::Ptr<Engine::Button> _btn_receiveAll;
  bool _isClaiming = false;
};
