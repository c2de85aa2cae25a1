#include "Screens/Legion/LegionRegister/LegionRegisterRewardWindow.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Legion/LegionRanking/LegionBossDamageRankingRewardItemList.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;
using ConstLegion::EntryType;

COMPONENT(LegionRegisterRewardWindow)
FIELDS_IN(LegionRegisterRewardWindow, VantorWindow, _tab, _scrollRect, _rootNormalContent,
          _rootRankingContent, _personalRewardItemList, _guildRewardItemList)

static constexpr int SERIOUS_TAB = 0, CASUAL_TAB = 1;

// The free track of the first pass, level by level.
static std::vector<GiftData> GiftsOf(const std::vector<APIResult>& passes) {
  std::vector<GiftData> gifts;
  if (passes.empty()) return gifts;
  const MstGiftPack pass(passes.front());
  for (auto& level : pass.GetRewardDetailData().LevelList)
    for (auto& gift : level.normalGift) gifts.push_back(gift.ToGiftData());
  return gifts;
}

void LegionRegisterRewardWindow::Init(const APIResult& rewardInfo, EntryType entryType) {
  const LegionRankingRewards ranking(rewardInfo);
  _personalRewardItemList->InitGiftIconReward(ranking);
  _guildRewardItemList->InitGuildIconRewardForRegister(ranking);
  _seriousGifts = GiftsOf(rewardInfo.GetNestResultList("SeriousGiftPackData"));
  _casualGifts = GiftsOf(rewardInfo.GetNestResultList("CasualGiftPackData"));
  _tab->OnChangeTab = [this](int index) { UpdateView(index != CASUAL_TAB); };
  _tab->ChangeTabIndex(entryType == EntryType::CASUAL ? CASUAL_TAB : SERIOUS_TAB);
}
void LegionRegisterRewardWindow::UpdateView(bool isSerious) {
  _rootRankingContent->SetActive(isSerious);
  GiftPackGifts::ShowIn(_rootNormalContent, isSerious ? _seriousGifts : _casualGifts, IconSize::GIFT);
  _scrollRect->SetVerticalNormalizedPosition(1);
}
