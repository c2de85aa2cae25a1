// Offers time sales outside the shop, and buys them itself.
#pragma once
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackTimeSalePager;

class GiftPackTimeSaleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // After a purchase `onPurchased` runs in place of `onClose`, once the rewards have been seen.
  void Init(std::vector<MstGiftPack> packs, bool hasArrows, Engine::Action<> onClose = {},
            Engine::Action<> onPurchased = {});

 protected:
  void OnOpenCompleted() override { buttonClose->SetActive(true); }
  Engine::Task<> OnWindowClosed(Engine::Token token) override;

 private:
  Engine::Task<> OnPurchase(MstGiftPack pack, MstGiftPackGiftSet::SelectDict choices);
  Engine::Task<> ReUpdateTimeSaleData();

  Engine::Ptr<GiftPackTimeSalePager> _pager;
  Engine::Ptr<Engine::SceneObject> buttonClose;

  Engine::Action<> _onClose, _onPurchased;
};
