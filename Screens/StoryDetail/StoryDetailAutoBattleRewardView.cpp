#include "Screens/StoryDetail/StoryDetailAutoBattleRewardView.h"

#include "Screens/StoryDetail/EquipRankItemDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"

using namespace Engine;

using AppConstData::Item::ItemId;

FIELDS_IN(StoryDetailAutoBattleRewardView, Component, _goldRewardView, _expRewardView, _essenceRewardView,
          _autoBattleRewardIconGroup, _emptyAdditiveRewardView, _refEquipRankIcon)

static void ShowAutoBattleRewardAmount(const Ptr<CurrencyView>& view, ItemId item, const MstAreaStage* stage,
                                       int64_t MstAreaStage::* amount) {
  view->SetAmountText(stage ? Format("+{0}/m", stage->*amount) : "");
  CurrencyViewExtensions::SetViewEventByItem(view, item);
  CurrencyViewExtensions::SetItemIcon(view, item);
}
// Such a drop stands for any accessory of a rank.
static bool IsEquipRankIcon(const MstAreaStageGiftSet& gift) {
  return gift.gift_type == int(GiftData::GiftType::EQUIP) && gift.gift_id == 0;
}

void StoryDetailAutoBattleRewardView::Show(const MstArea& area) {
  ShowAutoBattleAdditiveGifts(area);
  auto& stages = AllAreaStageList.empty() ? MasterData::Inst().MASTER_AREA_STAGE_LIST : AllAreaStageList;
  auto* stage = stages.Find(&MstAreaStage::area_id, area.area_id);
  ShowAutoBattleRewardAmount(_goldRewardView, ItemId::GOLD, stage, &MstAreaStage::auto_gold);
  ShowAutoBattleRewardAmount(_expRewardView, ItemId::UNIT_EXPERIENCE, stage, &MstAreaStage::auto_unit_exp);
  ShowAutoBattleRewardAmount(_essenceRewardView, ItemId::PARTY_EXP, stage, &MstAreaStage::auto_party_exp);
}
void StoryDetailAutoBattleRewardView::ShowAutoBattleAdditiveGifts(const MstArea& area) {
  const auto gifts = MasterData::Inst().MASTER_AREA_STAGE_GIFT_SET_LIST.All(&MstAreaStageGiftSet::gift_set_id,
                                                                            area.gift_set_id);
  _emptyAdditiveRewardView->SetActive(gifts.empty());
  _autoBattleRewardIconGroup->SetActive(!gifts.empty());
  _autoBattleRewardIconGroup->DestroyChildren();
  for (auto& gift : gifts)
    if (IsEquipRankIcon(gift))
      SetEquipRankIcon(ItemIcon::Create(_autoBattleRewardIconGroup, IconSize::DOT), gift.detail_id_1)
          .Forget();
    else
      GiftIcon::Create(_autoBattleRewardIconGroup)
          ->Init(GiftData::GiftType(gift.gift_type), gift.gift_id, gift.amount, gift.detail_id_1,
                 gift.detail_id_2, IconSize::DOT);
}
Task<> StoryDetailAutoBattleRewardView::SetEquipRankIcon(Ptr<ItemIcon> icon, int rank) {
  const Picture picture = co_await TryLoadSprite(_refEquipRankIcon, icon->token());
  if (!picture) co_return;
  icon->SetItemIcon(picture);
  icon->SetRankUpItemFrame(rank);
  const char* rankText = AppConstData::Unit::RankTextDict.GetOrDefault(AppConstData::Unit::Rank(rank));
  const std::string title = std::string(rankText ? rankText : "") + "アクセサリ";
  icon->SetOnClickEvent([picture, rank, title] {
    ShowWindow<EquipRankItemDescriptionWindow>(
        picture, rank, title, "オートレッスンの報酬で、" + title + "を\nドロップするようになります");
  });
}
