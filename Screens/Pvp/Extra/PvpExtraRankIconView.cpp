#include "Screens/Pvp/Extra/PvpExtraRankIconView.h"

#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

FIELDS_IN(PvpExtraRankIconView, Component, _icon, _previous, _arrowUp, _arrowDown)

static constexpr float WAIT = 1, COME = .5f, GO = .4f, SHIFT = 60;

static Tween FadeTo(Object* owner, Ptr<Graphic> graphic, int alpha, float seconds) {
  return AnimateTo(
      owner, [graphic] { return int(graphic->color.a); }, [graphic](int a) { graphic->color.a = uint8_t(a); },
      alpha, seconds);
}
static Tween Slide(Object* owner, Ptr<Graphic> graphic, float from, float to, float seconds) {
  return Animate(owner, from, to, seconds, [graphic](float y) { graphic->element()->position.y = y; });
}

Task<> PvpExtraRankIconView::Show(int rankId, int before) {
  const Token shown = _latest.Renew(token());
  _icon->color.a = _previous->color.a = 0;
  _icon->sprite = co_await LoadSprite(Format(MstPvpExtraRank::ICON_PATH, rankId), shown);
  if (before < 1 || before == rankId) {
    _icon->color = {};
    co_return;
  }
  _previous->sprite = co_await LoadSprite(Format(MstPvpExtraRank::ICON_PATH, before), shown);
  _previous->color = {};
  co_await Seconds(WAIT, Clock::UNSCALED, shown);
  PlayRankAnim(before < rankId);
}
void PvpExtraRankIconView::PlayRankAnim(bool isUp) {
  struct Arrow {
    float way, stays, fades;
  };
  const Arrow motion = isUp ? Arrow{20, .6f, 1} : Arrow{-10, .4f, .9f};
  const float shift = isUp ? SHIFT : -SHIFT;
  auto arrow = isUp ? _arrowUp : _arrowDown;
  arrow->object()->SetActive(true);
  FadeTo(this, _icon, 255, COME);
  Slide(this, _icon, -shift, 0, COME).SetEase(Ease::OUT_CUBIC);
  FadeTo(this, _previous, 0, GO).SetEase(Ease::OUT_CUBIC);
  Slide(this, _previous, 0, shift, GO);
  FadeTo(this, arrow, 0, motion.fades).SetDelay(motion.stays);
  Slide(this, arrow, -motion.way, motion.way, motion.stays + motion.fades).SetEase(Ease::OUT_CUBIC);
}
