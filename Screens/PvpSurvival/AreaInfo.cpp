#include "Screens/PvpSurvival/AreaInfo.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

bool AreaInfo::IsOccupied() const { return IsHeld() && ServerTimeKeeper::Inst().Now() < end_time; }
bool AreaInfo::IsGuard() const { return user_id != 0 && ServerTimeKeeper::Inst().Now() < guard_time; }
double AreaInfo::GetCoinAmountPerMinute(bool isLimitedBoost) const {
  const int64_t tenths = coin_pbm_per_myriad * (isLimitedBoost ? LIMITED_BOOST_RATIO : 1) / 1000;
  return double(tenths) / 10;
}
int AreaInfo::GetCurrentAcquireCoinAmount(float vipBoost, int keepSeconds, DateTime now) const {
  const int64_t minutes = std::min<int64_t>((now - start_time).ticks / TimeSpan::SECOND, keepSeconds) / 60;
  const double coins = double(coin_pbm_per_myriad) / PER_MYRIAD * double(vipBoost + 1) * double(minutes);
  return int(coins * (is_limited_boost ? LIMITED_BOOST_RATIO : 1));
}
std::string AreaInfo::FullName() const { return Format("{0}区画 {1}", page_id, area_name); }
std::string AreaInfo::RemainingTimeText() const {
  const TimeSpan left = std::max(end_time - ServerTimeKeeper::Inst().Now(), TimeSpan());
  return Format("{0:D2}：{1:D2}：{2:D2}", int(left.TotalHours()), left.Minutes(), left.Seconds());
}
