/*
 * Shows one charm at its present level beside the next, and sends the requests that raise it or
 * take it off an idol. Init finds the master row and calls Refresh, which reads the level from
 * user data and redraws slots, preview and cost from it. A change made here waits for the server
 * call and then calls Refresh again, so neither the level nor the wearers are kept as fields. The
 * master row is kept, and the redrawing methods rely on it being set.
 */
#include "Screens/Artifact/ArtifactReinforceWindow.h"

#include "Screens/Artifact/ArtifactEquipUnitSelectWindow.h"
#include "Screens/Artifact/ArtifactFlavorWindow.h"
#include "Screens/Artifact/ArtifactSkillDescriptionSetGenerator.h"
#include "Screens/Artifact/UserArtifactManager.h"
#include "Screens/Equipment/StatusComparisonView.h"
#include "Screens/Market/MarketCategories.h"
#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using EquipmentConst::ARTIFACT_LEVEL_MAX;

COMPONENT(ArtifactReinforceWindow)
FIELDS_IN(ArtifactReinforceWindow, VantorWindow, _txtName, _txtCurrentLevel, _txtCurrentSlotAmount,
          _txtNextLevel, _txtNextSlotAmount, _artifactIcon, _unitIcons, _statusView, _skillDescriptionTable,
          _useGoldView, _useMaterialView, _btn_history, _btnExecute, _levelMaxOnObjects, _levelMaxOffObjects)

void ArtifactReinforceWindow::Init(int artifactId, Action<> onReinforced) {
  _mstArtifact = MasterData::Inst().MASTER_ARTIFACT_LIST.Find(artifactId);
  // An unknown id stops here, before the buttons get their actions; Refresh would dereference the
  // null row.
  if (!_mstArtifact) return;
  _onReinforced = std::move(onReinforced);
  _btn_history->OnlyOnClick(this, [this] { ShowWindow<ArtifactFlavorWindow>(*_mstArtifact); });
  _btnExecute->OnlyOnClick(this, [this] { return LevelUp(); });
  Refresh();
}

void ArtifactReinforceWindow::Refresh() {
  const int level = UserArtifactManager::LevelOf(_mstArtifact->artifact_id);
  _txtName->text = _mstArtifact->name;
  _artifactIcon->SetUserArtifactIcon(_mstArtifact->artifact_id);
  ShowSlots(level);
  ShowPreview(level);
  ShowMaterials(level);
  for (auto& part : _levelMaxOnObjects) part->SetActive(level >= ARTIFACT_LEVEL_MAX);
  for (auto& part : _levelMaxOffObjects) part->SetActive(level < ARTIFACT_LEVEL_MAX);
}

// Takes the row with the smallest slot_num that is not below the slot asked for, so the table need
// not have a row for each slot. With rows for slots 2 and 4, asking for 3 gives the level of the
// row for 4; asking for 5 gives nothing.
std::optional<int> ArtifactReinforceWindow::LevelThatOpens(int slotNumber) {
  const MstArtifactSlotUnlock* first = nullptr;
  for (auto& row : MasterData::Inst().MASTER_ARTIFACT_SLOT_UNLOCK_LIST)
    if (row.slot_num >= slotNumber && (!first || row.slot_num < first->slot_num)) first = &row;
  return first ? std::optional(first->level) : std::nullopt;
}

void ArtifactReinforceWindow::ShowSlots(int level) {
  const auto wearers = UserArtifactManager::WearersOf(_mstArtifact->artifact_id);
  const int openSlots = EquipmentConst::GetArtifactSlotNum(level, _mstArtifact->max_slot_num);
  for (int i = 0; i < int(_unitIcons.size()); ++i) {
    auto& icon = *_unitIcons[i];
    // Wearers fill the icons from the left, and 0 marks a slot without one. With 2 wearers, 3 open
    // slots and a maximum of 4, icons 0 and 1 show idols, icon 2 the plus, icon 3 the lock, and
    // further icons are hidden.
    const int64_t wearer = i < int(wearers.size()) ? wearers[i] : 0;
    icon.object()->SetActive(i < _mstArtifact->max_slot_num);
    icon.Set(wearer);
    icon.SetPlusIndicator(!wearer && i < openSlots);
    icon.SetLockIndicatorActive(!wearer && i >= openSlots);
    // wearer, i and openSlots are captured by value, so a click acts on the state of the last
    // redraw; a change must end in Refresh to renew them.
    icon.RegisterOnClickAction([=, this] {
      if (wearer)
        AskTakeOff(wearer).Forget();
      else if (i < openSlots)
        ShowWindow<ArtifactEquipUnitSelectWindow>(_mstArtifact->artifact_id)
            .Then(this, &ArtifactReinforceWindow::Refresh);
      else if (auto opening = LevelThatOpens(i + 1))
        Tell(Format("このスロットは、\nチャームをLv{0}まで強化すると解放されます", *opening));
    });
  }
}

void ArtifactReinforceWindow::ShowPreview(int level) {
  // At the maximum level next equals level: both columns show the same numbers, and next > level
  // is false.
  const int id = _mstArtifact->artifact_id, next = std::min(level + 1, ARTIFACT_LEVEL_MAX);
  auto slotsAt = [this](int at) {
    return std::to_string(EquipmentConst::GetArtifactSlotNum(at, _mstArtifact->max_slot_num));
  };
  _txtCurrentLevel->text = std::to_string(level);
  _txtNextLevel->text = std::to_string(next);
  _txtCurrentSlotAmount->text = slotsAt(level);
  _txtNextSlotAmount->text = slotsAt(next);
  _statusView->Show(MstArtifactStatus::GetStatus(id, level), MstArtifactStatus::GetStatus(id, next),
                    next > level);
  ArtifactSkillDescriptionSetGenerator::Show(*_skillDescriptionTable, *_mstArtifact, level, true);
}

// Tells whether there is enough.
static bool ShowCost(CurrencyFluctuationView& view, int itemId, int64_t amount) {
  const int64_t owned = UserItemManager::GetAmount(itemId, true);
  view.SetItemIcon(itemId);
  // The second number goes below zero when the player owns too little: 300 owned and 500 needed
  // gives -200.
  view.Output(owned, owned - amount);
  CurrencyViewExtensions::SetViewEventByItem(view.Before(), itemId);
  return owned >= amount;
}

void ArtifactReinforceWindow::ShowMaterials(int level) {
  using Material = MstArtifactReinforceMaterial;
  // The lookup uses the present level, so a row holds the price of the step from its level to the
  // one after.
  auto* cost = MasterData::Inst().MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST.Find(
      &Material::artifact_id, _mstArtifact->artifact_id, &Material::level, level);
  // Switched off first, so that a missing cost row or the maximum level leaves it off.
  _btnExecute->interactable = false;
  if (!cost || level >= ARTIFACT_LEVEL_MAX) return;
  // Both results are stored before they are combined; with && between the calls, too little gold
  // would leave the material undrawn.
  const bool hasGold = ShowCost(*_useGoldView, AppConstData::Item::ItemId::GOLD, cost->gold);
  const bool hasMaterial = ShowCost(*_useMaterialView, cost->material_item_id, cost->material_item_amount);
  _btnExecute->interactable = hasGold && hasMaterial;
}

Task<> ArtifactReinforceWindow::AskTakeOff(int64_t userUnitId) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  if (!unit) co_return;
  const YesNoWindow::WindowParam question{.Title = "確認",
                                          .Message = unit->MstUnit()->name + "からチャームを外しますか？",
                                          .YesButtonText = "はずす"};
  if (!co_await AskYesNo(question).With(token())) co_return;
  co_await UserArtifactManager::SendTakeOffArtifactRequest(userUnitId).With(token());
  Refresh();
}

Task<> ArtifactReinforceWindow::LevelUp() {
  co_await UserArtifactManager::SendLevelUpArtifactRequest(_mstArtifact->artifact_id).With(token());
  // Must follow the reply, when user data holds the new level. The caller's callback comes next,
  // and the effect plays on the icon that has just been refreshed.
  Refresh();
  _onReinforced();
  _artifactIcon->ReinforceEffect.PlayEffect(token());
}
