// The shop's page of packs whose bonus is the piece of a memory.
#pragma once
#include "Screens/GiftPack/Page/GiftPackCardPage.h"

class MstGiftPack;
struct MstItem;

class GiftPackMemoryManager : public GiftPackCardPage {
 public:
  HAS_FIELDS
  static const MstItem* GetBonusMemoryData(const MstGiftPack& giftPackMemory);
  void Init() override;

 private:
  Engine::Task<bool> ConfirmPiece(int memoryId);  // asks when the player has no idol who would gain by it
  void SetButton();

  Engine::Ptr<Engine::Button> btnTheaterRoom, btnMemoryBook;
};
