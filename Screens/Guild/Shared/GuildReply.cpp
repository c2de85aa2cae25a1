#include "Screens/Guild/Shared/GuildReply.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

void GuildReply::ReadBossUnits(const APIResult& reply) {
  auto& master = MasterData::Inst();
  ReadReply(reply["MasterData"], {"MstUnit", MasterData::Into(master.MASTER_UNIT_LIST)});
}
