/*
 * Shows the trial idol and answers the trial and gacha buttons. UpdateUI keeps the page pointer,
 * and the click handlers read the event's state through it at the time of the tap. Each handler
 * tests its conditions in order and tells the player about the first that fails, before it opens
 * anything.
 */
#include "Screens/EventTop/SampleUnit/EventSampleUnitTopPage.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"
#include "Screens/EventTop/Featuring/EventFeaturingRentalConfirmWindow.h"
#include "Screens/EventTop/Featuring/EventIdolIntroduction.h"
#include "Screens/EventTop/SampleUnit/EventSampleUnit.h"

using namespace Engine;

FIELDS_IN(EventSampleUnitTopPage, Component, _introduction, _btnSampleUnit, _btnGacha, _btnSampleUnitMask,
          _btnGachaMask, _trialState, _gachaState)

void EventSampleUnitTopPage::UpdateUI(Ptr<EventSampleUnit> eventPage) {
  _eventPage = eventPage;
  const EventFeaturingInfo& info = eventPage->Info();
  const MstEventInfo& event = info.MstEventInfoData;
  _btnSampleUnitMask->SetActive(!info.CanStartTrial());
  _btnGachaMask->SetActive(event.is_exist_gift);
  _trialState->text = EventMessages::TrialNote(info.CanStartTrial(), event.user_rental_end_time);
  if (event.is_exist_gift) _gachaState->text = EventMessages::OWNED_NOTE;
  _btnSampleUnit->OnlyOnClick(this, &EventSampleUnitTopPage::OnSampleUnit);
  _btnGacha->OnlyOnClick(this, &EventSampleUnitTopPage::OnGacha);
  _introduction->Show(eventPage->EventId(), event, eventPage->Talk());
}
void EventSampleUnitTopPage::OnSampleUnit() {
  const auto& info = _eventPage->Info();
  if (_eventPage->IsOver()) return EventMessages::TellEnded();
  if (!info.CanStartTrial())
    return EventMessages::TellTrialUnavailable(info.MstEventInfoData.user_rental_end_time);
  // The idol has a time limit of her own, tested apart from the end of the event and against the
  // time of the tap, since the page may have stayed open meanwhile.
  if (ServerTimeKeeper::Inst().IsCheckOver(info.SampleUnit.limit_time)) return EventMessages::TellNotOpen();
  // The reply goes back into ConvertAPIData, which calls UpdateUI again, so the masks and notes
  // follow the new rental.
  ShowWindow<EventFeaturingRentalConfirmWindow>(info.SampleUnit, {},
                                                {_eventPage, &EventSampleUnit::ConvertAPIData});
}
void EventSampleUnitTopPage::OnGacha() {
  const auto& info = _eventPage->Info();
  if (_eventPage->IsOver()) return EventMessages::TellEnded();
  if (info.MstEventInfoData.is_exist_gift) return EventMessages::TellOwned(info.MstEventInfoData.unit_id);
  EventLinks::OpenGacha(info.SampleUnit.gacha_page_id);
}
