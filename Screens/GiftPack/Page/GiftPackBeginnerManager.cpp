/*
 * Shows the beginner packs under one shared countdown, which runs to the end of the longest offer.
 */
#include "Screens/GiftPack/Page/GiftPackBeginnerManager.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackBeginnerManager)
FIELDS_IN(GiftPackBeginnerManager, GiftPackCardPage, _countdown)

void GiftPackBeginnerManager::Init() {
  const auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_BEGINNER);
  int minutes = 0;
  // With limits of 1440 and 4320 minutes the countdown ends three days after the account was made.
  for (auto& pack : packs) minutes = std::max(minutes, pack.limit_time);
  _countdown->CountTo(UserData::Inst().USER_STATUS->create_time.AddMinutes(minutes));
  ShowCards(packs);
}
