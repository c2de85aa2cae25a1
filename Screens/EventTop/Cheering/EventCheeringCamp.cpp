#include "Screens/EventTop/Cheering/EventCheeringCamp.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

using namespace Engine;

std::string EventCheeringCamp::NameOf(int campId) {
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(campId);
  return camp ? camp->name : "";
}
