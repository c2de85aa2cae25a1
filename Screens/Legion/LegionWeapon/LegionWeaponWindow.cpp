#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"

#include "Screens/Global/SparkFlight.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponDetailView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialCreateWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialItemView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponStatusView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponTabView.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponUnitListView.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionWeaponWindow)
FIELDS_IN(LegionWeaponWindow, VantorWindow, _unitListView, _detailView, _statusView, _materialListView,
          _tabView, _buttonLevelUp, _buttonMaterialList, _buttonHelp, _textCannotLevelUp,
          _cannotLevelUpBaseFontSize, _cannotLevelUpMaxLevelFontSize, _brightEffectStartDelay,
          _jobIconEffectStartDelay)

void LegionWeaponWindow::Init(Job job) {
  _unitListView->Init();
  _tabView->Init(job);
  _tabView->SelectedJob.Watch(this, [this](Job selected) {
    _unitListView->UpdateUnitList(selected);
    UpdateView();
  });
  _materialListView->OnSetMaterial.Add(this, &LegionWeaponWindow::SetMaterial);
  _materialListView->OnCreateMaterial.Add(this, &LegionWeaponWindow::CreateMaterial);
  OnAwaitedClick(_buttonLevelUp, this, &LegionWeaponWindow::LevelUp);
  _buttonMaterialList->OnlyOnClick(
      this, [this] { ShowWindow<LegionWeaponMaterialListWindow>({this, &LegionWeaponWindow::UpdateView}); });
  _buttonHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("LegionWeapon"); });
}

void LegionWeaponWindow::UpdateView() {
  auto store = LegionAPI::Inst();
  for (auto& [job, core] : store->UserLegionWeaponCoreDict)
    _tabView->SetBadge(job, core.can_level_up || core.CanSetAny());
  const Job job = _tabView->SelectedJob.value();
  const auto core = store->GetCurrentWeaponCore(job);
  if (core.user && core.master) _detailView->Set(*core.user, *core.master);
  _statusView->Set(store->GetWeaponCoreStatus(job));
  _materialListView->Set(job);
  SetLevelUpView(core.user);
}
void LegionWeaponWindow::SetLevelUpView(const UserLegionWeaponCore* core) {
  _buttonLevelUp->interactable = core && core->can_level_up;
  _textCannotLevelUp->text = core && !core->can_level_up ? LevelUpHint(*core) : "";
  _textCannotLevelUp->fontSize = _textCannotLevelUp->text == ConstLegion::TEXT_WEAPON_CORE_MAX_LEVEL
                                     ? _cannotLevelUpMaxLevelFontSize
                                     : _cannotLevelUpBaseFontSize;
}
std::string LegionWeaponWindow::LevelUpHint(const UserLegionWeaponCore& core) {
  using namespace ConstLegion;
  auto store = LegionAPI::Inst();
  auto* opening = store->MstLegionClassList.Find(&MstLegionClass::weapon_level, core.level + 1);
  if (!opening) return TEXT_WEAPON_CORE_MAX_LEVEL;
  if (auto* own = store->GetCurrentClass(); own && core.level >= own->weapon_level)
    return Format(TEXT_WEAPON_CORE_NEED_RANK_UP, opening->name);
  return core.SetCount() < WEAPON_SLOT_COUNT ? TEXT_WEAPON_CORE_NOT_SET_ALL_MATERIAL : "";
}

// ---------------------------------------------------------------- materials
Task<> LegionWeaponWindow::SetMaterial(Job job, int slot) {
  co_await LegionAPI::Inst()->SetWeaponMaterial(job, slot).With(token());
  UpdateView();
}
Task<> LegionWeaponWindow::CreateMaterial(Job job, int slot) {
  auto store = LegionAPI::Inst();
  const int materialId = store->GetCurrentWeaponCore(job).status->GetWeaponMaterialId(slot);
  if (!co_await LegionWeaponMaterialCreateWindow::Ask(store->GetNeedMaterialList(materialId)).With(token()))
    co_return;
  co_await store->CreateWeaponMaterial(job, slot, LegionAPI::MATERIAL_OF_SLOT).With(token());
  UpdateView();
}

// ---------------------------------------------------------------- the next level
Task<> LegionWeaponWindow::LevelUp() {
  co_await LegionAPI::Inst()->LevelUpWeaponCore(_tabView->SelectedJob.value()).With(token());
  co_await StartLevelUpEffectAnimAsync();
  UpdateView();
}
// The materials that are still shown dissolve and fly into the job's picture.
Task<> LegionWeaponWindow::StartLevelUpEffectAnimAsync() {
  constexpr float SPARK_REST = .3f;
  const auto slots = _materialListView->MaterialItemViewList();
  _barragePanel->raycastTarget = true;
  Sequence staging(this);
  for (int place = 1; auto& slot : slots) {
    const SparkFlight spark{slot->IconPosition(),
                            _detailView->JobIconPosition(),
                            Window()->sortingLayer,
                            Window()->sortingOrder + 1,
                            place++,
                            SPARK_REST};
    staging.Insert(0, slot->DisappearEffect()).InsertCallback(_brightEffectStartDelay, [this, spark] {
      spark.Start(token());
    });
  }
  co_await staging.Insert(_jobIconEffectStartDelay, _detailView->LevelUpEffect()).With(token());
  _barragePanel->raycastTarget = IsCloseCalled();
  for (auto& slot : slots) slot->DestroyEffect();
  _detailView->DestroyEffect();
}
