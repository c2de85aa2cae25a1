#include "Screens/Global/GlobalTimeSaleView.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/TimeSale/GiftPackTimeSaleWindow.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(GlobalTimeSaleView)
FIELDS_IN(GlobalTimeSaleView, Component, _btnTimeSale, _saleLeftTime)

static constexpr double TICK_SECONDS = 0.5;

static std::string LeftText(TimeSpan left) {
  const int hours = int(left.TotalHours());
  return "<size=20><color=#FAFAFABF>終了まで</size></color> " +
         (hours > 24 ? Format("{0:D2}日 {1:D2}:{2:D2}", hours / 24, hours % 24, left.Minutes())
                     : Format("{0:D2}:{1:D2}:{2:D2}", hours, left.Minutes(), left.Seconds()));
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
  for (auto& pack : result.GetNestResultList("TimeSaleData")) _timeSaleDataList.emplace_back(pack);
  std::ranges::stable_sort(_timeSaleDataList, std::greater(), &MstGiftPack::priority);
  InitTimeSale();
}
void GlobalTimeSaleView::InitTimeSale() {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  std::optional<DateTime> earliest;
  for (auto& pack : _timeSaleDataList) {
    const DateTime close = pack.GetValue<DateTime>("sale_close_time", now);
    if (close > now && (!earliest || close < *earliest)) earliest = close;
  }
  _tick.Cancel();
  _btnTimeSale->object()->SetActive(earliest.has_value());
  OnShowTimeSale(earliest.has_value());
  if (!earliest) return _timeSaleDataList.clear();
  _timeSaleEndTime = *earliest;
  UpdateTimeSaleView();
  Tick(_tick.Renew(token())).Forget();
}
Task<> GlobalTimeSaleView::Tick(Token token) {
  for (;;) {
    co_await Seconds(TICK_SECONDS, Clock::UNSCALED, token);
    UpdateTimeSaleView();
  }
}
void GlobalTimeSaleView::UpdateTimeSaleView() {
  if (!_btnTimeSale->object()->active()) return;
  const TimeSpan left = _timeSaleEndTime - ServerTimeKeeper::Inst().Now();
  if (left <= TimeSpan()) InitTimeSale();  // the next sale takes over with the next tick
  _saleLeftTime->text = left > TimeSpan() ? LeftText(left) : "00:00:00";
}
