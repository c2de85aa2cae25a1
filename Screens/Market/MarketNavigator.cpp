#include "Screens/Market/MarketNavigator.h"

using namespace Engine;

COMPONENT(MarketNavigator)
FIELDS_IN(MarketNavigator, Component, _textSerif)

static constexpr double SECONDS_PER_LINE = 15;

Task<> MarketNavigator::ShowSerif(std::vector<std::string> lines) {
  const Token talking = _talking.Renew(token());
  for (size_t i = 0; i < lines.size(); i = (i + 1) % lines.size()) {
    _textSerif->text = WithLineBreaks(lines[i]);
    co_await Seconds(SECONDS_PER_LINE, Clock::UNSCALED, talking);
  }
}
