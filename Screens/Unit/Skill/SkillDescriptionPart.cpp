/*
 * Fills one row of a skill from a description set. Whether the set is locked decides the pane
 * colour, the grey cover and the line that tells what opens it, and a locked row may also pulse.
 */
#include "Screens/Unit/Skill/SkillDescriptionPart.h"

using namespace Engine;

COMPONENT(SkillDescriptionPart)
FIELDS_IN(SkillDescriptionPart, Component, _paneImage, _grayoutImageRect, _levelText, _descriptionText,
          _unlockConditionText, _activeColor, _inactiveColor, _unlockTargetColor)

static constexpr float PULSE_SECONDS = 1;

void SkillDescriptionPart::Show(const SkillDescriptionSet& set, bool enableNextUnlockEffect,
                                const std::string& levelViewFormat, const std::string& overrideLevelText) {
  // The pulse never ends by itself and keeps writing the pane colour, so it must stop before a
  // reused row is coloured anew.
  _unlockTargetEffectTweener.Kill();
  _paneImage->color = set.IsLocked() ? _inactiveColor : _activeColor;
  // With the format "Lv{0}" level 3 reads Lv3, unless an override text is given.
  _levelText->text = overrideLevelText.empty() ? Format(levelViewFormat, set.Level) : overrideLevelText;
  _descriptionText->text = set.Description;
  _grayoutImageRect->SetActive(set.IsLocked());
  ShowLockReason(set);
  if (set.IsLocked() && enableNextUnlockEffect && set.IsUnlockByNextReinforce)
    _unlockTargetEffectTweener = PlayUnlockTargetEffect();
}
void SkillDescriptionPart::ShowLockReason(const SkillDescriptionSet& set) {
  // The condition exists only in a locked set, so it is read only after this check.
  const bool isShown = set.IsLocked() && set.IsShowUnlockCondition;
  _unlockConditionText->object()->SetActive(isShown);
  if (isShown) _unlockConditionText->text = set.ToUnlockCondition->GetUnlockConditionText();
}
Tween SkillDescriptionPart::PlayUnlockTargetEffect() {
  // One second each way, so a full pulse takes two.
  return Animate(this, _inactiveColor, _unlockTargetColor, PULSE_SECONDS,
                 [this](Color color) { _paneImage->color = color; })
      .SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
