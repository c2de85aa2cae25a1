// The dialogs after a reward.
#pragma once
#include "Scripts/Common/Window/ReceiveWindow.h"

struct GiftWindows {
  // For a caller that fills the first dialog's parameters itself.
  static void OpenAddAndSendGiftWindow(ReceiveWindow::WindowParam param, std::vector<GiftData> sendGifts);
};
