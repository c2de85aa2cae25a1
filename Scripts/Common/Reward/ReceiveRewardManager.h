// Presents what a reply has brought: new idols first, each in person, then all rewards, then what went to the
// mail box.
#pragma once
#include "Scripts/Common/Window/ReceiveWindow.h"

class ReceiveRewardManager {
 public:
  using Gifts = std::vector<GiftData>;
  using Next = std::function<void()>;  // runs once, when the player has closed the last window

  // Ends when the windows are on their way, not when they close.
  Engine::Task<> ReceiveReward(Gifts addGiftList, Gifts sendGiftList, Gifts receiveNewUnitGiftList,
                               std::string title, Next onClose = {}) const;
  // Without new idols nothing happens, and `onClose` does not run.
  Engine::Task<> PlayNewUnitSequences(Gifts receiveNewUnitGiftList, Next onClose = {}) const;
  Engine::Task<> ReceiveNewUnits(Gifts receiveNewUnitGiftList, Next onClose = {}) const;
  void OpenGiftResultWindow(Gifts addGiftList, Gifts sendGiftList, std::string title,
                            Next onClose = {}) const {
    OpenAddAndSendGiftWindow(std::move(addGiftList), std::move(sendGiftList), ReceiveWindow::SIZE_S,
                             std::move(title), std::move(onClose));
  }
  void OpenAddAndSendGiftWindow(Gifts addGiftList, Gifts sendGiftList, int size, std::string title,
                                Next onEnd) const {
    GiftData::OpenAddAndSendGiftWindow(std::move(addGiftList), std::move(sendGiftList), size,
                                       std::move(title), std::move(onEnd));
  }
};
