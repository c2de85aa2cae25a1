#include "Screens/Battle/UI/BattleDamageTextUI.h"

using namespace Engine;

FIELDS_IN(BattleDamageTextUI, Component, _animator, _txt, _timeScale, _lifeTime)

void BattleDamageTextUI::SetDamage(std::string text, Vector2 worldPosition) {
  _txt->text = std::move(text);
  Get<Element>()->SetWorldPosition(worldPosition);
  object()->SetActive(true);
}
void BattleDamageTextUI::ShiftColor() {
  constexpr Color NINE_TENTHS{230, 230, 230};
  _txt->color = _txt->color * NINE_TENTHS;
}
void BattleDamageTextUI::OnStart() {
  _animator->speed = _timeScale;
  object()->Destroy(_lifeTime / _timeScale);
}
