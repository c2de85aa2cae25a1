#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialRewardListWindow.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/MasterData/LegionTables.h"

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

void LegionWeaponMaterialRewardListWindow::Init(Rewards rewards, TimeSpan maxElapsedTime) {
  _textElapsedTime->text = ElapsedText(maxElapsedTime);
  for (auto& [objectId, materialIds] : rewards)
    if (auto* venue = LegionTables::Inst().Objects.Find(objectId))
      CopyView(_rewardItemTemplate)->Set(*venue, materialIds);
}
std::string LegionWeaponMaterialRewardListWindow::ElapsedText(TimeSpan span) {
  span = std::max(span, -span);
  return Format("{0:D2}：{1:D2}：{2:D2}", int(span.TotalHours()), span.Minutes(), span.Seconds());
}
