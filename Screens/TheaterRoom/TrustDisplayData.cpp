#include "Screens/TheaterRoom/TrustDisplayData.h"

#include "Scripts/Common/Network/ReadReply.h"

TrustDisplayData::TrustDisplayData(const APIResult& reply)
    : MstEpisodeTrustContentList(reply["MstEpisodeTrustContentList"]),
      TrustLevelUpAdvScript(reply["TrustLevelUpAdvScript"].Or(std::string())) {
  ReadReply(reply, {{"UserCharacter", UserCharacter},
                    {"MstEpisodeTrustBuff", MstEpisodeTrustBuff},
                    {"MstEpisodeNextTrustBuff", MstEpisodeNextTrustBuff},
                    {"MstEpisodeTrustLevelNext", MstEpisodeTrustLevelNext}});
}
