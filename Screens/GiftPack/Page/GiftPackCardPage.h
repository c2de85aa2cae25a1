// Base of the pages that list packs as cards.
#pragma once
#include "Screens/GiftPack/GiftPackPage.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class GiftPackContent;

class GiftPackCardPage : public GiftPackPage {
 public:
  HAS_FIELDS

 protected:
  // In place of those before. Without any the shop says so.
  std::vector<Engine::Ptr<GiftPackContent>> ShowCards(const std::vector<MstGiftPack>& packs);

 private:
  Engine::Ptr<Engine::ScrollView> _scroll;
  Engine::Ptr<Engine::SceneObject> _cards;
};
