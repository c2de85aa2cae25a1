#include "Screens/Unit/Skill/SkillDescriptionPart.h"

#include "Engine/Data/Format.h"
#include "Engine/Ui/Make.h"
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

void SkillDescriptionPart::OnBuilt() {
  object()->DestroyChildren();
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {18, 0};
  row->padding = Sides::Of(20, 12);
  _paneImage = object()->GetOrAdd<Image>();
  _paneImage->look = BoxStyle::Flat({255, 255, 255}, 16);
  _paneImage->color = _activeColor;
  _levelText =
      Make::Text("Level", object(), "", {.size = 26, .weight = Weight::EXTRA, .color = Palette::PINK});
  _levelText->element()->wish.x = 70;
  auto texts = Make::Line("Texts", object(), Direction::COLUMN, 2);
  texts->Get<Element>()->grow = 1;
  _descriptionText = Make::Text("Description", texts->object(), "", {.size = 26, .wrap = true});
  _unlockConditionText = Make::Text("UnlockCondition", texts->object(), "",
                                    {.size = 21, .weight = Weight::BOLD, .color = {150, 110, 190}});
  auto shade = Make::Box("Grayout", object(), BoxStyle::Flat({120, 110, 140, 70}, 16));
  shade->raycastTarget = false;
  shade->element()->loose = true;
  shade->element()->Fill();
  _grayoutImageRect = shade->element();
}
void SkillDescriptionTable::OnBuilt() {
  object()->DestroyChildren();
  auto column = object()->GetOrAdd<Flow>();
  column->direction = Direction::COLUMN;
  column->spacing = {0, 14};
  _skillNameView =
      Make::Text("SkillName", object(), "", {.size = 36, .weight = Weight::EXTRA, .color = Palette::DEEP});
  _scrollRect = Make::Scroll("Levels", object(), Direction::COLUMN, 10);
  _scrollRect->Get<Element>()->grow = 1;
  _contentHost = _scrollRect->content->object();
  _descriptionPartOrigin = Make::Node("Level", _contentHost)->object()->Add<SkillDescriptionPart>();
  _descriptionPartOrigin->OnBuilt();
}
void EffectDescriptionPart::OnBuilt() {
  object()->DestroyChildren();
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {14, 0};
  row->padding = Sides::Of(20, 8);
  _icon = Make::Box("Icon", object(), {}, {52, 52});
  _icon->element()->across = Place::CENTRE;
  auto texts = Make::Line("Texts", object(), Direction::COLUMN);
  texts->Get<Element>()->grow = 1;
  _effectNameText =
      Make::Text("Name", texts->object(), "", {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP});
  _descriptionText = Make::Text("Description", texts->object(), "", {.size = 21, .wrap = true});
}

void SkillDescriptionPart::Show(const SkillDescriptionSet& set, bool enableNextUnlockEffect,
                                const std::string& levelViewFormat, const std::string& overrideLevelText) {
  _pulseTime = -1;
  _paneImage->color = set.IsLocked() ? _inactiveColor : _activeColor;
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
