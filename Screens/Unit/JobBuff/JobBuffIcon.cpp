/*
 * Shows one lesson as a button and animates its choice. A tap goes to Select, which tells the
 * owner through _onClick and lifts the icon; the owner answers by calling UnSelected on the
 * others. _isSelecting makes both act only on a change, and both share one animation that is
 * killed before the next begins.
 */
#include "Screens/Unit/JobBuff/JobBuffIcon.h"

#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

COMPONENT(JobBuffIcon)
FIELDS_IN(JobBuffIcon, Component, _rectTransform, _btn, _rootSelected, _rootLock, _badge, _jobIcon,
          _levelText, _nameText, _effect, _moveUpValue, _moveDownValue)

static constexpr float SHORT = 1 / 12.f, LONG = 1 / 6.f, RISE = 13 / 60.f;

void JobBuffIcon::Init(AppConstData::Unit::Job job, std::function<void()> onClick, bool isSelected) {
  _job = job;
  _onClick = std::move(onClick);
  // All moves are measured from here, so Init has to run while the icon is at rest.
  _basePosition = _rectTransform->position;
  _jobIcon->sprite = Common::Inst()->AssetCache->Job.GetSprite(job);
  if (auto* row = MasterData::Inst().MASTER_UNIT_JOB_DICT.Find(int(job))) _nameText->text = row->name;
  _btn->OnlyOnClick(this, [this] { Select(true); });
  // This calls _onClick before Init returns, so whatever the callback uses must be ready by then.
  if (isSelected) Select(false);
}
void JobBuffIcon::SetLevelText() { _levelText->text = Format("Lv{0}", JobBuffRules::LevelOf(_job)); }
void JobBuffIcon::OnDisable() {
  if (_effect) _effect->object()->SetActive(false);
}
void JobBuffIcon::LevelUp() {
  _effect->object()->SetActive(true);
  _effect->Play();
}

void JobBuffIcon::Select(bool withAnimation) {
  // A tap on the icon that is already chosen stops here and does not call the owner again.
  if (std::exchange(_isSelecting, true)) return;
  _onClick();
  _selectAnimationSequence.Kill();
  // With the default offsets the icon goes to -2 in 1/12 s and on to 24 in 13/60 s, 0.3 s in all.
  // The frame is inserted at 0, so it fades in alongside the move.
  _selectAnimationSequence = Sequence(this)
                                 .Append(MoveTo(_moveDownValue, SHORT))
                                 .Append(MoveTo(_moveUpValue, RISE))
                                 .Insert(0, FadeFrame(1, LONG));
  // Jumps to the end state, for the choice made at start-up.
  if (!withAnimation) _selectAnimationSequence.Complete();
}
void JobBuffIcon::UnSelected() {
  if (!std::exchange(_isSelecting, false)) return;
  _selectAnimationSequence.Kill();
  _selectAnimationSequence = Sequence(this).Append(MoveTo({}, LONG)).Join(FadeFrame(0, SHORT));
}
// The target is counted from the resting place, not from the current one, so an interrupted move
// leaves no drift behind.
Tween JobBuffIcon::MoveTo(Vector2 offset, float seconds) {
  return AnimateTo(
             this, [this] { return _rectTransform->position; },
             [this](Vector2 at) { _rectTransform->position = at; }, _basePosition + offset, seconds)
      .SetEase(Ease::OUT_CUBIC);
}
Tween JobBuffIcon::FadeFrame(float to, float seconds) {
  return AnimateTo(
      this, [this] { return _rootSelected->alpha; }, [this](float alpha) { _rootSelected->alpha = alpha; },
      to, seconds);
}
