/*
 * Builds one rich text line from the rate, a dimmed "/min" and the VIP share.
 */
#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"

#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
using namespace Engine;

FIELDS_IN(PvpSurvivalPBMCoinView, Component, _text)

void PvpSurvivalPBMCoinView::SetText(double pbm, float vipBonus, bool isLimitedBoost) {
  const std::string rate =
      isLimitedBoost ? Format("<color={0}>{1:F1}</color>", ConstPvpSurvival::COLOR_LIMITED_BOOST_HEX, pbm)
                     : Format("{0:F1}", pbm);
  _text->text = rate + "<alpha=#BF>/min<alpha=#FF> " + VipText(vipBonus);
}
std::string PvpSurvivalPBMCoinView::VipText(float ratio) {
  // Rounding to whole tenths of a percent first keeps both parts in step: .125 becomes 125 and
  // "12.5", .05 becomes 50 and "05.0".
  const long tenthsOfPercent = std::lround(ratio * 1000);
  return Format("(VIP +{0:D2}.{1}%)", tenthsOfPercent / 10, tenthsOfPercent % 10);
}
