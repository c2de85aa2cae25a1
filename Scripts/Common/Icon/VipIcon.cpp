#include "Scripts/Common/Icon/VipIcon.h"

#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(VipIcon)
FIELDS_IN(VipIcon, Component, _imgVip, _textVipLevel, _textVipLevelBlack, _btnVip)

VipIcon::VipRankIndex VipIcon::GetVipImageIndex(int vipLevel) {
  return vipLevel < 0 || vipLevel >= 30 ? VipRankIndex::Black : VipRankIndex(vipLevel / 6);
}

void VipIcon::SetVipImage(int vipLevel) {
  static constexpr Color colors[] = {
      {114, 98, 117}, {91, 36, 18}, {73, 68, 122}, {98, 38, 4}, {245, 88, 185}};
  auto index = GetVipImageIndex(vipLevel);
  bool isBlack = index == VipRankIndex::Black;
  _imgVip->address = Format("Icon/vip/vip_badge_{0:D2}.png", int(index));
  _textVipLevel->text = _textVipLevelBlack->text = std::to_string(vipLevel);
  _textVipLevel->object()->SetActive(!isBlack);
  _textVipLevelBlack->object()->SetActive(isBlack);
  if (!isBlack) _textVipLevel->color = colors[int(index)];
}

void VipIcon::SetVipWindowAction() {
  SetButtonAction([] { ShowWindowNamed(WindowName::VIP); });
}
