/*
 * Spreads the weapon cores over a fixed row of item views, in list order. A filled item shows its
 * job image, level and badge, and opens the weapon window for its job.
 */
#include "Screens/Legion/LegionMainMenu/LegionMainMenuWeaponView.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponDetailView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/UserData/UserLegionWeapon.h"

using namespace Engine;

FIELDS_IN(LegionWeaponItemView, Component, _imageJob, _textLevel, _button, _objBadge)
FIELDS_IN(LegionMainMenuWeaponView, Component, _weaponItemViewList)

void LegionWeaponItemView::Set(const UserLegionWeaponCore& core) {
  ImageAttach::Load(_imageJob, ImageAttach::Hide::NONE,
                    Format(LegionWeaponDetailView::JOB_IMAGE_PATH, int(core.job_id)));
  _textLevel->text = Format("Lv{0}", core.level);
  _objBadge->SetActive(core.CanSetAny() || core.can_level_up);
  _button->OnlyOnClick(this, [job = core.job_id] { ShowWindow<LegionWeaponWindow>(job); });
}

void LegionMainMenuWeaponView::Set(const std::vector<UserLegionWeaponCore>& weaponList) {
  // Goes by the views, not the cores: with 5 views and 3 cores the last 2 are hidden, and cores
  // beyond the last view are not shown.
  for (size_t i = 0; i < _weaponItemViewList.size(); ++i) {
    _weaponItemViewList[i]->object()->SetActive(i < weaponList.size());
    if (i < weaponList.size()) _weaponItemViewList[i]->Set(weaponList[i]);
  }
}
