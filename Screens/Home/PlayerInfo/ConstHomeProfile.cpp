#include "Screens/Home/PlayerInfo/ConstHomeProfile.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstProfile.h"

template <class Record>
static ConstHomeProfile::DetailData DetailOf(const Record* record) {
  if (!record) return {};
  return {record->name, record->detail};
}
ConstHomeProfile::DetailData ConstHomeProfile::GetDetailData(GiftData::GiftType type, int id) {
  auto& master = MasterData::Inst();
  if (type == GiftData::GiftType::FAVORITE_ICON_FRAME)
    return DetailOf(master.MASTER_FAVORITE_ICON_FRAME_LIST.Find(id));
  if (type == GiftData::GiftType::BADGE) return DetailOf(master.MASTER_EVENT_BADGE_LIST.Find(id));
  return {};
}
