// A box with one of the dungeon's rewards. The last one clears the dungeon.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Common/GiftData.h"

class DungeonTreasureObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  static bool IsBagItem(const GiftData& gift);  // all but the currencies

 protected:
  void OnInit() override;

 private:
  bool IsOpened() const;
  Engine::Task<> ReceiveReward();
  Engine::Task<> ShowGifts(std::vector<GiftData> gifts);
  Engine::Task<> Rejoice();
  Engine::Task<> CelebrateIfAllReceived();
};
