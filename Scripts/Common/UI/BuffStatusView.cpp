#include "Scripts/Common/UI/BuffStatusView.h"

using namespace Engine;

COMPONENT(BuffStatusView)
FIELDS_IN(BuffStatusView, Component, _statusTitle, _statusValueText, _plusValueText)

void BuffStatusView::Show(std::string title, double value, double plusValue, bool isPercentageValue) {
  auto written = [&](double v) { return isPercentageValue ? Format("{0:f2}%", v) : Format("{0}", v); };
  _statusTitle->text = std::move(title);
  _statusValueText->text = written(value);
  _plusValueText->text = (plusValue - value > 0 ? "<color=#ff8228>" : "<color=#6e647d>") + written(plusValue);
}
