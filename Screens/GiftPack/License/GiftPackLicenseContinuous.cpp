#include "Screens/GiftPack/License/GiftPackLicenseContinuous.h"

#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/License/GiftPackContinuousLicenseWindow.h"
#include "Screens/GiftPack/License/GiftPackLicenseContinuousItem.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Market/MarketCategories.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/RowsOf.h"
#include "Scripts/Common/UI/SaleCountdown.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackLicenseContinuous)
FIELDS_IN(GiftPackLicenseContinuous, Component, _body, _buttonWeek, _buttonMonth, _countdown, _effectTemplate,
          _buttonInfo)

static constexpr int WEEK_EFFECT_DAY = 7, MONTH_EFFECT_DAY = 30;

static std::optional<MstGiftPack> FindPass(const Value& passes, int days) {
  for (auto& pass : RowsOf(passes))
    if (pass["license_data"]["effect_day"].Or(0) == days) return MstGiftPack(pass);
  return {};
}

static DateTime RunsUntil(const MstGiftPack& pass) {
  return pass.GetValue("is_now_continuous", false) ? pass.GetValue("next_update_time", DateTime())
                                                   : DateTime();
}

std::vector<GiftPackLicenseContinuous::Effect> GiftPackLicenseContinuous::EffectsOf(
    const MstGiftPack& pass, const Table<MstUserSubscription>& definitions) {
  std::vector<Effect> effects;
  for (int number = 0; auto& set : GiftPackGifts::SetsOf(pass.Raw["license_data"]["gift_set_data"])) {
    ++number;
    if (auto* definition = definitions.Find(set.gift_id)) {
      const bool isPercent = definition->subscription_type == GiftPackConst::SUBSCRIPTION_TYPE_PERCENT;
      effects.push_back({number, definition->detail_text,
                         Format("<color=#ff8228>+{0}{1}</color>", set.amount, isPercent ? "％" : "回")});
    }
  }
  return effects;
}

void GiftPackLicenseContinuous::Init(Ptr<GiftPackSceneManager> shop) {
  auto& catalog = shop->Catalog();
  const auto week = FindPass(catalog.ContinuousLicenses(), WEEK_EFFECT_DAY),
             month = FindPass(catalog.ContinuousLicenses(), MONTH_EFFECT_DAY);
  _body->SetActive(week && month);
  if (!week || !month) return shop->SwitchNotExistPack(GiftPackSceneManager::EmptyNotice::DEFAULT);

  const auto effects = EffectsOf(*week, catalog.MstUserSubscriptionList);
  auto offer = [&](GiftPackPurchaseButton& button, const MstGiftPack& pass, int days) {
    const Action<> buy(shop, [shop, pass] { return shop->RequestPurchase(pass, {}, true); });
    button.SetPrice(pass);
    button.Btn()->interactable = pass.can_purchase;
    button.Btn()->OnlyOnClick(this,
                              [=] { ShowWindow<GiftPackContinuousLicenseWindow>(pass, effects, days, buy); });
  };
  offer(*_buttonWeek, *week, WEEK_EFFECT_DAY);
  offer(*_buttonMonth, *month, MONTH_EFFECT_DAY);
  _countdown->TextFunction = [](TimeSpan left) {
    return Replace(MarketCategories::RemainingText(left), " ", "");
  };
  _countdown->CountTo(RunsUntil(*week) != DateTime() ? RunsUntil(*week) : RunsUntil(*month));
  ShowEffects(effects, !week->can_purchase || !month->can_purchase);
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("GiftPackContinuousLicenseVuvir"); });
}

void GiftPackLicenseContinuous::ShowEffects(const std::vector<Effect>& effects, bool isActive) {
  _effectRows.HideAll();
  for (auto& effect : effects)
    _effectRows.Next(_effectTemplate)
        ->Init(std::to_string(effect.number), effect.name + "：" + effect.value, isActive);
}
