// The state of the survival stage and its requests, for as long as its screen is open. A request that fails
// ends its caller.
#pragma once
#include "Screens/Pvp/Rival.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

class PvpSurvivalModel : public Engine::Component {
 public:
  enum class UserAreaState { NotOccupy, Occupying, Complete };
  using Verdict = PvpSurvivalValidateMessage;
  struct BattleData {
    Verdict verdict;
    PvpMatch::Parties parties;
    AreaInfo area;
    Rival rival;
  };

  int MaxPageCount = 0, CurrentPageId = 0, MaxAdditionalTicketCount = 0;
  MstPvpSurvival Season;
  UserPvpSurvival User;
  PoolInfo Pool;
  AreaInfo UserAreaInfo, UserAreaInfoEasy, MstEasyAreaInfo;
  Table<AreaInfo> AreaInfoList;  // of the current page
  Table<Rival> RivalDict;        // their holders
  Table<MstPvpSurvivalAdditionalTicketCost> AdditionalTicketCosts;
  Table<Verdict> MstValidateMessage;
  float VipBoostPbmRatio = 0;
  bool IsHistoryBadgeOn = false;
  Engine::Reactive<bool> IsMarketBadgeOn;
  Engine::Event<> OnDailyChanged;
  Engine::Event<GiftData::AddAndSend, bool> OnReceiveCoin;  // true: a jack has ended the occupation

  // Takes what the reply carries, and gives its verdict.
  PvpSurvivalValidateMessage UpdateData(const APIResult& reply);
  static PvpSurvivalValidateMessage VerdictOf(const APIResult& reply);

  // ---- the player's area
  PvpSurvivalModel::UserAreaState GetUserAreaState() const;
  // None unless its keep time runs.
  const AreaInfo* GetUserArea() const;
  // Also after its keep time.
  const AreaInfo* GetHeldArea() const;
  bool IsUserArea(const AreaInfo& area) const;
  bool IsLimitedBoost() const;

  // ---- jacks
  int GetJackableCount() const;
  bool CanConsumeTicket() const { return GetJackableCount() > 0; }
  bool CanGetAdditionalTicket() const {
    return MaxAdditionalTicketCount > User.area_steal_ticket_additional_count;
  }
  // Raises when the table has no such purchase.
  int GetCurrentAdditionalTicketCost() const;
  bool IsDailyChanged() const;

  // ---- requests
  // A negative page: the server chooses.
  Engine::Task<> LoadData(int viewPageId);
  Engine::Task<> GetPageInfo(int pageId);
  // Page 0 and index 0 are the easy area.
  Engine::Task<PvpSurvivalValidateMessage> TryKeepArea(int pageId, int pageIndex);
  Engine::Task<PvpSurvivalValidateMessage> TryCompleteOrCancelAsync();
  Engine::Task<int> GetExpectedCancelCoinAmountAsync();
  Engine::Task<PvpSurvivalModel::BattleData> GetBattleData(AreaInfo area);
  Engine::Task<> LoadAdditionalStealTicket();
  // These three give the reply's "PvpSurvival".
  Engine::Task<APIResult> GetBattleHistory();
  Engine::Task<APIResult> LoadTopRankingData();
  Engine::Task<APIResult> LoadSearchAreaInfo();
  Engine::Task<std::string> GetBattleStats(int64_t battleHistoryId);

 private:
  Engine::Task<APIResult> Send(std::string operation, NetManager::Parameters parameters = {});
  NetManager::ErrorPredicate OnError();
  void AnnounceCoin(const APIResult& reply, bool isAbortCoin);
};
