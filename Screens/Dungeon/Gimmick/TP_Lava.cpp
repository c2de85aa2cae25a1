/*
 * Shows one picture of the list by giving it alpha 1 and the others 0, at once or by a short fade.
 */
#include "Screens/Dungeon/Gimmick/TP_Lava.h"

#include "Engine/Motion/FadeAlpha.h"

using namespace Engine;

COMPONENT(TP_Lava)

void TP_Lava::ChangeState(ObjectState state, bool isFaded) {
  constexpr float FADE_TIME = 0.2f;
  // State() reports the new state from here on, even while the pictures still fade.
  _state = state;
  for (size_t i = 0; i < _sprite.size(); ++i) {
    const float alpha = i == size_t(state) ? 1 : 0;
    if (isFaded)
      FadeAlpha(this, _sprite[i], alpha, FADE_TIME);
    else
      _sprite[i]->alpha = alpha;
  }
}
