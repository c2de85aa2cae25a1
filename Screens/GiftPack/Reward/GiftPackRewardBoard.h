// The look of one reward pass, for the shop's page and for the view that other screens host: its head with
// points and price, and a row for each level.
#pragma once
#include "Engine/Engine.h"
#include "Screens/GiftPack/Reward/GiftPackRewardItem.h"
#include "Scripts/Common/UI/ViewPool.h"

class Countdown;
class CurrencyView;
class GiftPackPurchaseButton;
class MstGiftPack;

class GiftPackRewardBoard : public Engine::Component {
 public:
  HAS_FIELDS
  struct Actions : GiftPackRewardItem::Actions {
    Engine::Action<> OnClickPrice, OnReceiveAll;
    std::string InfoWindowName = "GiftPackPremium";
  };

  void Show(const MstGiftPack& pass, const Actions& actions, bool canReceiveAll, int64_t points);
  void ShowSalesEnded();
  Engine::Ptr<Countdown> TimeLeft() const { return _countdown; }
  Engine::Ptr<Engine::Image> Icon() const { return _icon; }

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Label> _textName, textVipAmount;
  Engine::Ptr<Countdown> _countdown;
  Engine::Ptr<CurrencyView> currencyView;
  Engine::Ptr<GiftPackPurchaseButton> buttonPurchase;
  Engine::Ptr<Engine::Button> buttonReceiveAll, buttonPremiumInfo;
  Engine::Ptr<Engine::SceneObject> _vip;
  Engine::Ptr<GiftPackRewardItem> _rowTemplate;

  ViewPool<GiftPackRewardItem> _rows;
};
