// What the player can do with a trial idol: meet her, try her, or draw for her.
#pragma once

class EventIdolIntroduction;
class EventSampleUnit;

class EventSampleUnitTopPage : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateUI(Engine::Ptr<EventSampleUnit> eventPage);

 private:
  void OnSampleUnit();
  void OnGacha();

  Engine::Ptr<EventIdolIntroduction> _introduction;
  Engine::Ptr<Engine::Button> _btnSampleUnit, _btnGacha;
  Engine::Ptr<Engine::SceneObject> _btnSampleUnitMask, _btnGachaMask;
  Engine::Ptr<Engine::Label> _trialState, _gachaState;
  Engine::Ptr<EventSampleUnit> _eventPage;
};
