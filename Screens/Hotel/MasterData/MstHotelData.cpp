#include "Screens/Hotel/MasterData/MstHotelData.h"

#include "Scripts/Common/Network/ReadReply.h"

void MstHotelData::SetMstData(const APIResult& masterData) {
  ReadReply(masterData, {{"MstInteriorAnim", MstHotelInteriorAnimationList},
                         {"MstRandomAnim", MstHotelRandomAnimationList},
                         {"MstCharactorBehavior", MstHotelCharactorBehaviorList},
                         {"InteriorGachaPriceToDrawTenTimes", InteriorGachaPriceToDrawTenTimes}});
}
