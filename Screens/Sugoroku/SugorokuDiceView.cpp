/*
 * Plays a roll by throwing one die per face and changing each die's picture in step with its
 * animation. The view starts the first die at once and the others a moment later; from then on
 * each die updates itself every frame until it rests.
 */
#include "Screens/Sugoroku/SugorokuDiceView.h"

#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

void SugorokuDie::Throw(int face) {
  _face = face;
  // No picture has the number -1, so OnUpdate below is sure to set one for the new face, even if
  // the count equals that of the last throw.
  _turnsLeft = -1;
  _animator->object()->SetActive(true);
  _animator->Play("Play", 0, DiceAnimStartNormalizedTime);
  OnUpdate();
}
void SugorokuDie::OnUpdate() {
  constexpr float PICTURES = 28, RESTS_AT = .85f;
  if (!_animator->object()->active()) return;
  // A throw that starts at .3 has (.85 - .3) * 28 = 15.4 turns to go, rounded up to picture 16.
  // The count reaches 0 at .85 and stays there.
  const int turnsLeft = int(std::ceil(std::max(0.f, RESTS_AT - _animator->Current().normalized) * PICTURES));
  if (std::exchange(_turnsLeft, turnsLeft) != turnsLeft)
    _image->address = Format("Screen/Sugoroku/Texture/fanmeet_die_{0}_{1}.png", _face, turnsLeft);
}

void SugorokuDiceView::Throw(const std::vector<int>& faces) {
  object()->SetActive(true);
  SoundManager::Inst()->PlaySE(SoundData::SE::SE_SUGOROKU_DICE);
  for (size_t i = 0; i < _dice.size(); ++i) {
    // Dice without a face are switched off, and faces beyond the last die are ignored.
    _dice[i]->object()->SetActive(i < faces.size());
    if (i >= faces.size()) continue;
    if (i == 0)
      _dice[i]->Throw(faces[i]);
    else
      Run(ThrowLater(_dice[i], faces[i]));
  }
}
Routine SugorokuDiceView::ThrowLater(Ptr<SugorokuDie> die, int face) {
  // Hidden first, or the die would show its previous face during the wait.
  die->Hide();
  co_await Seconds(Random::Shared().Range(.016f, .2f));
  die->Throw(face);
}
