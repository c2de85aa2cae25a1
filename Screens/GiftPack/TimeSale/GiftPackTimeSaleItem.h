// The large panel of one time sale: what it holds, its price, and how long it lasts. Its select boxes are
// filled in on the panel, before the confirmation.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class Countdown;
class GiftPackPicture;
class GiftPackPurchaseButton;
class SelectBoxIcon;

class GiftPackTimeSaleItem : public Engine::Component {
 public:
  HAS_FIELDS
  struct Seller {
    Engine::Action<MstGiftPack, MstGiftPackGiftSet::SelectDict> OnPurchase;
    Engine::Action<> OnOverLimitTime;  // in its place, once the sale has ended
    bool ChecksPrice = true;           // else the server alone refuses
  };
  void SetUI(const MstGiftPack& mstGiftPack, const Seller& seller);

 protected:
  void OnUpdate() override;

 private:
  void ShowFrame(int frameType);
  void ShowGifts(const MstGiftPack& pack);
  void OnPurchase(const MstGiftPack& pack, const Seller& seller);

  std::vector<Engine::Ptr<Engine::SceneObject>> _frames;  // that of beginners, then those of SR to LR
  Engine::Ptr<GiftPackPicture> _picture;
  Engine::Ptr<Engine::Label> _textName, textItemDescription, textVipAmount;
  Engine::Ptr<Countdown> _countdown;
  Engine::Ptr<GiftPackPurchaseButton> buttonPurchase;
  Engine::Ptr<Engine::SceneObject> rootGiftItem, objBargain;
  Engine::Color _runningColor{255, 130, 40}, _endedColor{255, 0, 0};
  float speed = .1f;

  float _blinkPhase = 0;
  std::vector<Engine::Ptr<SelectBoxIcon>> _selectBoxIconList;
};
