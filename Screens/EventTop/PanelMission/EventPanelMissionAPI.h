// What the client knows of one sheet of panel missions: 15 panels, their 3 rows and 5 columns, the whole
// sheet, and the exchange. The page and its exchange list share it.
#pragma once
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventPanelMission.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEventExchange.h"
#include "Scripts/Const/EventConst.h"

class EventPanelMissionAPI {
 public:
  using PanelStatus = EventTopConst::PanelMisson::Status;

  explicit EventPanelMissionAPI(int eventId) : _eventId(eventId) {}
  void SetAPIResult(const APIResult& reply);  // a list that the reply leaves out stays as it was

  const MstEventPanelMissionInfo& Info() const { return _info; }
  const MstEventPanelMission* FindMission(int missionId) const;
  PanelStatus StatusOf(int missionId) const;
  int64_t CountOf(int missionId) const;
  std::vector<GiftData> RewardsOf(int missionId) const;
  bool IsPanelCompleted() const {
    return StatusOf(EventTopConst::PanelMisson::PANEL_TYPE_COMP) == PanelStatus::End;
  }

  Matches<const MstEventPanelMissionExchange> Exchanges() const {
    return _exchanges.All(&MstEventPanelMissionExchange::event_id, _eventId);
  }
  EventOffer StateOf(const MstEventPanelMissionExchange& exchange) const;
  bool IsExchangeableItem() const;  // for anything but gold

 private:
  const UserEventPanelMission* FindProgress(int missionId) const;

  int _eventId;
  MstEventPanelMissionInfo _info;
  Table<MstEventPanelMission> _missions;
  Table<MstEventPanelMissionGiftSet> _gifts;
  Table<MstEventPanelMissionExchange> _exchanges;
  Table<UserEventPanelMission> _progress;
  Table<UserEventPanelMissionExchange> _exchanged;
};
