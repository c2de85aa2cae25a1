// One level of a reward pass: the points that it needs, the gifts of its tracks, and what can be done about
// them.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class GiftPackRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  using Detail = MstGiftPack::RewardDetailData;
  using Level = MstGiftPack::RewardLevelData;
  using ShowLevelIcon = std::function<void(const Detail&, const Level&, Engine::Ptr<Engine::Image>)>;
  struct Actions {
    Engine::Action<> OnSelect;          // opens the choice of the pass's reward
    Engine::Action<int> OnReceive;      // with the level
    Engine::Action<> OnPurchase;        // of the premium track
    ShowLevelIcon ShowLevelIconAction;  // without one the icon is that of the points
    bool IsPremiumForSale = true;
  };

  void Init(const Detail& detailData, const Level& data, bool openPremium, const Actions& actions);

 private:
  void SetGifts(const Detail& detail, const Level& level, Engine::Action<> onSelect);
  static void Receive(const Detail& detail, Engine::Action<> onReceive);

  Engine::Ptr<Engine::Button> buttonReceive, buttonReReceive, buttonNormalGiftList;
  Engine::Ptr<Engine::SceneObject> buttonNotReached, goReceived, imgBgScrollOdd, _normalGifts, _premiumGifts,
      _premiumLock;
  Engine::Ptr<Engine::Image> imageGaugeIcon;
  Engine::Ptr<Engine::Label> textNeedPoint;
  int _normalSlots = 2, _premiumSlots = 3;
};
