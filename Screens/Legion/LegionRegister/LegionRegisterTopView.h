// The face of the tour while the player cannot be on its map: the season, its two tickets, and the time until
// what comes next. When that time has come, the next request makes the tour load again.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Global/HeaderCounters.h"
#include "Scripts/Const/ConstLegion.h"

class Countdown;
class LegionRegisterTicket;

class LegionRegisterTopView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();  // shows it; may be called again
  void Hide();
  Engine::Task<> OnRegisterComplete();  // the next registration; `Hide` and `Init` cancel the wait
  static std::string TimerText(Engine::TimeSpan left);

 protected:
  void OnCreate() override;

 private:
  void SetView();
  void ShowPartsOf(ConstLegion::ScheduleState state);
  void SetTimerView(ConstLegion::ScheduleState state);
  Engine::Task<> OnRegisterActionAsync(ConstLegion::EntryType ticketType);
  Engine::Task<> LeadToGuilds();
  Engine::Task<> OnCancel();

  Engine::Ptr<Engine::Button> _btnBack, _btnCancel, _btnRegistrationInfo, _btnRanking, _btnShop;
  Engine::Ptr<Engine::SceneObject> _objRootHeader, _objHoldingEventStamp, _objShopTradeBadge,
      _objRootReentryClosedText, _objClosedText, _notOpenText;
  Engine::Ptr<Engine::Label> _txtSeasonNumber, _txtSeasonTitle, _txtTimerLabel, _txtNextEntry;
  Engine::Ptr<LegionRegisterTicket> _hardTicket, _easyTicket;
  Engine::Ptr<Countdown> _timer;
  Engine::Event<> _onRegisterComplete;
  Engine::CancelSource _shown;
  HeaderCounters _headerCounters;
};
