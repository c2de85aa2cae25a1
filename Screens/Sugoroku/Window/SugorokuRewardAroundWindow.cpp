#include "Screens/Sugoroku/Window/SugorokuRewardAroundWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuRewardAroundWindow)
FIELDS_IN(SugorokuRewardAroundWindow, VantorWindow, _rootItemIcon)

Task<> SugorokuRewardAroundWindow::Create(std::vector<GiftData> giftList, Token flow) {
  co_await ShowWindow<SugorokuRewardAroundWindow>(
      WindowName::SUGOROKU_REWARD_AROUND_WINDOW,
      [giftList](auto window) {
        for (auto& gift : giftList)
          ItemIcon::Create(window->_rootItemIcon, IconSize::GOODS)->Init(gift.ID, gift.Amount);
      })
      .With(flow);
}
