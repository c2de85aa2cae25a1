// The roulette for which the first purchase of a day gives a ticket. The server draws; a prize stays drawn
// until the whole board is.
#pragma once
#include "Screens/GiftPack/Roulette/RouletteLighting.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackDailyPaymentBonusItem;

class GiftPackDailyPaymentBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGiftPackDailyPaymentBonus& roulette, Table<MstGiftPackDailyPaymentBonusLot> lots,
            Engine::Action<APIResult> onRefresh);

 protected:
  void OnBackgroundPressed() override;  // skips a draw

 private:
  void RefreshUI();
  int64_t ShowTickets();
  Engine::Task<> Draw();
  Engine::Task<> PlayRoulette(int selectOrderId);
  Engine::Task<> PlayLighting(int selectOrderId, Engine::Token skip);
  void OpenResultItemWindow(const APIResult& result, bool isReset);
  Engine::Task<> TellReset();

  Engine::Ptr<GiftPackDailyPaymentBonusItem> _itemTemplate;
  Engine::Ptr<Engine::Label> txtLeftCount, _textOff;
  Engine::Ptr<Engine::Button> btnOn, btnOff, btnInfo, objTouchGuard;
  RouletteLighting _lighting;
  float delayCanSkipDirection = .8f;
  int lightingSelectedHighlightCount = 3;

  int _ticketItemId = 0;
  Table<MstGiftPackDailyPaymentBonusLot> _lots;
  Engine::Map<int, Engine::Ptr<GiftPackDailyPaymentBonusItem>> _cells;  // by order id
  std::vector<int> _drawnIds;                                           // as the board shows them
  Engine::Action<APIResult> _onRefresh;
};
