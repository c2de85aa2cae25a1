/*
 * Maps effect kinds to control types and passes each rise or fall to the signs of that type, which
 * count for themselves. The whole group follows the unit's head in the late update.
 */
#include "Screens/Battle/UI/Unit/BattleCcUI.h"

using namespace Engine;

COMPONENT(BattleCcUI)
FIELDS_IN(BattleCcUI, Component, _ccInfoList)

std::optional<BattleCcUI::CcType> BattleCcUI::TypeOf(int befId) {
  using enum CcType;
  // The numbers do not follow the enum, so a table is needed: 80015 is BIND, which is 7, and 80011
  // is TEMPTATION, which is 12.
  constexpr std::pair<int, CcType> KINDS[] = {
      {80001, FLINCH},      {80002, STUN},         {80003, NO_SKILL}, {80004, FEAR},
      {80005, STONE},       {80006, ICE},          {80015, BIND},     {80011, TEMPTATION},
      {80012, FASCINATION}, {80013, FORCE_TARGET}, {60009, AWAY}};
  for (auto [id, type] : KINDS)
    if (id == befId) return type;
  return {};
}

void BattleCcUI::UpStack(CcType type) {
  for (auto& item : _ccInfoList)
    if (item->Type == type) item->UpStack();
}
void BattleCcUI::DownStack(CcType type) {
  for (auto& item : _ccInfoList)
    if (item->Type == type) item->DownStack();
}
void BattleCcUI::OnLateUpdate() {
  if (_trfUnitHead) Get<Element>()->SetWorldPosition(_trfUnitHead->worldPosition());
}

// The interface is flat: what tips about its x axis is seen foreshortened.
void BattleCcItemUI::UpdateRotationControl() {
  if (!_isRotationControl) return;
  auto icon = Get<Element>();
  // With the defaults, an icon at height 520 gives (520 - 400) * -.5 = -60 degrees, whose cosine
  // halves its height.
  const float degrees = (icon->worldPosition().y - _rotationControlBaseY) * _rotationControlRatio;
  icon->scale.y = std::cos(degrees * DEGREE);
}
