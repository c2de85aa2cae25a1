/*
 * Turns a trust bonus row into a Status, alone or with its rates applied to an idol's base stats,
 * and registers the trust tables.
 */
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

Status MstEpisodeTrustBuff::ToStatus() const { return StatsWithBaseRates(*this); }
Status MstEpisodeTrustBuff::GetBuffStatus(const Status& baseStatus) const {
  Status status = ToStatus();
  // The base only feeds the rates; the result is the bonus without it.
  status.AddRatesOf(baseStatus, hp_rate, atk_rate, def_rate);
  return status;
}

MASTER_TABLE("MstEpisodeTrustBuff", MASTER_EPISODE_TRUST_BUFF_LIST)
MASTER_TABLE("MstEpisodeTrustContent", MASTER_EPISODE_TRUST_CONTENT_LIST)
MASTER_TABLE("MstEpisodeTrustLevel", MASTER_EPISODE_TRUST_LEVEL_LIST)
