#include "Screens/LevelSync/LevelSyncStar.h"

#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

COMPONENT(LevelSyncStar)
FIELDS_IN(LevelSyncStar, Component, _objStar, _animeStar, _animeDuration)

void LevelSyncStar::SetGray() {
  _objStar->SetActive(false);
  _animeStar->object()->SetActive(false);
}
Task<> LevelSyncStar::SetStarWithEffect(Token cancel) {
  SetStar();
  _animeStar->object()->SetActive(true);
  _animeStar->Play();
  co_await Seconds(_animeStar->Duration + _animeDuration, cancel);
  _animeStar->object()->SetActive(false);
}
