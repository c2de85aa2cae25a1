/*
 * Shows the popup and stores a callback, then on closing plays the animation, hides the object and
 * runs the callback. `_isClosing` guards both ends, so a second Close during the animation starts
 * nothing.
 */
#include "Screens/Battle/Popup/BaseBattlePopup.h"

#include "Screens/Battle/Stage/BattleSoundManager.h"

using namespace Engine;
using SoundLabel = BattleSoundManager::SoundLabel;

COMPONENT(BaseBattlePopup)
FIELDS_IN(BaseBattlePopup, BaseUIBehaviour, _animator)

constexpr double CLOSE_SECONDS = .2;

static void Play(SoundLabel label) {
  if (auto sound = World::current->First<BattleSoundManager>()) sound->PlaySE(label);
}

void BaseBattlePopup::Open(Action<> onClose) {
  if (_isClosing) return;
  Play(SoundLabel::SE_POPUP_OPEN);
  _onClose = std::move(onClose);
  object()->SetActive(true);
}
void BaseBattlePopup::Close() {
  if (!_isClosing) CloseAsync().Forget();
}
Task<> BaseBattlePopup::CloseAsync() {
  Play(SoundLabel::SE_POPUP_CLOSE);
  _isClosing = true;
  _animator->SetTrigger("CLOSE");
  co_await Seconds(CLOSE_SECONDS, Clock::REAL, token());
  object()->SetActive(false);
  // The flag is still set here, so an Open from within the callback returns at once.
  _onClose();
  _isClosing = false;
}
