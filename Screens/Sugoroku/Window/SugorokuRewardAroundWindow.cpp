#include "Screens/Sugoroku/Window/SugorokuRewardAroundWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuRewardAroundWindow)
FIELDS_IN(SugorokuRewardAroundWindow, VantorWindow, _rootItemIcon)

Task<> SugorokuRewardAroundWindow::Create(std::vector<GiftData> giftList, Token flow) {
  co_await ShowWindow<SugorokuRewardAroundWindow>(giftList).With(flow);
}
void SugorokuRewardAroundWindow::Init(std::vector<GiftData> giftList) {
  for (auto& gift : giftList) ItemIcon::Create(_rootItemIcon, IconSize::GOODS)->Init(gift.ID, gift.Amount);
}
