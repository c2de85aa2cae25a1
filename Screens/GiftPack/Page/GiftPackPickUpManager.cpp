/*
 * Lists the featured packs with the base's cards, adding no filter or handlers.
 */
#include "Screens/GiftPack/Page/GiftPackPickUpManager.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackPickUpManager)

void GiftPackPickUpManager::Init() {
  ShowCards(_shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_PICK_UP));
}
