#include "Screens/Legion/LegionRegister/LegionRegisterTicket.h"

#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using ConstLegion::EntryType;
using ConstLegion::ScheduleState;

FIELDS_IN(LegionRegisterTicket, Component, _txtUserName, _txtFlightDate, _txtBoardingTime, _txtDestination,
          _btnRegister, _objRegisteredStamp, _objGrayout, _objRewardPopupGrayout)

void LegionRegisterTicket::Init(const MstLegion& legionInfo, EntryType ticketType) {
  const DateTime start = legionInfo.map_open;
  _txtUserName->text = UserData::Inst().USER_STATUS->name;
  _txtFlightDate->text = Format("{0}/{1:00}/{2:00}", start.Year(), start.Month(), start.Day());
  _txtBoardingTime->text = Format("{0:00}：{1:00}", start.Hour(), start.Minute());
  _txtDestination->text = legionInfo.name_en;
  _ticketType = ticketType;
}
void LegionRegisterTicket::UpdateView(EntryType entryType, ScheduleState scheduleState) {
  const bool isRegistered = entryType == _ticketType;
  _btnRegister->object()->SetActive(!isRegistered);
  _objRegisteredStamp->SetActive(isRegistered);
  const bool isCovered = scheduleState == ScheduleState::MATCHING ||
                         scheduleState == ScheduleState::REENTRY_CLOSE ||
                         (entryType != EntryType::NONE && !isRegistered);
  _btnRegister->interactable = !isCovered;
  _objRewardPopupGrayout->SetActive(isCovered);
  _objGrayout->SetActive(isCovered || _ticketType == EntryType::CASUAL);
}
