/*
 * Takes the sale packs from a server reply, sorts them and counts down to the nearest closing time
 * that is still ahead. InitTimeSale is handed to the countdown as its follow-up and looks for the
 * next closing time, until none is left and the button is hidden. The list is shared with the
 * click, which passes it to the sale window.
 */
#include "Screens/Global/GlobalTimeSaleView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleWindow.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/Countdown.h"

using namespace Engine;

COMPONENT(GlobalTimeSaleView)
FIELDS_IN(GlobalTimeSaleView, Component, _btnTimeSale, _saleLeftTime)

static std::string LeftText(TimeSpan left) {
  // 30 hours and 5 minutes give "01日 06:05"; 24 hours still take the clock form.
  const int hours = int(left.TotalHours());
  return "<size=20><color=#FAFAFABF>終了まで</size></color> " +
         (hours > 24 ? Format("{0:D2}日 {1:D2}:{2:D2}", hours / 24, hours % 24, left.Minutes())
                     : TimeSpanExtensions::ToClockString(left));
}

GlobalTimeSaleView::GlobalTimeSaleView() = default;
GlobalTimeSaleView::~GlobalTimeSaleView() = default;
void GlobalTimeSaleView::Construct() {
  _btnTimeSale->OnlyOnClick(this, &GlobalTimeSaleView::OnClickTimeSale);
}
void GlobalTimeSaleView::OnClickTimeSale() {
  if (!_timeSaleDataList.empty()) ShowWindow<GiftPackTimeSaleWindow>(_timeSaleDataList, true);
}
void GlobalTimeSaleView::UpdateTimeSaleData(const APIResult& result) {
  _timeSaleDataList.clear();
  for (auto& pack : result["TimeSaleData"].Rows()) _timeSaleDataList.emplace_back(pack);
  // Higher priority comes first, and packs of equal priority keep the order of the reply.
  std::ranges::stable_sort(_timeSaleDataList, std::greater(), &MstGiftPack::priority);
  InitTimeSale();
}
void GlobalTimeSaleView::InitTimeSale() {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  std::optional<DateTime> earliest;
  for (auto& pack : _timeSaleDataList) {
    // With now as the fallback, a pack without a closing time fails the strict comparison below,
    // like one that closes this very moment.
    const DateTime close = pack.GetValue<DateTime>("sale_close_time", now);
    if (close > now && (!earliest || close < *earliest)) earliest = close;
  }
  _btnTimeSale->object()->SetActive(earliest.has_value());
  OnShowTimeSale(earliest.has_value());
  // With the list emptied, a click finds nothing to open.
  if (!earliest) return _timeSaleDataList.clear();
  _timeSaleEndTime = *earliest;
  UpdateTimeSaleView();
}
void GlobalTimeSaleView::UpdateTimeSaleView() {  // then the next sale takes over
  CountDown(_saleLeftTime, _timeSaleEndTime, LeftText, {this, &GlobalTimeSaleView::InitTimeSale});
}
