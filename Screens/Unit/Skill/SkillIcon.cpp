#include "Screens/Unit/Skill/SkillIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"

using namespace Engine;

COMPONENT(SkillIcon)
FIELDS_IN(SkillIcon, Component, _img_skillIcon, _imgSkillIconLock, _img_lock, _img_selected, _button,
          _obj_skill_lv, _text_skill_lv, _rootBadge)

void SkillIcon::OnBuilt() {
  constexpr float SIZE = 104;
  object()->DestroyChildren();
  object()->Get<Element>()->SetSize({SIZE, SIZE});
  object()->Get<Element>()->wish = {SIZE, SIZE};
  auto layer = [](const char* name, Ptr<SceneObject> parent, const BoxStyle& look, float inside) {
    auto image = Make::Box(name, parent, look);
    image->element()->Fill(inside, inside, inside, inside);
    image->raycastTarget = false;
    return image;
  };
  _img_selected = layer("Selected", object(), BoxStyle::Flat(Palette::PINK, 26), -5);
  auto face = layer("Button", object(),
                    {.top = {255, 255, 255}, .bottom = {240, 235, 250}, .radius = 22, .shadow = 6}, 0);
  face->raycastTarget = true;
  _button = face->object()->Add<Button>();
  _img_skillIcon = layer("Icon", face->object(), {}, 5);
  _imgSkillIconLock = layer("IconLock", face->object(), {}, 5);
  _imgSkillIconLock->grey = true;
  _img_skillIcon->radius = _imgSkillIconLock->radius = 18;
  _img_lock = layer("Lock", face->object(), BoxStyle::Flat({50, 40, 70, 120}, 18), 5);
  Make::Icon("Symbol", _img_lock->object(), "lock", 46, Palette::WHITE)
      ->element()
      ->SetAnchors(.5f, .5f, .5f, .5f);
  auto corner = [](Ptr<Element> e, Vector2 at, Vector2 place, Vector2 size) {
    e->SetAnchors(at, at);
    e->pivot = at;
    e->position = place;
    e->SetSize(size);
  };
  auto level = Make::Box("Level", face->object(), BoxStyle::Flat(Palette::DEEP, 14));
  level->raycastTarget = false;
  corner(level->element(), {1, 0}, {6, -6}, {38, 32});
  _obj_skill_lv = level->object();
  _text_skill_lv =
      Make::Text("Text", _obj_skill_lv, "",
                 {.size = 22, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  _text_skill_lv->element()->Fill();
  _rootBadge = Make::Dot(object());
  _rootBadge->SetActive(false);
}

static void Show(Ptr<Component> part, bool isActive) {
  if (part) part->object()->SetActive(isActive);
}

void SkillIcon::Init(UnitSkill::SlotPtr skillSlot, std::function<void()> onClicked) {
  _skillSlot = std::move(skillSlot);
  const bool isLock = _skillSlot->IsLock();
  Show(_img_lock, isLock);
  Show(_imgSkillIconLock, isLock);
  SetSelectedActive(false);
  if (_obj_skill_lv) _obj_skill_lv->SetActive(!isLock);
  if (_text_skill_lv) _text_skill_lv->text = isLock ? "" : std::to_string(_skillSlot->SkillLevel);
  if (_button) {
    _button->clicked.Clear();
    if (onClicked) _button->clicked.Add(this, std::move(onClicked));
  }
  if (!_skillSlot->CurrentSkill) return;
  SkillIconLoader loader;
  loader.AttachIcon(_img_skillIcon, *_skillSlot->CurrentSkill);
  if (isLock) loader.AttachIcon(_imgSkillIconLock, *_skillSlot->CurrentSkill);
}
void SkillIcon::InitShowOnlySkillIcon(const MstSkill& skill) {
  SkillIconLoader().AttachIcon(_img_skillIcon, skill);
  _img_skillIcon->color = {255, 255, 255};
}
bool SkillIcon::IsSkillUnlocked(int updateRank, int updateLv) const {
  return _skillSlot && _skillSlot->JudgeIsSkillUnlocked(updateRank, updateLv);
}
void SkillIcon::SetSelectedActive(bool isActive) { Show(_img_selected, isActive); }
void SkillIcon::SetBadgeActive(bool isActive) {
  if (_rootBadge) _rootBadge->SetActive(isActive);
}
