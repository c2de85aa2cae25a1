// The page of an event that lends one idol for a while.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"
#include "Scripts/Common/Network/APIResult.h"

class EventIdolTalk;
class EventSampleUnitTopPage;

class EventSampleUnit : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;
  void ConvertAPIData(const APIResult& reply);

  const EventFeaturingInfo& Info() const { return _info; }
  Engine::Ptr<EventIdolTalk> Talk() const { return _talk; }

 private:
  Engine::Ptr<EventSampleUnitTopPage> _eventSampleUnitTopPage;
  Engine::Ptr<EventIdolTalk> _talk;
  EventFeaturingInfo _info;
};
