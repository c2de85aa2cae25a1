/*
 * Writes each action in the battle as a line at the top of a scrolling list. AddLog takes a label
 * from NextItem, fills it and moves it to the top, and OnLateUpdate lets the list glide back into
 * place.
 */
#include "Screens/Battle/UI/BattleLogUI.h"

#include "Screens/Battle/UI/Colored.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using UnitConst::TeamType;

COMPONENT(BattleLogUI)
FIELDS_IN(BattleLogUI, Component, _scroll, _orgItem, _playerColor, _enemyColor, _maxItemCount)

std::string BattleLogUI::UnitName(const BattleUnit& unit) const {
  const TeamType team = unit.Status.Team;
  return Colored(unit.Status.Data.Name, team == TeamType::PLAYER  ? _playerColor
                                        : team == TeamType::ENEMY ? _enemyColor
                                                                  : Color{0, 0, 0});
}

void BattleLogUI::AddLog(const BattleUnit& fireUnit, const BattleUnit& targetUnit, const std::string& detail,
                         std::optional<int64_t> damage) {
  auto item = NextItem();
  item->text = damage ? Format("{0}が{1}に{2}を発動！{3}ダメージ！", UnitName(fireUnit), UnitName(targetUnit),
                               detail, *damage)
                      : Format("{0}が{1}に{2}を発動！", UnitName(fireUnit), UnitName(targetUnit), detail);
  item->object()->SetAsFirstSibling();
  item->object()->SetActive(true);
  if (running())
    _autoScrollHeight += _orgItem->element()->height() + _scroll->content->Get<Flow>()->spacing.y;
}
Ptr<Label> BattleLogUI::NextItem() {
  if (int(_itemList.size()) < _maxItemCount)
    return _itemList.emplace_back(_orgItem->object()->Clone(_scroll->content->object())->Get<Label>());
  // Labels are reused in the order they were made, so the oldest line is next: with a maximum of
  // 3, the fourth line takes label 0 and the fifth label 1. The maximum must be at least 1.
  return _itemList[_itemIndex++ % _itemList.size()];
}

// A new line pushes the list out of its place, and it glides back.
void BattleLogUI::OnLateUpdate() {
  constexpr float KEPT_PART = .9f, LEAST_STEP = 5;
  if (_autoScrollHeight <= 0) return;
  // From 40 the offset goes to 31 and then to 22.9. The fixed step makes it end at zero.
  _autoScrollHeight = std::max(_autoScrollHeight * KEPT_PART - LEAST_STEP, 0.f);
  _scroll->content->position.y = _autoScrollHeight;
}
