#include "Screens/Preregister/Window/PreregisterPlayerLevelRewardWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(PreregisterPlayerLevelRewardWindow)
FIELDS_IN(PreregisterPlayerLevelRewardWindow, VantorWindow, _originContentScrollItem, _contentRoot,
          _buttonClose)

void PreregisterLevelRewardRow::Init(const MstPreregisterPlayerLevelReward& reward, int need,
                                     const UserPreregisterStatus& status) {
  const int made = std::min(status.total_gacha_count, need);
  TextTitle->text = reward.title;
  TextProgress->text = std::to_string(made);
  TextProgressDenominator->text = Format("/{0}", need);
  ImageStagGaugeMask->fillAmount = need > 0 ? float(made) / float(need) : 0;
  for (auto& gift : reward.gift_set) GiftIcon::Create(RootReward)->Init(gift, IconSize::ROW);
  DisableMask->SetActive(reward.level < status.current_level);
}

void PreregisterPlayerLevelRewardWindow::Init(const UserPreregisterStatus& status, Rewards rewards) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  SortBy(
      rewards, [&](auto& reward) { return reward.level < status.current_level; },
      &MstPreregisterPlayerLevelReward::level);
  for (auto& reward : rewards) {
    int need = 0;
    for (auto& step : rewards)
      if (step.level <= reward.level) need += step.gacha_count;
    CopyView(_originContentScrollItem, _contentRoot)->Init(reward, need, status);
  }
}
