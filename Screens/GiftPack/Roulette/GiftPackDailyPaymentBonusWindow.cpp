/*
 * Runs the roulette board: it shows the tickets and the drawn prizes, has the server draw, moves
 * the light to the prize named in the reply and opens the result. Draw leads through PlayRoulette
 * and PlayLighting to OpenResultItemWindow, and RefreshUI follows once the result has been shown.
 * Only RefreshUI writes _drawnIds, and Draw does not call it before the lighting, so that the new
 * prize still counts as undrawn while the light runs.
 */
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusWindow.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusFeatureWindow.h"
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusItem.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGiftPack.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GiftPackDailyPaymentBonusWindow)
FIELDS_IN(GiftPackDailyPaymentBonusWindow, VantorWindow, _itemTemplate, txtLeftCount, _textOff, btnOn, btnOff,
          btnInfo, objTouchGuard, _lighting, delayCanSkipDirection, lightingSelectedHighlightCount)

static constexpr float FIRST_FLASH_DELAY = .1f, FLASH_INTERVAL = .5f, RESET_NOTICE_DELAY = .2f;
static constexpr const char* RESET_TEXT = "報酬をすべて獲得したためリセットされました";

void GiftPackDailyPaymentBonusWindow::Init(const MstGiftPackDailyPaymentBonus& roulette,
                                           Table<MstGiftPackDailyPaymentBonusLot> lots,
                                           Action<APIResult> onRefresh) {
  _ticketItemId = roulette.payment_item_id;
  _lots = std::move(lots);
  _onRefresh = std::move(onRefresh);
  // The key is the order id, which the draw reply and _drawnIds use as well.
  for (auto& lot : _lots) _cells.Set(lot.order_id, CopyView(_itemTemplate))->Init(lot);
  btnInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("GiftPackDailyPaymentBonus"); });
  btnOn->OnlyOnClick(this, [this] { return Draw(); });
  RefreshUI();
}

void GiftPackDailyPaymentBonusWindow::OnBackgroundPressed() {
  // While the guard is up, a press on the background is passed on to it instead of closing the
  // window, so the delay before a skip holds here too.
  objTouchGuard->object()->active() ? objTouchGuard->Press() : Close();
}
void GiftPackDailyPaymentBonusWindow::RefreshUI() {
  auto& state = *UserData::Inst().USER_GIFT_PACK_DAILY_PAYMENT_BONUS;
  _drawnIds = state.DrawOrderIds();
  // Takes down the guard that PlayRoulette put up, which stays until the result has been shown.
  objTouchGuard->object()->SetActive(false);
  for (auto& [orderId, cell] : _cells) {
    cell->SetGrayScale(std::ranges::count(_drawnIds, orderId) > 0);
    // The last id in the list is the prize that stays lit. The list may be empty, so that is
    // tested before back() is called.
    cell->SetHighlight(!_drawnIds.empty() && _drawnIds.back() == orderId);
  }

  const int64_t tickets = ShowTickets();
  const bool canGainToday = state.CanGainToday();
  btnOn->object()->SetActive(tickets > 0);
  btnOff->object()->SetActive(tickets < 1);
  _textOff->text = canGainToday ? "未獲得" : "抽選済";
  // The flag is captured by value, because the click comes after this method has returned.
  btnOff->OnlyOnClick(this, [canGainToday] {
    Tell(canGainToday ? "抽選券がありません。\n商品購入で抽選券を獲得できます。"
                      : "抽選券がありません。\n翌日0:00以降の初回商品購入で抽選券を獲得できます。");
  });
}

int64_t GiftPackDailyPaymentBonusWindow::ShowTickets() {
  const int64_t tickets = UserItemManager::GetAmount(_ticketItemId, true);
  txtLeftCount->text = std::to_string(tickets);
  return tickets;
}

Task<> GiftPackDailyPaymentBonusWindow::Draw() {
  const APIResult reply = (co_await GiftPackGifts::Claim("drawDailyBonusPayment", {}, {})).reply;
  // The reply is passed on before the token check, so that the owner hears of a draw the server
  // has made even if this window was cancelled meanwhile.
  _onRefresh(reply);
  token().Check();
  // Updates the ticket count alone. A full RefreshUI would grey out and light the new prize before
  // the light has reached it.
  ShowTickets();
  const bool isReset = reply.GetValue("IsReset", 0) == 1;
  if (!isReset) co_await PlayRoulette(reply.GetValue("DrawOrderId", 0));
  OpenResultItemWindow(reply, isReset);
}

Task<> GiftPackDailyPaymentBonusWindow::PlayRoulette(int selectOrderId) {
  for (auto& [orderId, cell] : _cells) cell->SetHighlight(false);
  objTouchGuard->object()->SetActive(true);
  // Built on the window's token, so the lighting ends on a skip as well as when the window itself
  // is cancelled.
  CancelSource skip(token());
  // Presses before this moment do nothing; with the default of .8 the first .8 seconds cannot be
  // skipped.
  const double skippableFrom = TimeValue() + delayCanSkipDirection;
  objTouchGuard->OnlyOnClick(this, [this, skip, skippableFrom]() mutable {
    if (TimeValue() >= skippableFrom) skip.Cancel();
  });
  try {
    co_await PlayLighting(selectOrderId, skip.token());
  } catch (const Cancelled&) {
    // Cancelled can come from a skip or from the window's own token. In the second case Check
    // throws again and ends the draw; after a skip the method goes on to the final highlight.
    token().Check();
  }
  // Runs after a full and after a skipped lighting, so both leave the drawn prize as the one lit
  // cell.
  for (auto& [orderId, cell] : _cells) cell->SetHighlight(orderId == selectOrderId);
}

Task<> GiftPackDailyPaymentBonusWindow::PlayLighting(int selectOrderId, Token skip) {
  auto undrawn = _cells.Keys();
  std::erase_if(undrawn, [this](int id) { return std::ranges::count(_drawnIds, id) > 0; });
  const int prizeCount = int(_cells.size());
  for (float time = 0; auto& step : _lighting.Steps(undrawn, prizeCount, selectOrderId)) {
    // Step times count from the start of the lighting, so each wait is the difference from the
    // step before: times of 0, .2 and .45 give waits of 0, .2 and .25.
    co_await Seconds(step.time - std::exchange(time, step.time), skip);
    _cells.At(step.orderId)->PlayLightingOnce();
    SoundManager::Inst()->PlayCommonSE("se_sys_window_open");
  }

  co_await Seconds(_lighting.PauseBeforeResult(prizeCount, Random::Shared().Range(2, 4)), skip);
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  // An id that has no cell gets no flashes, as At must not be asked for it. With the default count
  // of 3 the flashes start about .1, .6 and 1.1 seconds after the pause.
  for (int i = 0; i < lightingSelectedHighlightCount && _cells.Contains(selectOrderId); ++i) {
    co_await Seconds(i == 0 ? FIRST_FLASH_DELAY : FLASH_INTERVAL, skip);
    _cells.At(selectOrderId)->PlayLightingOnce();
  }
}

void GiftPackDailyPaymentBonusWindow::OpenResultItemWindow(const APIResult& result, bool isReset) {
  const Action<> refresh(this, &GiftPackDailyPaymentBonusWindow::RefreshUI);
  auto* prize = _lots.Find(&MstGiftPackDailyPaymentBonusLot::order_id, result.GetValue("DrawOrderId", 0));
  // A featured prize gets its own window, with a reset told in the headline. Other prizes use the
  // common reward list, and a reset is then told by TellReset. Each path ends in RefreshUI.
  if (prize && prize->is_feature == 1) {
    const std::string head =
        std::string("目玉報酬を獲得しました！") + (isReset ? Format("\n{0}", RESET_TEXT) : "");
    return ShowWindow<GiftPackDailyPaymentBonusFeatureWindow>(head, {prize->ToGiftData()}).Then(refresh);
  }
  const auto gifts = GiftData::SetGiftDataAddAndSendList(result, "AddGift", "SendGift");
  ShowRewards(gifts).Then(isReset ? Action<>(this, &GiftPackDailyPaymentBonusWindow::TellReset) : refresh);
}

Task<> GiftPackDailyPaymentBonusWindow::TellReset() {
  co_await Seconds(RESET_NOTICE_DELAY, token());
  // The board is refreshed only after the notice, so the player reads why it is empty before
  // seeing it so.
  Tell("猫の目ルーレット", RESET_TEXT).Then(this, &GiftPackDailyPaymentBonusWindow::RefreshUI);
}
