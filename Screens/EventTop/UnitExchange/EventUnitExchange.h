// The page of an event in which a guest idol is won for coins. It keeps the state for its two halves.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"
#include "Scripts/Common/MasterData/MstEventUnitExchange.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEventExchange.h"

class EventIdolTalk;
class EventUnitExchangePage;
class EventUnitExchangeTopPage;
class ToggleTab;

class EventUnitExchange : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;
  void ConvertAPIData(const APIResult& apiResult);

  const EventFeaturingInfo& Info() const { return _info; }
  const MstEventUnitExchange& Rules() const { return _rules; }
  const UserEventUnitExchange& UserUnitExchangeStatus() const { return _status; }
  const MstItem* Jewel() const;  // what the exchange gathers; none when its rewards hold no jewel
  int GiftPackEventCategory() const { return _giftPackEventCategory; }
  bool IsOpenExchange() const;
  Engine::Ptr<EventIdolTalk> Talk() const { return _talk; }

 protected:
  void OnCreate() override;

 private:
  void UpdateUI();
  void SetCollaboBanner();

  Engine::Ptr<EventUnitExchangeTopPage> _topPage;
  Engine::Ptr<EventUnitExchangePage> _exchangePage;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<EventIdolTalk> _talk;
  Engine::Ptr<Engine::Image> _unitLogo;
  Engine::Ptr<Engine::Button> _btnCollaboBanner;

  EventFeaturingInfo _info;
  MstEventUnitExchange _rules;
  UserEventUnitExchange _status;
  Table<MstEventUnitExchangeGiftSet> _giftSetList;
  int _giftPackEventCategory = 0;
};
