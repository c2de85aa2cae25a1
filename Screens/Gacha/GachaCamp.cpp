/*
 * Looks up the gachas of the labels in the master data and in the player's own list. Whether one
 * is open is asked anew at each call, so an answer should not be kept for long.
 */
#include "Screens/Gacha/GachaCamp.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"

namespace GachaCamp {
static constexpr int STATE_FREE_TODAY = 1;

static bool IsOpen(const UserGachaCamp& camp) {
  return ServerTimeKeeper::Inst().IsCheckOpen(camp.open, camp.close);
}

std::string Name(int campIndex) {
  // Camps count from 1 and indices from 0: index 0 is camp 1, whose page is 211. An unknown camp
  // gives an empty name.
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(&MstCamp::camp_id, campIndex + 1);
  return camp ? camp->name : "";
}
std::vector<int> OpenPageIDs() {
  std::vector<int> ids;
  for (auto& camp : UserData::Inst().USER_GACHA_CAMP_LIST)
    if (IsOpen(*camp)) ids.push_back(camp->page_id);
  return ids;
}
std::shared_ptr<UserGachaCamp> FindOpen(int pageID) {
  for (auto& camp : UserData::Inst().USER_GACHA_CAMP_LIST)
    if (camp->page_id == pageID && IsOpen(*camp)) return camp;
  return nullptr;
}
int TodayPageID() {
  // The first match in the list wins; a free camp outside its opening time is passed over.
  for (auto& camp : UserData::Inst().USER_GACHA_CAMP_LIST)
    if (camp->state == STATE_FREE_TODAY && IsOpen(*camp)) return camp->page_id;
  return 0;
}
}  // namespace GachaCamp
