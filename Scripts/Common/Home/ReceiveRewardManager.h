// Presents what a reply has brought: new idols first, then all rewards, then what went to the mail box.
#pragma once
#include "Scripts/Common/Window/ReceiveWindow.h"

class ReceiveRewardManager {
 public:
  using Gifts = std::vector<GiftData>;
  // Ends when the dialogs are on their way, not when they close.
  Engine::Task<> ReceiveReward(Gifts addGiftList, Gifts sendGiftList, Gifts, std::string title, std::function<void()> onClose = {}) {
    auto rest = [sendGiftList, onClose] {
      if (!sendGiftList.empty())
        RewardSendMailBoxWindow::Create(sendGiftList, onClose);
      else if (onClose)
        onClose();
    };
    if (addGiftList.empty())
      rest();
    else
      ReceiveWindow::CreateNoEffect(std::move(addGiftList), 0, std::move(title), rest, true);
    return {};
  }
};
