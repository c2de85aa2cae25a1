// Asks before an item of a labyrinth shop is bought.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct MstLabyrinthMarketData;

class LabyrinthBuyItemWindow : public BuyGoodsWindowBase {
 public:
  void Init(const MstLabyrinthMarketData& line, int paymentItemId, int64_t paymentAmount,
            Engine::Action<> buyProcess);
};
