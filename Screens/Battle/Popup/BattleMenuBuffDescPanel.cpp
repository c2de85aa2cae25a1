/*
 * Fills the balloon from the icon's settings, places it beside the icon and remembers the icon, so
 * that IsSelected can tell a second tap on it.
 */
#include "Screens/Battle/Popup/BattleMenuBuffDescPanel.h"

#include "Screens/Battle/UI/Colored.h"
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffIconItem.h"

using namespace Engine;

COMPONENT(BattleMenuBuffDescPanel)
FIELDS_IN(BattleMenuBuffDescPanel, Component, _textBuffName, _textBuffDesc, _imageBuffDetailIcon,
          _colorBuffCount)

constexpr Vector2 OFFSET{20, 25};

void BattleMenuBuffDescPanel::Open(Item item, bool isToRight, bool isUpper) {
  _buttonCurrentSelected = item;
  auto& shown = item->UISettings();
  // The count is added from two upwards: three stacks add "(3)", a single one nothing.
  _textBuffName->text =
      shown.Name + (item->Count() > 1 ? Colored(Format("({0})", item->Count()), _colorBuffCount) : "");
  _textBuffDesc->text = shown.Decs;
  _imageBuffDetailIcon->address = shown.Icon;
  object()->SetActive(true);
  auto panel = Get<Element>();
  // The pivot picks the corner that is placed: right and upper gives {0, 0}, so an icon at (100,
  // 100) puts that corner at (80, 125).
  panel->pivot = {isToRight ? 0.f : 1.f, isUpper ? 0.f : 1.f};
  panel->SetWorldPosition(item->Get<Element>()->worldPosition() +
                          Vector2{isToRight ? -OFFSET.x : OFFSET.x, isUpper ? OFFSET.y : -OFFSET.y});
}
void BattleMenuBuffDescPanel::Close() {
  _buttonCurrentSelected = {};
  object()->SetActive(false);
}
