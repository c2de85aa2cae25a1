#include "Screens/Home/Banner/HomeBannerItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

FIELDS_IN(HomeBannerItem, Component, _button, _image, _timeRoot, _timeText)

void HomeBannerItem::UpdateUI(const MstHomeBanner& banner, Picture picture) {
  _image->sprite = std::move(picture);
  _timeText->text = PeriodText(banner, ServerTimeKeeper::Inst().Now());
  _timeRoot->SetActive(!_timeText->text.empty());
}
std::string HomeBannerItem::PeriodText(const MstHomeBanner& banner, DateTime now) {
  if (banner.IsDisplayEndDate()) return Format("{0:MM}月{0:dd}日まで", banner.close);
  if (banner.IsIndefinite()) return "無期限";
  if (!banner.IsDisplayRemainingDays()) return "";
  const TimeSpan left = std::max(banner.close - now, TimeSpan());
  if (left.Days() < 1) return Format("残り{0:D2}時間{1:D2}分", left.Hours(), left.Minutes());
  return Format("残り{0:D2}日{1:D2}時間", left.Days(), left.Hours());
}
