/*
 * Plays the staging of a class that has just been reached. Init fills in the icons and labels,
 * locks the close button and starts Play, which runs the slide, the flare and the rank-up effect
 * on one sequence. The start times are fields of the component, so the parts may overlap. The
 * close button opens up only when the sequence and a further wait are over.
 */
#include "Screens/Legion/LegionClassMission/LegionClassUpWindow.h"

#include "Screens/Legion/LegionAssetLoader.h"
#include "Scripts/Common/MasterData/MstLegionClass.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"

using namespace Engine;

COMPONENT(LegionClassUpWindow)
FIELDS_IN(LegionClassUpWindow, VantorWindow, _imgClassIcon, _imgClassLightUpIcon, _imgClassBeforeIcon,
          _btnClose, _controller, _canvasGroupContents, _canvasGroupTextBack, _txtClassName, _txtSlotNum,
          _txtWeaponLevel, _txtOccupancyNum, _startSlideIconAnimTime, _startIconLightUpAnimTime,
          _startRankUpAnimTime, _closeWaitTime, _textBackFadeTime)

static Tween Fade(Ptr<Component> part, float from, float to, float seconds) {
  // The group is looked up once and kept by the closure, which writes to it at each step.
  auto group = part->Get<CanvasGroup>();
  return Animate(group.get(), from, to, seconds, [group](float alpha) { group->alpha = alpha; });
}
// Moves the icon in y only; its x stays as laid out.
static Tween Slide(Ptr<Image> icon, float from, float to, float seconds) {
  return Animate(icon.get(), from, to, seconds,
                 [place = icon->element()](float y) { place->position.y = y; });
}

void LegionClassUpWindow::Init(const MstLegionClass& classInfo) {
  LegionSpriteLoader::AttachClassIconImage(_imgClassIcon, classInfo.class_id);
  LegionSpriteLoader::AttachClassIconImage(_imgClassLightUpIcon, classInfo.class_id);
  // The icon that slides away is that of the class one below: on reaching class 5 it is the icon
  // of class 4.
  LegionSpriteLoader::AttachClassIconImage(_imgClassBeforeIcon, classInfo.class_id - 1);
  _txtClassName->text = classInfo.name;
  _txtSlotNum->text = std::to_string(classInfo.slot_num);
  _txtWeaponLevel->text = std::to_string(classInfo.weapon_level);
  _txtOccupancyNum->text = std::to_string(classInfo.occupancy_num);
  // Locked before Play starts; Play unlocks it as its last step.
  _btnClose->interactable = false;
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  // Init does not wait for the staging, so it returns while the animation is still running.
  Play().Forget();
}

Task<> LegionClassUpWindow::Play() {
  co_await Sequence(this)
      .Insert(_startSlideIconAnimTime, SlideIconAnim())
      .Insert(_startIconLightUpAnimTime, LightUpIconAnim())
      .InsertCallback(_startRankUpAnimTime, [this] { RankUpAnim(); })
      .With(token());
  // Counted from the end of the sequence. RankUpAnim is merely started from there, so the length
  // of its effect has to be covered by this wait.
  co_await Seconds(_closeWaitTime, token());
  // Not awaited: the button can be pressed while this text is still fading in.
  Fade(_canvasGroupTextBack, 0, 1, _textBackFadeTime).SetEase(Ease::IN_CUBIC);
  _btnClose->interactable = true;
}
// All four tweens start together. The old icon is gone after 0.4 seconds, the new one is in place
// after 0.5.
Tween LegionClassUpWindow::SlideIconAnim() {
  constexpr float WAY = 60, IN_TIME = .5f, OUT_TIME = .4f;
  return Sequence(this)
      .Append(Fade(_imgClassIcon, 0, 1, IN_TIME))
      .Join(Slide(_imgClassIcon, -WAY, 0, IN_TIME).SetEase(Ease::OUT_CUBIC))
      .Join(Fade(_imgClassBeforeIcon, 1, 0, OUT_TIME).SetEase(Ease::OUT_CUBIC))
      .Join(Slide(_imgClassBeforeIcon, 0, WAY, OUT_TIME));
}
// Shrinks the flare to its normal size, then fades it out, 0.9 seconds in all. Its starting scale
// and alpha are read when Play builds the sequence, not when the flare begins.
Tween LegionClassUpWindow::LightUpIconAnim() {
  constexpr float SHRINK_TIME = .5f, FADE_TIME = .4f;
  auto flare = _imgClassLightUpIcon->element();
  return Sequence(this)
      .AppendCallback([flare] { flare->object()->SetActive(true); })
      .Append(Animate(this, flare->scale, Vector2{1, 1}, SHRINK_TIME,
                      [flare](Vector2 scale) { flare->scale = scale; })
                  .SetEase(Ease::IN_CUBIC))
      .Append(Fade(flare, flare->Get<CanvasGroup>()->alpha, 0, FADE_TIME));
}
void LegionClassUpWindow::RankUpAnim() {
  _controller->object()->SetActive(true);
  _controller->SetStagingType(CongratulationsController::StagingTypeEnum::RankUp);
  // The contents take their alpha from the controller's own fade. The handler is added before Play
  // so that it hears the fade from the start.
  _controller->FadeUpdateEvent.Add(this, [this](float alpha) { _canvasGroupContents->alpha = alpha; });
  _controller->Play();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
}
