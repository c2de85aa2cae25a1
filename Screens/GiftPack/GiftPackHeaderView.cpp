#include "Screens/GiftPack/GiftPackHeaderView.h"

#include "Screens/GiftPack/GiftPackCatalog.h"
#include "Screens/GiftPack/Vip/VipProgress.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundProjectBonusWindow.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGiftPack.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackHeaderView)
FIELDS_IN(GiftPackHeaderView, Component, _gemView, _vipIcon, _vipGauge, _textVipNeed, _textVipGauge,
          _textProjectBonus, _textProjectBonusCount, _textTicketAmount, _buttonProjectBonus, _buttonRoulette)

void GiftPackHeaderView::Construct(Action<> onClickGems, Action<> onClickRoulette) {
  _onClickGems = std::move(onClickGems);
  _buttonRoulette->OnlyOnClick(this, onClickRoulette);
  _buttonProjectBonus->OnlyOnClick(this, [this] { return GuildFundProjectBonusWindow::Create(token()); });
  _vipIcon->SetVipWindowAction();
}

void GiftPackHeaderView::Show(const GiftPackCatalog& catalog, const APIResult& reply) {
  CurrencyViewExtensions::SetupByItem(_gemView, GiftPackConst::DEFAULT_CURRENCY_ITEM_ID,
                                      CurrencyViewExtensions::OWNED, _onClickGems);
  ShowVip();
  GuildAPI::Inst().SetAPIResult(reply);
  _fundPurchaseCount = int(GuildAPI::Inst().GuildFundPurchaseLog.size());
  ShowProjectBonus(catalog.FundBonusMemberCounts);
  _buttonRoulette->object()->SetActive(!UserData::Inst().USER_GIFT_PACK_DAILY_PAYMENT_BONUS->IsEmpty() &&
                                       !catalog.Roulette.IsEmpty());
  _textTicketAmount->text =
      std::to_string(UserItemManager::GetAmount(catalog.Roulette.payment_item_id, true));
}

void GiftPackHeaderView::ShowVip() {
  const auto progress = VipProgress::OfPlayer();
  _vipIcon->SetVipImage(UserData::Inst().USER_STATUS->vip_level);
  _vipGauge->fillAmount = progress.Ratio();
  _textVipNeed->text = std::to_string(progress.Missing());
  _textVipGauge->text = Format("{0}/{1}", progress.point, progress.nextLevelPoint);
}

void GiftPackHeaderView::ShowProjectBonus(const std::vector<int>& memberCounts) {
  _buttonProjectBonus->object()->SetActive(UserData::Inst().USER_STATUS->IsInGuild());
  const auto next =
      std::ranges::find_if(memberCounts, [this](int count) { return count > _fundPurchaseCount; });
  const bool hasNext = next != memberCounts.end();
  _textProjectBonus->text =
      hasNext ? "あと　　　   購入で\nプロジェクトボーナス発動" : "最大プロジェクト\nボーナス発動中";
  _textProjectBonusCount->text = hasNext ? Format("{0}人", *next - _fundPurchaseCount) : "";
}
