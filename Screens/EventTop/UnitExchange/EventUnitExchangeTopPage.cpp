/*
 * Fills the page for one event's unit and answers its two buttons, one for a trial and one for the
 * shop. UpdateUI derives the state of the buttons and the mask from the event data. The click
 * handlers read that data again and test their own conditions, so a page left open past a deadline
 * answers with a message.
 */
#include "Screens/EventTop/UnitExchange/EventUnitExchangeTopPage.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/Featuring/EventFeaturingRentalConfirmWindow.h"
#include "Screens/EventTop/Featuring/EventIdolIntroduction.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchange.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(EventUnitExchangeTopPage, Component, _introduction, _btnSampleUnit, _btnShop, _btnShopMask,
          _trialState)

void EventUnitExchangeTopPage::UpdateUI() {
  const EventUnitExchange& page = *_eventPage;
  const auto& info = page.Info().MstEventInfoData;
  const bool canStartTrial = info.is_sample_unit_active && page.Info().CanStartTrial();
  _btnSampleUnit->interactable = canStartTrial;
  _trialState->text = EventMessages::TrialNote(canStartTrial, info.user_rental_end_time);
  // The mask covers both a closed shop and a gift already owned. The button's own interactable is
  // not touched here, and OnShop has a separate message for each case.
  _btnShopMask->SetActive(!info.is_shop_active || info.is_exist_gift);
  _btnSampleUnit->OnlyOnClick(this, &EventUnitExchangeTopPage::OnSampleUnit);
  _btnShop->OnlyOnClick(this, &EventUnitExchangeTopPage::OnShop);
  _introduction->Show(page.EventId(), info, page.Talk());
}
void EventUnitExchangeTopPage::OnSampleUnit() {
  const auto& record = _eventPage->Info().SampleUnit;
  if (_eventPage->IsOver()) return EventMessages::TellEnded();
  // The sample has a limit of its own beside the end of the event, so both are tested before the
  // window opens.
  if (ServerTimeKeeper::Inst().IsCheckOver(record.limit_time)) return EventMessages::TellNotOpen();
  ShowWindow<EventFeaturingRentalConfirmWindow>(record, {this, [] { EventLinks::OfferLessonRoom(); }},
                                                {_eventPage, &EventUnitExchange::ConvertAPIData});
}
void EventUnitExchangeTopPage::OnShop() {
  const auto& info = _eventPage->Info().MstEventInfoData;
  // The order picks the message: a shop that is inactive in an event that is over is reported as
  // not open.
  if (!info.is_shop_active) return EventMessages::TellNotOpen();
  if (_eventPage->IsOver()) return EventMessages::TellEnded();
  if (info.is_exist_gift) return EventMessages::TellOwned(info.unit_id);
  EventLinks::OpenShop(GiftPackConst::MenuEnum::INDEX_EVENT, _eventPage->GiftPackEventCategory());
}
