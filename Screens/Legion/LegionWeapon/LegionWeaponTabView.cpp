#include "Screens/Legion/LegionWeapon/LegionWeaponTabView.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"

using namespace Engine;

FIELDS_IN(LegionWeaponTabView, Component, _tabs)

void LegionWeaponTabView::Init(Job job) {
  for (int id = int(Job::WARRIOR); auto& tab : _tabs) {
    const Job own = Job(id++);
    tab.image->sprite = Common::Inst()->AssetCache->Job.GetSprite(own);
    if (auto* master = MasterData::Inst().MASTER_UNIT_JOB_DICT.Find(int(own)))
      for (auto& caption : tab.toggle->object()->GetAll<Label>(true)) caption->text = master->name;
    tab.toggle->changed.Add(this, [this, own](bool isOn) {
      if (isOn) SelectedJob.Set(own);
    });
    if (own != job) continue;
    tab.toggle->Set(true);
    SelectedJob.Set(job);
  }
}
void LegionWeaponTabView::SetBadge(Job job, bool isActive) {
  if (const auto index = size_t(int(job) - int(Job::WARRIOR)); index < _tabs.size())
    _tabs[index].badge->SetActive(isActive);
}
