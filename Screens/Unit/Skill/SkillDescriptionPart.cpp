#include "Screens/Unit/Skill/SkillDescriptionPart.h"

#include "Engine/Data/Format.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

COMPONENT(SkillDescriptionPart)
FIELDS_IN(SkillDescriptionPart, Component, _paneImage, _grayoutImageRect, _levelText, _descriptionText,
          _unlockConditionText)
COMPONENT(SkillDescriptionTable)
FIELDS_IN(SkillDescriptionTable, Component, _skillNameView, _contentHost, _descriptionPartOrigin, _scrollRect)
COMPONENT(EffectDescriptionPart)
FIELDS_IN(EffectDescriptionPart, Component, _icon, _effectNameText, _descriptionText)

void SkillDescriptionPart::Show(const SkillDescriptionSet& set, bool enableNextUnlockEffect,
                                const std::string& levelViewFormat, const std::string& overrideLevelText) {
  if (_pulseTime >= 0) _paneImage->color = _inactiveColor;
  _pulseTime = -1;
  _levelText->text = overrideLevelText.empty() ? Format(levelViewFormat, set.Level) : overrideLevelText;
  _descriptionText->text = set.Description;
  _grayoutImageRect->object()->SetActive(set.IsLocked());
  ShowLockReason(set);
  if (set.IsLocked() && enableNextUnlockEffect && set.IsUnlockByNextReinforce) _pulseTime = 0;
}
void SkillDescriptionPart::ShowLockReason(const SkillDescriptionSet& set) {
  const bool isShown = set.IsLocked() && set.IsShowUnlockCondition;
  _unlockConditionText->object()->SetActive(isShown);
  if (isShown) _unlockConditionText->text = set.ToUnlockCondition->GetUnlockConditionText();
}
void SkillDescriptionPart::OnUpdate() {
  if (_pulseTime < 0) return;
  _pulseTime = std::fmod(_pulseTime + World::current->delta, 2.f);
  const float t = 1 - std::abs(_pulseTime - 1);
  auto mix = [t](uint8_t a, uint8_t b) { return uint8_t(float(a) + (float(b) - float(a)) * t); };
  auto &a = _inactiveColor, &b = _unlockTargetColor;
  _paneImage->color = {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), mix(a.a, b.a)};
}

void SkillDescriptionTable::Construct() { _descriptionPartOrigin->object()->SetActive(false); }

void EffectDescriptionPart::Show(const MstEffectDescription& effect) {
  _effectNameText->text = effect.name;
  _descriptionText->text = effect.description;
  ImageAttach::Load(_icon, ImageAttach::Hide::COMPONENT, effect.icon_address);
}
