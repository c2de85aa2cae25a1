/*
 * Finds the master record of a catalyst by its id.
 */
#include "Screens/Galge/Data/UserGalge.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"

const MstCatalyst* UserGalgeCatalyst::MstCatalyst() const {
  return MasterData::Inst().MASTER_CATALYST_LIST.Find(catalyst_id);
}
