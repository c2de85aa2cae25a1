#include "Scripts/Common/MasterData/MstGacha.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/NumberList.h"

std::vector<int> MstGachaPage::PickupUnitIds() const { return NumbersOf(pickup_unit_id); }
std::vector<int> MstGacha::IncentiveLotIds() const { return NumbersOf(incentive_lot_id); }
std::vector<int> MstGachaStep::IncentiveLotIds() const { return NumbersOf(incentive_lot_id); }
std::vector<std::string> MstGachaStep::SplitTitleImageName() const {
  return Engine::Split(title_image_name, ",");
}
std::string MstGachaSchedule::strLimitTime() const {
  return Engine::Format("{0:yyyy年MM月dd日HH:mm}まで", close_view);
}

MASTER_TABLE("MstGacha", MASTER_GACHA_LIST)
MASTER_TABLE("MstGachaPage", MASTER_GACHA_PAGE_LIST)
