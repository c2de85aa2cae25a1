/*
 * Fills the tab's own BattleBuffUI with a copy of what the unit's panel shows; Init prepares that
 * view.
 */
#include "Screens/Battle/Popup/BattleMenuTabBuffUI.h"

#include "Screens/Battle/UI/Unit/BattleBuffUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

COMPONENT(BattleMenuTabBuffUI)
FIELDS_IN(BattleMenuTabBuffUI, Engine::Component, _buffUI)

void BattleMenuTabBuffUI::Init() { _buffUI->Init(); }
void BattleMenuTabBuffUI::Set(const BattleUnitUI& unitUi) { unitUi.BuffUI->CopyTo(*_buffUI); }
