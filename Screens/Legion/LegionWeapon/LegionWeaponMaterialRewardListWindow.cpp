#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialRewardListWindow.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

FIELDS_IN(LegionWeaponMaterialRewardItemView, Component, _textObjName, _textObjLevel,
          _weaponMaterialIconTemplate)
COMPONENT(LegionWeaponMaterialRewardListWindow)
FIELDS_IN(LegionWeaponMaterialRewardListWindow, VantorWindow, _rewardItemTemplate, _textElapsedTime)

void LegionWeaponMaterialRewardItemView::Set(const MstLegionObject& venue,
                                             const std::vector<int>& materialIds) {
  _textObjName->text = venue.name;
  _textObjLevel->text = Format("Lv{0}", venue.object_level);
  _materialIconList.HideAll();
  for (int id : materialIds)
    if (auto* material = LegionTables::Inst().WeaponMaterials.Find(id))
      _materialIconList.Next(_weaponMaterialIconTemplate)->SetWithDetail(*material);
}

Showing<> LegionWeaponMaterialRewardListWindow::CreateAsync(Rewards rewards, TimeSpan maxElapsedTime) {
  auto init = [rewards, maxElapsedTime](auto window) {
    window->_textElapsedTime->text = ElapsedText(maxElapsedTime);
    for (auto& [objectId, materialIds] : rewards)
      if (auto* venue = LegionTables::Inst().Objects.Find(objectId))
        CopyView(window->_rewardItemTemplate)->Set(*venue, materialIds);
  };
  return ShowWindow<LegionWeaponMaterialRewardListWindow>(
      WindowName::LEGION_WEAPON_MATERIAL_REWARD_LIST_WINDOW, init);
}
std::string LegionWeaponMaterialRewardListWindow::ElapsedText(TimeSpan span) {
  span = std::max(span, -span);
  return Format("{0:D2}：{1:D2}：{2:D2}", int(span.TotalHours()), span.Minutes(), span.Seconds());
}
