// The shop's offers for a limited time, shown one after the other as the server announces them.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

class APIResult;

struct TimeSaleNotice {
  static std::vector<MstGiftPack> PacksOf(const APIResult& reply);
  // Tells the server that they were shown, and ends when the last window has closed. None follows a purchase.
  static Engine::Task<> Show(std::vector<MstGiftPack> packs, Engine::Token token);
};
