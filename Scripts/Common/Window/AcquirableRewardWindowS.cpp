#include "Scripts/Common/Window/AcquirableRewardWindowS.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(AcquirableRewardWindowS)
FIELDS_IN(AcquirableRewardWindowS, VantorWindow, _textTitle, _rootGift, _btnClose)

void AcquirableRewardWindowS::Init(const std::vector<GiftData>& gifts, std::string title, bool isReceived) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _textTitle->text = std::move(title);
  auto root = RootFor(int(gifts.size()));
  for (auto& gift : gifts) {
    auto icon = GiftIcon::Create(root);
    icon->Init(gift, IconSize::GOODS);
    icon->SetSelectIndicatorActive(isReceived);
  }
  for (auto shown = root; shown != object(); shown = shown->parent()) shown->SetActive(true);
}
