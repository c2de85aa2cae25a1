#include "Screens/Artifact/ArtifactEquipUnitSelectWindow.h"

#include "Screens/Artifact/ArtifactUnitSelectIcon.h"
#include "Screens/Artifact/UserArtifactManager.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/Unit/UnitListSorter.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/UnitSortConst.h"

using namespace Engine;

COMPONENT(ArtifactEquipUnitSelectWindow)
FIELDS_IN(ArtifactEquipUnitSelectWindow, VantorWindow, _btn_execute, _filterManager, _notFoundTips,
          _verticalList, _gridLayout)

void ArtifactEquipUnitSelectWindow::Init(int artifactId) {
  _mstArtifact = MasterData::Inst().MASTER_ARTIFACT_LIST.Find(artifactId);
  if (!_mstArtifact) return;
  _verticalList->Init(*_gridLayout);
  _verticalList->OnShowItem.Add(this, &ArtifactEquipUnitSelectWindow::ShowItem);
  _btn_execute->interactable = false;
  _btn_execute->OnlyOnClick(this, [this] { return Equip(); });

  _filterManager->SetFilter(FilterKey);
  _useFilter = GlobalUnitFilterCache::Inst().GetFilter(FilterKey, true);
  _useFilter->Subscribe(this, &ArtifactEquipUnitSelectWindow::BuildList);
  BuildList();
}

void ArtifactEquipUnitSelectWindow::BuildList() {
  _userUnits = UnitListSorter::GetSortedList(_useFilter->GetUserUnitListAfterFiltering(false, false),
                                             int(UnitSortConst::SortType::LV),
                                             int(UnitSortConst::OrderType::DESCENDING));
  std::erase_if(_userUnits, [this](auto& unit) {
    return UserArtifactManager::WornBy(unit->user_unit_id) == _mstArtifact->artifact_id ||
           !UserArtifactManager::CanWear(*_mstArtifact, *unit);
  });
  _verticalList->SetItemCount(int(_userUnits.size()));
  _notFoundTips->SetActive(_userUnits.empty());
}

void ArtifactEquipUnitSelectWindow::ShowItem(Ptr<Element> view, int index) {
  const int64_t id = _userUnits.at(index)->user_unit_id;
  view->object()->name = Format("Wearer{0}", index);
  auto icon = view->Get<ArtifactUnitSelectIcon>();
  icon->Set(id, UserArtifactManager::WornBy(id), {this, [this, id] { Select(id); }});
  icon->SetSelectView(id == _selectedUserUnitId);
}

void ArtifactEquipUnitSelectWindow::Select(int64_t userUnitId) {
  _selectedUserUnitId = userUnitId;
  _btn_execute->interactable = true;
  _verticalList->UpdateItemList();
}

Task<> ArtifactEquipUnitSelectWindow::Equip() {
  auto unit = UserData::Inst().GetUserUnitById(_selectedUserUnitId);
  if (!unit || !UserData::Inst().USER_ARTIFACT_LIST.Contains(_mstArtifact->artifact_id)) co_return;
  co_await UserArtifactManager::EquipArtifact(_mstArtifact->artifact_id, _selectedUserUnitId).With(token());
  Tell(unit->MstUnit()->name + "に装着させました");
  Close();
}
