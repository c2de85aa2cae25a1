// Presents what a reply has brought: new idols first, then all rewards, then what went to the mail box.
#pragma once
#include "Scripts/Common/Window/ReceiveWindow.h"

class ReceiveRewardManager {
 public:
  using Gifts = std::vector<GiftData>;
  // Ends when the dialogs are on their way, not when they close.
  Engine::Task<> ReceiveReward(Gifts addGiftList, Gifts sendGiftList, Gifts, std::string title,
                               std::function<void()> onClose = {}) {
    GiftData::OpenAddAndSendGiftWindow(std::move(addGiftList), std::move(sendGiftList), ReceiveWindow::SIZE_S,
                                       std::move(title), std::move(onClose));
    return {};
  }
};
