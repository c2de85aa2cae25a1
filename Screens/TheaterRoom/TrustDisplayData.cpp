#include "Screens/TheaterRoom/TrustDisplayData.h"

TrustDisplayData::TrustDisplayData(const Engine::Value& reply)
    : MstEpisodeTrustContentList(reply["MstEpisodeTrustContentList"]),
      TrustLevelUpAdvScript(reply["TrustLevelUpAdvScript"].Or(std::string())) {
  auto read = [&](auto& record, const char* key) {
    if (!reply[key].IsNil()) Engine::Fill(record, reply[key]);
  };
  read(UserCharacter, "UserCharacter");
  read(MstEpisodeTrustBuff, "MstEpisodeTrustBuff");
  read(MstEpisodeNextTrustBuff, "MstEpisodeNextTrustBuff");
  read(MstEpisodeTrustLevelNext, "MstEpisodeTrustLevelNext");
}
