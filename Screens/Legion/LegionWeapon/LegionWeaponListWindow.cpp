#use LegionWeaponDetailWindow LegionWeaponIcon LegionWeaponMaterialListWindow CachedVerticalList OpenWindow

using namespace Engine;

COMPONENT(LegionWeaponListWindow)
FIELDS_IN(LegionWeaponListWindow, VantorWindow, _cachedList, _iconTemplate, _notExistIndicator)

void LegionWeaponListWindow::Create() {
  OpenWindow<LegionWeaponListWindow>(WindowName::LEGION_WEAPON_LIST_WINDOW, [](auto window) { window->Init(); });
}
void LegionWeaponListWindow::Init() {
  _cachedList->Init(_iconTemplate->object());
  _cachedList->OnShowItem.Add(this, &LegionWeaponListWindow::SetContent);
  SetScrollView();
}
void LegionWeaponListWindow::SetScrollView() {
  _userWeaponList = SortedBy(LegionWeaponMaterialListWindow::OwnedMaterials(),
      Descending{[](auto& stock) { return stock.MstLegionWeaponMaterial()->level; }}, &UserLegionWeaponMaterial::weapon_material_id);
  _cachedList->SetItemCount(int(_userWeaponList.size()));
  _notExistIndicator->SetActive(_userWeaponList.empty());
}
void LegionWeaponListWindow::SetContent(Ptr<Element> cell, int index) {
  auto icon = cell->Get<LegionWeaponIcon>();
  icon->Set(_userWeaponList[index]);
  icon->Btn()->OnlyOnClick(this, [this, stock = _userWeaponList[index]] {
    if (auto* weapon = stock.MstLegionWeaponMaterial())
      LegionWeaponDetailWindow::SellWeaponMaterial(*weapon, {this, &LegionWeaponListWindow::SetScrollView});
  });
}
