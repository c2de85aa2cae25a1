#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"

#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

void EventFeaturingInfo::Read(const APIResult& reply, const char* tutorialKey) {
  const auto master = reply["MasterData"];
  ReadReply(
      master,
      {{"MstEventInfo", MstEventInfoData}, {"MstEventSampleUnit", SampleUnit}, {"MstUnitSerif", Serifs}});
  ReadReply(master, {tutorialKey, Tutorial});
  if (reply.ContainsKey("ActivateSampleUnitStatus")) {
    MstEventInfoData.user_rental_end_time = reply["ActivateSampleUnitStatus"]["limit_time"].Or(DateTime());
    MstEventInfoData.is_rental_sample_unit = true;
  }
}
