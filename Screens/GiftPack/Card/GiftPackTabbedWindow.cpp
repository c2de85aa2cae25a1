#include "Screens/GiftPack/Card/GiftPackTabbedWindow.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GiftPackTabbedWindow)
FIELDS_IN(GiftPackTabbedWindow, VantorWindow, giftPackTabbedContentManager)

void GiftPackTabbedWindow::Create(const APIResult& apiResult, GiftPackListContentManager::Seller seller) {
  ShowWindow<GiftPackTabbedWindow>(WindowName::GIFT_PACK_TABBED_WINDOW,
                                   [=](Ptr<GiftPackTabbedWindow> window) {
                                     window->giftPackTabbedContentManager->Init(apiResult, seller);
                                   });
}
