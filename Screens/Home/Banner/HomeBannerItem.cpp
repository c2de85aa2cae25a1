/*
 * Fills one banner with its picture and its period text, and hides the period's root when that
 * text is empty, as it is for time_type 0 or 3.
 */
#include "Screens/Home/Banner/HomeBannerItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Utils/TextExtensions.h"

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
  // A close time already past counts as a zero span, never a negative one.
  return "残り" + TimeSpanExtensions::ToTwoParts(std::max(banner.close - now, TimeSpan()));
}
