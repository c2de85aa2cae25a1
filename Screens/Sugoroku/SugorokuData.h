// The board's copies of the server's records. A reply replaces them whole.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserStatus.h"

struct SugorokuData {
  using Shared = std::shared_ptr<const SugorokuData>;
  using SpaceType = Sugoroku::SpaceType;
  struct ExpGauge {
    float fill;
    int next;  // the experience at which the next level begins
  };

  std::vector<MstSugorokuMapLevelStatus> MstSugorokuMapLevelStatusList;  // by experience
  std::vector<MstSugorokuSpaceExp> MstSugorokuSpaceExpList;
  std::vector<MstSugorokuSpaceType> MstSugorokuSpaceTypeList;
  ::UserSugoroku UserSugoroku;
  std::vector<UserSugorokuMap> UserSugorokuMapList;
  std::vector<UserSugorokuSpaceLevel> UserSugorokuSpaceLevelList;
  std::vector<UserSugorokuVisitLog> UserSugorokuVisitLogList;
  std::vector<UserSugorokuMarketGoods> UserSugorokuMarketGoodsList;
  ::UserSugoroku OtherSugoroku;  // of the player visited last
  UserStatus OtherStatus;

  void ReadInitialData(const APIResult& reply);
  void ReadPlayer(const APIResult& reply);
  void ReadPlayerAndMap(const APIResult& reply);
  void ReadSpaceLevels(const APIResult& reply);
  void ReadMarketGoods(const APIResult& reply);
  void ReadVisitedPlayer(const APIResult& reply);
  static std::vector<GiftData> ReadGifts(const APIResult& visitorRewards);

  const UserSugorokuMap* FindSpace(int spaceId) const;
  const UserSugorokuMap* FindFirstSpace(SpaceType type) const;
  const MstSugorokuSpaceType* FindSpaceType(SpaceType type) const;
  const UserSugorokuSpaceLevel* FindSpaceLevel(SpaceType type) const;
  const MstSugorokuSpaceExp* FindSpaceExp(SpaceType type, int level) const;
  const MstSugorokuMapLevelStatus* FindMapLevel(int level) const;

  bool IsBroken(SpaceType type) const;
  bool IsBigSpace(size_t index) const;  // far from both of its neighbours in the list
  bool HasBeenOn(int spaceId) const;    // in this lap
  bool IsCaptured() const;
  int DiceLeftToBuy() const;
  ExpGauge MapExpGauge() const;
};
