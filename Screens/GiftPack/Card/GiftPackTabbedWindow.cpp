#include "Screens/GiftPack/Card/GiftPackTabbedWindow.h"

#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(GiftPackTabbedWindow)
FIELDS_IN(GiftPackTabbedWindow, VantorWindow, giftPackTabbedContentManager)

void GiftPackTabbedWindow::Init(const APIResult& apiResult, GiftPackListContentManager::Seller seller) {
  giftPackTabbedContentManager->Init(apiResult, seller);
}
