// A list of packs that another screen sells, with one countdown. It checks the sale period and asks; its
// owner buys.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class APIResult;
class Countdown;

class GiftPackListContentManager : public Engine::Component {
 public:
  HAS_FIELDS
  struct GiftPackListContentData {
    GiftPackListContentData(std::string label, std::vector<MstGiftPack> packs, Engine::DateTime closeTime)
        : Label(std::move(label)), MstGiftPackList(std::move(packs)), CloseTime(closeTime) {}
    explicit GiftPackListContentData(const APIResult& record);

    std::string Label;
    std::vector<MstGiftPack> MstGiftPackList;
    Engine::DateTime CloseTime;
  };
  struct Seller {
    std::function<std::vector<GiftPackListContentData>(const APIResult&)> AcquireTabContent;
    Engine::Action<MstGiftPack, MstGiftPackGiftSet::SelectDict, Engine::Ptr<GiftPackListContentManager>>
        OnPurchase;
    Engine::Action<> OnOverCloseTime;
  };

  void Init(const APIResult& apiResult, Seller seller);
  void RefreshGiftPackList(const APIResult& result);

 private:
  bool TellIfClosed();
  void Purchase(const MstGiftPack& pack);

  Engine::Ptr<Countdown> _countdown;
  Engine::Ptr<Engine::SceneObject> _cards;

  Seller _seller;
  Engine::DateTime _closeTime;
};
