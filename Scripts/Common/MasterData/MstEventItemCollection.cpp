#include "Scripts/Common/MasterData/MstEventItemCollection.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"

const ::MstItem* MstEventItemCollectionRewardGroup::MstItem() const {
  return MasterData::Inst().MASTER_ITEM_LIST.Find(gift_id);
}
