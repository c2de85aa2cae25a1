#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialItemView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(LegionWeaponMaterialSetItemView, Component, _rootSuccess, _buttonSet)
FIELDS_IN(LegionWeaponMaterialCreateItemView, Component, _buttonCreate, _textDisableCreate, _textEnergy)
COMPONENT(LegionWeaponMaterialItemView)
FIELDS_IN(LegionWeaponMaterialItemView, Component, _icon, _setItemView, _createItemView, _objSetItemBadge,
          _objEffect)

void LegionWeaponMaterialSetItemView::Show(bool isSet, Action<> onSet) {
  object()->SetActive(true);
  _rootSuccess->SetActive(isSet);
  _buttonSet->object()->SetActive(!isSet);
  _buttonSet->OnlyOnClick(this, onSet);
}

void LegionWeaponMaterialCreateItemView::Show(const LegionWeaponNeedMaterial& need, Action<> onCreate) {
  object()->SetActive(true);
  _buttonCreate->interactable = need.canCreate;
  _buttonCreate->OnlyOnClick(this, onCreate);
  _textDisableCreate->SetActive(!need.canCreate);
  _textEnergy->text = VantorTextFormat::ToRoundedItemAmountText(need.useEnergy);
  _textEnergy->color = LegionAPI::Inst()->GetEnergy() >= need.useEnergy ? ConstUIColor::STRING_WHITE
                                                                        : ConstUIColor::STRING_NOT_ENOUGH;
}

void LegionWeaponMaterialItemView::Init(bool isSet, const LegionWeaponNeedMaterial& need, Action<> onSet,
                                        Action<> onCreate) {
  const MstLegionWeaponMaterial& material = *need.mstWeaponMaterial;
  _icon->SetWithDetail(material);
  if (isSet || LegionAPI::Inst()->GetMaterialAmount(material.weapon_material_id) > 0) {
    _setItemView->Show(isSet, onSet);
    _createItemView->Hide();
  } else {
    _setItemView->Hide();
    _createItemView->Show(need, onCreate);
  }
}
Vector2 LegionWeaponMaterialItemView::IconPosition() const { return _icon->Get<Element>()->worldPosition(); }
Tween LegionWeaponMaterialItemView::DisappearEffect() {
  constexpr float FADE_TIME = .5f;
  auto fade = [group = _icon->RootCanvasGroup()](float alpha) { group->alpha = alpha; };
  return Animate(this, 1.f, 0.f, FADE_TIME, fade).OnStart([this] {
    _objEffect->SetActive(true);
    _setItemView->Hide();
  });
}
