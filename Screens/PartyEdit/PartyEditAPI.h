// The requests about parties, beside those that start a battle.
#pragma once
#include <array>

#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

class APIResult;

struct PartyEditAPI {
  using Stocks = std::vector<UserPartyStockVantor>;  // always in the order in which they are shown
  struct Favorite {
    int UnitId = 0, FrameId = 0;
  };
  struct BattlePlayerInfo {
    Favorite Player, Enemy;
  };
  struct Renamed {
    Stocks List;
    std::string NgMessage;  // why the server kept the old name
  };

  static Stocks StocksOf(const APIResult& reply);
  static Engine::Task<Stocks> Index(bool isPartyRegister);
  static Engine::Task<Renamed> ChangePartyName(int partyId, std::string name);
  static Engine::Task<Stocks> DeletePartyStock(int partyId);
  static Engine::Task<Stocks> ExchangePartyStockOrder(int partyId1, int partyId2);
  static Engine::Task<> CreatePartyStockRoutine(std::array<int64_t, 5> userUnitIds,
                                                std::array<int, 5> followIndexes);
  static Engine::Task<BattlePlayerInfo> GetBattlePlayerInfo(int64_t enemyUserId);
};
