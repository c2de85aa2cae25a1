// What the client knows of an event in which a currency is collected: its offers, and the milestones that the
// collected total reaches. It takes in every reply that tells of them, and sends the event's requests.
#pragma once
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventItemCollection.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEventExchange.h"

class EventItemCollectionAPI : public Engine::Component {
 public:
  using Milestone = MstEventItemCollectionTotalReward;

  MstEventTop MstEvent;
  Table<MstEventItemCollectionReward> Offers;
  std::vector<Milestone> Milestones;  // with their flags set
  UserEventItemCollectionStatus EventStatus;
  int EventItemID = 0, MemoryItemId = 0, GiftPackEventCategory = 0, SkinExchangeItemId = 0;
  Engine::DateTime DailyMissionStartTime, DailyMissionEndTime, ExchangeDisplayStartTime;
  bool IsOpenDailyMission = false, IsOpenShop = false, IsExchangeReward = false;
  Engine::Event<> ReloadEvent;  // after every reply

  void Init(const MstEventTop& mstEvent) { MstEvent = mstEvent; }
  void SetAPIResult(const APIResult& apiResult);

  int64_t EventItemAmount() const;
  int PointInNow() const;  // the next milestone to reach, else the last
  std::string InfoName() const;
  bool IsDailyMissionNotStart() const;
  std::vector<GiftData> GiftsOf(int rewardGroupId) const;
  EventOffer StateOf(const MstEventItemCollectionReward& offer) const;
  bool HasSkinPrevEvent(const MstEventItemCollectionReward& offer) const;  // he has its item from before

  Engine::Task<> Exchange(int rewardId, int exchangeAmount);
  Engine::Task<> GetTotalEarnReward();  // all milestones that are due

 private:
  Table<MstEventItemCollectionRewardGroup> _rewardGroups;
  Table<Milestone> _milestonesOrigin;
  Table<UserEventItemCollectionReward> _exchanges;
};
