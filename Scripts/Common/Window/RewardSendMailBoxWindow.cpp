#include "Scripts/Common/Window/RewardSendMailBoxWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(RewardSendMailBoxWindow)
FIELDS_IN(RewardSendMailBoxWindow, VantorWindow, _content)

void RewardSendMailBoxWindow::Init(const std::vector<GiftData>& gifts) {
  for (auto& gift : gifts) GiftIcon::Create(_content)->Init(gift, IconSize::GIFT);
}
