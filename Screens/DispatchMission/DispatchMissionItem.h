// The row of one sales job: its reward, rank and time, and the button that fits its state.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"

class CurrencyView;
class DispatchMissionTopWindow;
class ItemIcon;
class UIParticle;

class DispatchMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(MstDispatchMission job, Engine::Ptr<DispatchMissionTopWindow> parentManager);
  void SetUI();  // by the window's lineup
  int DispatchIndex() const { return _job.dispatch_index; }
  void PlayEffect();
  static std::string CountdownText(Engine::TimeSpan left);

 private:
  void OnDispatch();
  void OnFinishImmediately();

  Engine::Ptr<Engine::Button> _buttonDispatch, _buttonAcquire, _buttonFinishImmediately;
  Engine::Ptr<Engine::Label> _textName, _textTime;
  Engine::Ptr<CurrencyView> _costView;
  std::vector<Engine::Ptr<Engine::Label>> _rankStarList;
  std::vector<Engine::Color> _rankColors;
  Engine::Ptr<ItemIcon> _rewardIcon;
  Engine::Ptr<UIParticle> _effect;

  MstDispatchMission _job;
  Engine::Ptr<DispatchMissionTopWindow> _parentManager;
};
