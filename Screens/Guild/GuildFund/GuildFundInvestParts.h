// One way of investing: what it costs and brings, how often it is left, and the button that does it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Scripts/Common/Network/APIResult.h"

class ItemIcon;

class GuildFundInvestParts : public Engine::Component {
 public:
  HAS_FIELDS
  using OnInvest = Engine::Action<APIResult>;  // after the investor's own return has been shown
  void Init(const GuildFund& fund, const MstGuildFundPrice& price, int investCount, int bonusRatio,
            OnInvest onInvest);
  Engine::Vector2 EffectStartPosition() const;
  static const char* ResetTimeText(bool isGem, Engine::DateTime now);

 private:
  void ShowReturns(const MstGuildFundPrice& price, int bonusRatio);
  Engine::Task<> Invest(GuildFund fund, MstGuildFundPrice price, OnInvest onInvest);

  Engine::Ptr<ItemIcon> _itemIconMain, _itemIconSub;
  Engine::Picture _spFundIcon;
  Engine::Ptr<Engine::Label> _textTitle, _textCount, _textLimit, _textPrice, _textTime;
  Engine::Ptr<Engine::Button> _buttonInvest;
  Engine::Ptr<Engine::Image> _imagePayItem;
  Engine::Ptr<Engine::SceneObject> _rootDisable;
  bool _isInvesting = false;  // until the next `Init`
};
