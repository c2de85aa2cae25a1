#include "Scripts/Common/Window/RewardSendMailBoxWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(RewardSendMailBoxWindow)
FIELDS_IN(RewardSendMailBoxWindow, VantorWindow, _content)

void RewardSendMailBoxWindow::Create(std::vector<GiftData> gifts, std::function<void()> onClose) {
  Common::Inst()->WindowManager->Open<RewardSendMailBoxWindow>(
      LayerName::MAIN, WindowName::REWARD_SEND_MAIL_BOX_WINDOW,
      [gifts = std::move(gifts)](Ptr<RewardSendMailBoxWindow> w) { w->Init(gifts); },
      [onClose](Ptr<RewardSendMailBoxWindow>) -> Task<> {
        if (onClose) onClose();
        co_return;
      });
}

void RewardSendMailBoxWindow::Init(const std::vector<GiftData>& gifts) {
  for (auto& gift : gifts) GiftIcon::Create(_content)->Init(gift, IconSize::GIFT);
}
