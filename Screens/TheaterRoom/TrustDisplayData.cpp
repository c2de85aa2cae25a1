#include "Screens/TheaterRoom/TrustDisplayData.h"

#include "Scripts/Common/Network/ReadReply.h"

TrustDisplayData::TrustDisplayData(const APIResult& reply) {
  ReadReply(reply, {{"UserCharacter", UserCharacter},
                    {"MstEpisodeTrustBuff", MstEpisodeTrustBuff},
                    {"MstEpisodeNextTrustBuff", MstEpisodeNextTrustBuff},
                    {"MstEpisodeTrustLevelNext", MstEpisodeTrustLevelNext},
                    {"MstEpisodeTrustContentList", MstEpisodeTrustContentList},
                    {"TrustLevelUpAdvScript", TrustLevelUpAdvScript}});
}
