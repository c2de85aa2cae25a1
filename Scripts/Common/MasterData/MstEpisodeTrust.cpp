#include "Scripts/Common/MasterData/MstEpisodeTrust.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

Status MstEpisodeTrustBuff::ToStatus() const {
  Status status = StatsOfRow(*this);
  status.base_hp_rate = hp_rate;
  status.base_atk_rate = atk_rate;
  status.base_def_rate = def_rate;
  return status;
}
Status MstEpisodeTrustBuff::GetBuffStatus(const Status& baseStatus) const {
  Status status = ToStatus();
  status.AddRatesOf(baseStatus, hp_rate, atk_rate, def_rate);
  return status;
}

MASTER_TABLE("MstEpisodeTrustBuff", MASTER_EPISODE_TRUST_BUFF_LIST)
MASTER_TABLE("MstEpisodeTrustContent", MASTER_EPISODE_TRUST_CONTENT_LIST)
MASTER_TABLE("MstEpisodeTrustLevel", MASTER_EPISODE_TRUST_LEVEL_LIST)
