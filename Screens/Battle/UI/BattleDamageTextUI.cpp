/*
 * Fills, measures, places and darkens one text, and destroys its object after its lifetime.
 */
#include "Screens/Battle/UI/BattleDamageTextUI.h"

using namespace Engine;

FIELDS_IN(BattleDamageTextUI, Component, _animator, _txt, _timeScale, _lifeTime)

void BattleDamageTextUI::SetText(std::string text) {
  _txt->text = std::move(text);
  object()->SetActive(true);
}
Vector2 BattleDamageTextUI::Size() { return {_txt->preferredWidth(), _txt->preferredHeight()}; }
void BattleDamageTextUI::SetPosition(Vector2 worldPosition) {
  Get<Element>()->SetWorldPosition(worldPosition);
}
void BattleDamageTextUI::ShiftColor() {
  constexpr Color NINE_TENTHS{230, 230, 230};
  _txt->color = _txt->color * NINE_TENTHS;
}
void BattleDamageTextUI::OnStart() {
  _animator->speed = _timeScale;
  // The life shrinks with the animation's speed: 2 / 1.6666666 gives about 1.2 seconds.
  object()->Destroy(_lifeTime / _timeScale);
}
