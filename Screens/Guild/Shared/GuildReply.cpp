#include "Screens/Guild/Shared/GuildReply.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

void GuildReply::ReadBossUnits(const Engine::Value& reply) {
  auto& master = MasterData::Inst();
  if (auto* units = reply["MasterData"].Find("MstUnit"))
    master.Replace(master.MASTER_UNIT_LIST, Table<MstUnit>(*units));
}
