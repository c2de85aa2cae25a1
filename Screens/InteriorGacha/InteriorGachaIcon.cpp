/*
 * Shows one drawn interior as a box that grows in, opens and gives way to the icon. The calls come
 * in a fixed order: Init picks the pictures and rarity, PlayScaleBox brings the box in, and
 * PlayOpenBox starts the opening. The animations overlap and run in unscaled time, and the rarity
 * found in Init later decides the bounce and the extra effects.
 */
#include "Screens/InteriorGacha/InteriorGachaIcon.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"

using namespace Engine;

COMPONENT(InteriorGachaIcon)
FIELDS_IN(InteriorGachaIcon, Component, _rootBox, _rootIcon, _imageBox, _imageUnBox, _imageCircle,
          _rootTwinkle, _rareTwinkle, _animatorBox, _icon, _textName, _rareScale, _boxScaleTime,
          _boxScaleOverShoot, _boxFirstScale, _boxFirstTime, _boxHuwahuwaTime, _boxHuwahuwaOverShoot,
          _fadeCircleValue)

namespace {
constexpr const char* SPRITE_BOX = "Effect/eff_ui_interior_gacha/interior_gacha_cardboard_{0:D2}.png";
// A normal box uses pictures 01 and 02, a rare one 03 and 04.
constexpr int NORMAL_BOX = 1, RARE_BOX = 3;  // the next picture shows each one open

// The first scale is set at once, so the part is not seen at its old size before the tween begins.
// The tween is returned for the caller to add its easing.
Tween Grow(Ptr<Element> part, float from, float to, float seconds) {
  part->scale = {from, from};
  return Animate(part.get(), from, to, seconds, [part](float scale) { part->scale = {scale, scale}; })
      .SetClock(Clock::UNSCALED);
}
// Starts from the alpha the image has at the moment of the call.
Tween Fade(Ptr<Image> image, int alpha, float seconds) {
  return Animate(image.get(), int(image->color.a), alpha, seconds,
                 [image](int now) { image->color.a = uint8_t(now); })
      .SetClock(Clock::UNSCALED);
}
}  // namespace

void InteriorGachaIcon::Init(int interiorId) {
  // Rarity is membership in the bonus list, not a property of the interior's own row.
  _isRare = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Contains(interiorId);
  const int box = _isRare ? RARE_BOX : NORMAL_BOX;
  _imageBox->address = Format(SPRITE_BOX, box);
  _imageUnBox->address = Format(SPRITE_BOX, box + 1);
  _icon->SetMstInterior(interiorId);
  _icon->ShowFrame(true);
  _textName->text = GiftData::GetGiftName(GiftData::GiftType::INTERIOR, interiorId);
}
void InteriorGachaIcon::PlayScaleBox() {
  _rootBox->object()->SetActive(true);
  Grow(_rootBox, 0, 1, _boxScaleTime).SetEase(Ease::OUT_BACK, _boxScaleOverShoot);
}
void InteriorGachaIcon::PlayOpenBox(float openTime) {
  _rootTwinkle->SetActive(true);
  _animatorBox->Play("OPEN");
  // The fade waits as long as it lasts. With an openTime of 0.6 it runs from 0.6 to 1.2 seconds,
  // while the icon starts at 0.3.
  Fade(_imageUnBox, 0, openTime).SetEase(Ease::OUT_EXPO).SetDelay(openTime);
  ShowIcon(openTime / 2).Forget();
}
Task<> InteriorGachaIcon::ShowIcon(float delay) {
  co_await Seconds(delay, Clock::UNSCALED, token());
  _rootIcon->object()->SetActive(true);
  // Awaited because the next growth drives the same scale, and the two would overwrite each other.
  co_await Grow(_rootIcon, 0, _boxFirstScale, _boxFirstTime).SetEase(Ease::OUT_EXPO).With(token());
  if (_isRare) CreateInteriorIconEffect();
  // With the default values the overshoot is 15, or 30 for a rare interior.
  Grow(_rootIcon, _boxFirstScale, 1, _boxHuwahuwaTime)
      .SetEase(Ease::OUT_BACK, _boxHuwahuwaOverShoot * (_isRare ? _rareScale : 1));
}
void InteriorGachaIcon::CreateInteriorIconEffect() {
  constexpr float GROW_SECONDS = .1f, PULSE_SECONDS = 2;
  _rareTwinkle->SetActive(true);
  _imageCircle->object()->SetActive(true);
  Grow(_imageCircle->element(), 0, 1, GROW_SECONDS).SetEase(Ease::OUT_CUBIC);
  // A repeat of -1 goes on without end, so the circle pulses between its starting alpha and
  // _fadeCircleValue, two seconds each way.
  Fade(_imageCircle, _fadeCircleValue, PULSE_SECONDS)
      .SetEase(Ease::OUT_CUBIC)
      .SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
