#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"

#include "Screens/EventTop/EventRequest.h"

using namespace Engine;

void EventFeaturingInfo::Read(const APIResult& reply, std::string_view tutorialKey) {
  const Value& master = reply["MasterData"];
  EventRequest::Read(master["MstEventInfo"], MstEventInfoData);
  EventRequest::Read(master["MstEventSampleUnit"], SampleUnit);
  EventRequest::Read(master["MstUnitSerif"], Serifs);
  EventRequest::Read(master[tutorialKey], Tutorial);
  if (reply.ContainsKey("ActivateSampleUnitStatus")) {
    MstEventInfoData.user_rental_end_time = reply["ActivateSampleUnitStatus"]["limit_time"].Or(DateTime());
    MstEventInfoData.is_rental_sample_unit = true;
  }
}
