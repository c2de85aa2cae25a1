// What the server tells of the player's trust with one character.
#pragma once
#include "Engine/Data/Value.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserCharacter.h"

struct TrustDisplayData {
  TrustDisplayData() = default;
  explicit TrustDisplayData(const APIResult& reply);
  bool CanLevelUp() const { return !TrustLevelUpAdvScript.empty(); }

  ::UserCharacter UserCharacter;
  ::MstEpisodeTrustBuff MstEpisodeTrustBuff, MstEpisodeNextTrustBuff;
  MstEpisodeTrustLevel MstEpisodeTrustLevelNext;
  Table<MstEpisodeTrustContent> MstEpisodeTrustContentList;
  std::string TrustLevelUpAdvScript;  // the story of a level that waits to be taken
};
