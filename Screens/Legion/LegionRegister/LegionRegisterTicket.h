// One way of entering a season, drawn as a boarding pass.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/ConstLegion.h"

struct MstLegion;

class LegionRegisterTicket : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstLegion& legionInfo, ConstLegion::EntryType ticketType);
  void UpdateView(ConstLegion::EntryType entryType, ConstLegion::ScheduleState scheduleState);
  Engine::Ptr<Engine::Button> RegisterButton() const { return _btnRegister; }

 private:
  Engine::Ptr<Engine::Label> _txtUserName, _txtFlightDate, _txtBoardingTime, _txtDestination;
  Engine::Ptr<Engine::Button> _btnRegister;
  Engine::Ptr<Engine::SceneObject> _objRegisteredStamp, _objGrayout, _objRewardPopupGrayout;
  ConstLegion::EntryType _ticketType{};
};
