#include "Scripts/Common/Icon/ItemIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(ItemIcon)
FIELDS_IN(ItemIcon, CollectionIcon, _textAmount, _imgCamp, _imgLimitedDate, _imgRankPlusIcon, _imgCheckIcon,
          _imgMaxRank, _defaultTextColor)

Ptr<ItemIcon> ItemIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<ItemIcon>(parent, scale);
}

void ItemIcon::Init(int itemID, int64_t amount, Action onClick, bool, bool isViewByContainOneValue,
                    bool isShowCamp) {
  _itemID = itemID;
  _onClick = std::move(onClick);
  _isItemLimitedDateVisible = false;
  for (auto& mark : {_imgCamp, _imgLimitedDate, _imgRankPlusIcon, _imgCheckIcon, _imgMaxRank})
    mark->object()->SetActive(false);
  _commonPart->ResetUI();
  _imageIcon->Get<Element>()->scale = {1, 1};

  SetItemIcon(itemID);
  _defaultTextColor.Apply(_textAmount);
  SetTextAmount(amount >= 2 || (amount == 1 && isViewByContainOneValue)
                    ? VantorTextFormat::ToRoundedItemAmountText(amount)
                    : "");
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemID);
  bool isRankUpItem = item && item->type == int(AppConstData::Item::ItemType::RANK_UP_ITEM);
  if (isShowCamp || isRankUpItem) SetCamp(true);
  if (isRankUpItem)
    SetRankUpItemFrame(item->rank);
  else
    SetFrameImageFromRank(item ? item->rank : 0);
}

void ItemIcon::SetItemIcon(int itemId) {
  if (itemId > 0 && Common::HasInstance())
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageIcon, itemId);
  else
    SetPicture({});
}

void ItemIcon::SetRankPlusIcon(int rank) {
  _imgRankPlusIcon->object()->SetActive(PreloadedRankFrameSpriteCache::IsShowRankPlusIcon(rank));
}

void ItemIcon::SetRankUpItemFrame(int rank) {
  SetFrameImageFromRank(IconConst::GetItemRankFrameIndex(rank));
  SetRankPlusIcon(rank);
}

void ItemIcon::SetCamp(bool enable, Picture sprite) {
  if (!sprite && enable && Common::HasInstance()) {
    auto& master = MasterData::Inst();
    auto* item = master.MASTER_ITEM_LIST.Find(_itemID);
    auto* unit = item ? master.MASTER_UNIT_LIST.Find(item->gift_id) : nullptr;
    if (unit) sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  }
  _imgCamp->color = {255, 255, 255, uint8_t(sprite ? 255 : 0)};
  _imgCamp->sprite = std::move(sprite);
  _imgCamp->object()->SetActive(enable);
}

void ItemIcon::SetTextAmount(std::string text) {
  _textAmount->text = std::move(text);
  Fit(_textAmount);
}

void ItemIcon::SetTextNeedAmount(int64_t possess, int64_t need, const std::string& missingColorCode) {
  SetTextAmount(!missingColorCode.empty() && possess < need
                    ? Format("<color=#{0}>{1}</color>/{2}", missingColorCode, possess, need)
                    : Format("{0}/{1}", possess, need));
}

void ItemIcon::SetDescriptionEvent() {
  _onClick = [this] { OpenDescriptionWindow(); };
}

void ItemIcon::OpenDescriptionWindow() { GiftDetail::ShowItem(_itemID, _isItemLimitedDateVisible); }
