// The card of a pack: its picture, what it holds, how often it can still be bought, and its price.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class GiftPackBonus;
class GiftPackPicture;
class GiftPackPurchaseButton;

class GiftPackContent : public Engine::Component {
 public:
  HAS_FIELDS
  using Validation = std::function<Engine::Task<bool>()>;

  static Engine::Ptr<GiftPackContent> Create(Engine::Ptr<Engine::SceneObject> parent);
  static std::vector<MstGiftPack> PremiumFirst(std::vector<MstGiftPack> packs);

  void Init(const MstGiftPack& mstGiftPack, Engine::Action<> onPurchase);
  void SetInfoEvent(Engine::Action<> onClick);  // a tap on its picture
  void SetBeforeConfirmValidate(Validation onValidate) { _validate = std::move(onValidate); }
  // Refuses the purchase, with a notice, once the pack's own sale has ended.
  void RefuseAfterClose(const MstGiftPack& mstGiftPack, Engine::Action<> onNoticeClosed);

 private:
  void ShowMarks(const MstGiftPack& pack);
  void ShowGifts(const MstGiftPack& pack, const Engine::Action<>& onChoose);
  Engine::Task<> Purchase(Engine::Action<> onPurchase);

  Engine::Ptr<GiftPackPicture> _picture;
  Engine::Ptr<Engine::Label> _textName, _textLeftCount;
  Engine::Ptr<Engine::SceneObject> _gifts, _premiumFrame, _markNew, _badge, _markBargain, _markRecommend,
      _markRenewed;
  Engine::Ptr<GiftPackBonus> _bonus;
  Engine::Ptr<GiftPackPurchaseButton> _buttonPurchase;
  Engine::Ptr<Engine::Button> _buttonIcon, _buttonFree, _touchArea;

  Validation _validate;
};
