#include "Screens/Legion/LegionRewardWindow.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponIcon.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/LegionEnergyIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(LegionRewardWindow)
FIELDS_IN(LegionRewardWindow, VantorWindow, _txtHeader, _content, _weaponIconTemplate)

void LegionRewardWindow::Init(std::string header, const Rewards& rewards) {
  _txtHeader->text = std::move(header);
  if (rewards.energyAmount > 0)
    LegionEnergyIcon::Create(_content, IconSize::GOODS)->Set(rewards.energyAmount);
  for (auto& [weapon, amount] : rewards.weapons) {
    auto icon = CopyView(_weaponIconTemplate, _content);
    icon->SetViewIcon(weapon);
    if (amount > 0) icon->SetAmountText(amount);
  }
  for (auto& gift : rewards.gifts) GiftIcon::Create(_content)->Init(gift, IconSize::GOODS);
}
