/*
 * Shows one way of investing and carries out the investment when its button is tapped. Init draws
 * everything from the values passed in and ties the button to them, so it has to be called again
 * after each change of the fund. A tap sends the request, shows the investor's return and then
 * passes the reply on to the owner, whose redraw makes the button usable again.
 */
#include "Screens/Guild/GuildFund/GuildFundInvestParts.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(GuildFundInvestParts)
FIELDS_IN(GuildFundInvestParts, Component, _itemIconMain, _itemIconSub, _spFundIcon, _textTitle, _textCount,
          _textLimit, _textPrice, _textTime, _buttonInvest, _imagePayItem, _rootDisable)

const char* GuildFundInvestParts::ResetTimeText(bool isGem, DateTime now) {
  // At 9:00 an item's limit is shown as lasting until 12:00, and at 15:00 until 0:00. Free gems
  // show 0:00 at any hour.
  return !isGem && now <= now.Date().AddHours(12) ? "12:00まで" : "0:00まで";
}
Vector2 GuildFundInvestParts::EffectStartPosition() const {
  return _buttonInvest->Get<Element>()->worldPosition();
}

void GuildFundInvestParts::Init(const GuildFund& fund, const MstGuildFundPrice& price, int investCount,
                                int bonusRatio, OnInvest onInvest) {
  ShowReturns(price, bonusRatio);
  _textCount->text = std::to_string(price.count_max - investCount);
  _textLimit->text = Format("/{0}", price.count_max);
  _textPrice->text = std::to_string(price.use_amount);
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imagePayItem, price.use_item_id);

  const bool canPay = UserItemManager::GetAmount(price.use_item_id, true) >= price.use_amount;
  // A player who cannot pay does not get the disabled look, even with no tries left, so that the
  // tap can still explain which condition fails.
  const bool isUsedUp = canPay && investCount >= price.count_max;
  _isInvesting = false;
  _rootDisable->SetActive(isUsedUp);
  _textTime->text = ResetTimeText(price.use_item_id == ItemId::FREE_GEM, ServerTimeKeeper::Inst().Now());
  // The handler keeps copies of this call's values, and the next Init replaces it.
  _buttonInvest->OnlyOnClick(this, [=, this] {
    if (!canPay) return void(Tell("確認", "出資に必要なアイテムが足りません"));
    if (!isUsedUp && !_isInvesting) Invest(fund, price, onInvest).Forget();
  });
}
void GuildFundInvestParts::ShowReturns(const MstGuildFundPrice& price, int bonusRatio) {
  constexpr int COIN = ItemId::GUILD_COIN;
  const int points = price.PointsAt(bonusRatio);
  _textTitle->text = Format("支援ポイントx{0}\n{1}x{2}", points,
                            GiftData::GetGiftName(GiftData::GiftType::ITEM, COIN), price.reward_amount);
  // Support points are not an item, so the icon starts empty and gets its picture, frame and
  // amount by hand.
  _itemIconMain->Init(0, 0);
  _itemIconMain->SetItemIcon(_spFundIcon);
  _itemIconMain->SetFrameImageFromRank(GiftData::GUILD_FUND_IMAGE_RANK);
  _itemIconMain->SetTextAmount(points);
  if (bonusRatio > MstGuildFundBonus::NO_BONUS_RATIO)
    _itemIconMain->SetTextTmpOffsetData(ConstUIColor::HighlightRichTextOffset);
  _itemIconSub->Init(COIN, price.reward_amount);
}
Task<> GuildFundInvestParts::Invest(GuildFund fund, MstGuildFundPrice price, OnInvest onInvest) {
  bool hasInvested = false;
  _isInvesting = true;
  // If the request fails or is cancelled, this frees the button again. After a success the button
  // stays blocked until the next Init, since its counts are outdated while the rewards are on
  // show. The component may be gone by then, hence the check of self.
  Finally release([&, self = Ptr<GuildFundInvestParts>(this)] {
    if (self && !hasInvested) self->_isInvesting = false;
  });
  const APIResult reply = co_await GuildFundAPI::Invest(fund, price).With(token());
  hasInvested = true;
  const auto gifts = GrantedBy(reply["InvestGift"]);
  ShowRewards(gifts, {.Title = "リターンの受取"}).Then([onInvest, reply] { onInvest(reply); });
}
