#include "Screens/Hotel/MasterData/MstHotelData.h"

#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

void MstHotelData::SetMstData(const APIResult& masterData) {
  for (auto& [key, value] : masterData) {
    if (key == "MstInteriorAnim")
      MstHotelInteriorAnimationList = ReadRecords<MstHotelInteriorAnimation>(value);
    else if (key == "MstRandomAnim")
      MstHotelRandomAnimationList = ReadRecords<MstHotelRandomAnimation>(value);
    else if (key == "MstCharactorBehavior")
      MstHotelCharactorBehaviorList = ReadRecords<MstHotelCharactorBehavior>(value);
    else if (key == "InteriorGachaPriceToDrawTenTimes")
      InteriorGachaPriceToDrawTenTimes = value.Or(0);
  }
}
