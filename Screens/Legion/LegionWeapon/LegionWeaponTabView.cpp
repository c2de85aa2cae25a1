#include "Screens/Legion/LegionWeapon/LegionWeaponTabView.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"

using namespace Engine;

FIELDS_IN(LegionWeaponTabView, Component, _tabs)

void LegionWeaponTabView::Init(Job job) {
  for (auto& tab : _tabs) {
    tab.image->sprite = Common::Inst()->AssetCache->Job.GetSprite(tab.job);
    if (auto* master = MasterData::Inst().MASTER_UNIT_JOB_DICT.Find(int(tab.job)))
      for (auto& caption : tab.toggle->object()->GetAll<Label>(true)) caption->text = master->name;
    tab.toggle->changed.Add(this, [this, own = tab.job](bool isOn) {
      if (isOn) SelectedJob.Set(own);
    });
    if (tab.job != job) continue;
    tab.toggle->Set(true);
    SelectedJob.Set(job);
  }
}
void LegionWeaponTabView::SetBadge(Job job, bool isActive) {
  if (auto tab = std::ranges::find(_tabs, job, &Tab::job); tab != _tabs.end())
    tab->badge->SetActive(isActive);
}
