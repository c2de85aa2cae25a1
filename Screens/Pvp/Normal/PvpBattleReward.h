// The rewards for the number of battles in a season of the normal league. A tap on one that is reached
// receives all of them.
#pragma once
#include "Scripts/Common/MasterData/MstPvp.h"
#include "Scripts/Common/MasterData/Table.h"

class PvpBattleRewardItem;

class PvpBattleReward : public Engine::Component {
 public:
  HAS_FIELDS
  // The rewards come by ascending count: the first `userReceivedCount` are the received ones.
  void Init(int userSeasonBattleCount, int userReceivedCount, const Table<MstPvpBattleReward>& rewards);
  // Each reward has an equal share of the gauge.
  static float GaugeFill(int battleCount, size_t reached, const Table<MstPvpBattleReward>& rewards);

 private:
  Engine::Task<> Receive();

  Engine::Ptr<Engine::SceneObject> _layoutGroup;
  Engine::Ptr<PvpBattleRewardItem> _pvpBattleCountRewardItem;
  Engine::Ptr<Engine::Label> _txtUserSeasonBattleCount;
  Engine::Ptr<Engine::Image> _gaugeMask;
  std::vector<Engine::Ptr<PvpBattleRewardItem>> _receivableItems;
};
