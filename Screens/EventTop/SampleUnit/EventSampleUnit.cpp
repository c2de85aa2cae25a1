/*
 * Fills the trial event's page from the server's reply. Init passes the parent's reply to
 * ConvertAPIData, which stores it in _info and has the top page redraw from it. The reply of the
 * rental window comes back through the same method.
 */
#include "Screens/EventTop/SampleUnit/EventSampleUnit.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/Featuring/EventIdolTalk.h"
#include "Screens/EventTop/SampleUnit/EventSampleUnitTopPage.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventSampleUnit)
FIELDS_IN(EventSampleUnit, EventContentsBase, _eventSampleUnitTopPage, _talk)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::SampleUnit),
                         "EventSampleUnit");

void EventSampleUnit::Init() {
  ConvertAPIData(ParentData->APIResult);
  ShowTimeUntilClose("期限");
  ShowCounters({AppConstData::Item::ItemId::FREE_GEM});
  ShowHelp("EventSampleUnit");
  _talk->SetUnitView(_info.Serifs);
  // The tutorial is started without waiting for it, so EndInitialize runs right after.
  if (_info.MstEventInfoData.is_first_time && _info.Tutorial) PlayTutorial(*_info.Tutorial).Forget();
  EndInitialize();
}
void EventSampleUnit::ConvertAPIData(const APIResult& reply) {
  _info.Read(reply, "ContentTutorialEventSampleUnit");
  _eventSampleUnitTopPage->UpdateUI(Ptr(this));
  ReloadEventTopButton();
}
