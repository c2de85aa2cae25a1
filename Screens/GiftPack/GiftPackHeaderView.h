// What stands above the shop's pages: gems, the VIP level, the group's project bonus and the roulette.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class CurrencyView;
class GiftPackCatalog;
class VipIcon;

class GiftPackHeaderView : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct(Engine::Action<> onClickGems, Engine::Action<> onClickRoulette);
  void Show(const GiftPackCatalog& catalog, const APIResult& reply);

 private:
  void ShowVip();
  void ShowProjectBonus(const std::vector<int>& memberCounts);

  Engine::Ptr<CurrencyView> _gemView;
  Engine::Ptr<VipIcon> _vipIcon;
  Engine::Ptr<Engine::Image> _vipGauge;
  Engine::Ptr<Engine::Label> _textVipNeed, _textVipGauge, _textProjectBonus, _textProjectBonusCount,
      _textTicketAmount;
  Engine::Ptr<Engine::Button> _buttonProjectBonus, _buttonRoulette;

  Engine::Action<> _onClickGems;
  int _fundPurchaseCount = 0;
};
