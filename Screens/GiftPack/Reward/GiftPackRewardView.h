// A reward pass for another screen to host. It loads the pass itself, claims its levels and sells its premium
// track.
#pragma once
#include "Engine/Engine.h"
#include "Screens/GiftPack/Reward/GiftPackRewardItem.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/GiftPackConst.h"

class GiftPackRewardBoard;

class GiftPackRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  struct ViewData {
    GiftPackConst::GetDataType GetDataType{};  // which pass the server sends
    std::string ShopIconPath;                  // empty: the template's picture
    std::string InfoWindowName = "GiftPackPremium";
    GiftPackRewardItem::ShowLevelIcon ShowLevelIconAction;
    std::function<std::string(int point)> RankNameOf;  // its points are a rank
    Engine::Action<MstGiftPack> OnInit;
    Engine::Action<> OnTimeOver, OnReceive;
    Engine::Action<> OnPurchaseRefused;  // with one, the premium track is not for sale
  };

  Engine::Task<> Init(ViewData viewData,
                      Engine::Token token);  // ends when the pass is drawn, or its end has been told

 private:
  Engine::Value::Map Parameters(Engine::Value::Map more = {}) const;
  Engine::Task<std::optional<MstGiftPack>> Load(Engine::Token token);
  Engine::Task<> ShowReply(APIResult reply);
  void UpdateGiftPackView(const MstGiftPack& pass);
  void ShowSalesPeriodEndMessage();
  void AskReceiveAll(const MstGiftPack& pass);
  Engine::Task<> Claim(std::string operation, Engine::Value::Map parameters, Engine::Action<> onDone);
  Engine::Task<> OnPurchasePremium(MstGiftPack pass);

  Engine::Ptr<GiftPackRewardBoard> _board;

  ViewData _viewData;
};
