/*
 * Writes the remaining time as minutes and seconds, touching the label only when the whole second
 * changes.
 */
#include "Screens/Battle/UI/BattleTimeUI.h"

#include "Screens/Battle/BattleManager.h"

using namespace Engine;

COMPONENT(BattleTimeUI)
FIELDS_IN(BattleTimeUI, Component, _txtTime)

static int WholeSeconds(float timeLeft) { return std::max(0, int(timeLeft + .9999f)); }

std::string BattleTimeUI::TimeText(float timeLeft) {
  // 59.2 seconds left count as 60 and read 1:00.
  return Format("{0:#0}:{1:00}", WholeSeconds(timeLeft) / 60, WholeSeconds(timeLeft) % 60);
}
void BattleTimeUI::OnUpdate() {
  if (!_battle) return;
  const float timeLeft = _battle->StageStatus().TimeLeft;
  // _shownSeconds starts at -1, so the first update writes the text.
  if (std::exchange(_shownSeconds, WholeSeconds(timeLeft)) != WholeSeconds(timeLeft))
    _txtTime->text = TimeText(timeLeft);
}
