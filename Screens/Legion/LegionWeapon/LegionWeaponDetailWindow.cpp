/*
 * Shows a weapon material with its rank, status and owned amount, and adds a button according to
 * how it was opened. Init alone fills the plain view; InitToSell adds the energy gained, and
 * InitForSlot decides between setting and crafting. After a successful craft the window stays open
 * and runs the same steps again, so the material just made can be set at once.
 */
#include "Screens/Legion/LegionWeapon/LegionWeaponDetailWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionRewardWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponIcon.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionWeaponDetailWindow)
FIELDS_IN(LegionWeaponDetailWindow, VantorWindow, _icon, _txtName, _txtAmount, _txtFlavor,
          _txtSellEnergyAmount, _txtButton, _imgRank, _statusView, _rootSellEnergy, _btnSet)

void LegionWeaponDetailWindow::InitToSell(const MstLegionWeaponMaterial& weapon) {
  Init(weapon);
  _rootSellEnergy->SetActive(true);
  _txtSellEnergyAmount->text = std::to_string(weapon.sell_energy);
  // Only the caption is set up here; no click action is attached.
  ShowButton("分解");
}
void LegionWeaponDetailWindow::InitForSlot(const MstLegionWeaponMaterial& weapon, Job job, int slot,
                                           Action<> onErrorWindowOpen) {
  Init(weapon);
  InitSetSlotAndGenarateWeapon(job, slot);
  // Kept for later: it runs only if CreateWeapon gets nothing back.
  _onErrorWindowOpen = std::move(onErrorWindowOpen);
}

void LegionWeaponDetailWindow::Init(const MstLegionWeaponMaterial& weapon) {
  // A copy is kept because the button and the refresh after a craft need the material long after
  // this call.
  _weapon = weapon;
  _icon->SetViewIcon(weapon);
  _txtName->text = weapon.name;
  _txtFlavor->text = weapon.description;
  _txtAmount->text = Format("所持数：{0}", LegionAPI::Inst()->GetMaterialAmount(weapon.weapon_material_id));
  Common::Inst()->AssetLoader->RankWord.AttachRankWordImage(
      _imgRank, int(ConstLegion::WeaponLevelRankDict.GetOrDefault(weapon.level)),
      RankWordLoader::FrameType::CENTER);
  _statusView->SetStatusParamItems(weapon.GetStatus(), {}, false, [](auto& status, auto row, auto& value) {
    row->SetStatusParamUI(MstUnitStatusDescription::GetLegionStatusName(status.id) + "：", value);
  });
}
void LegionWeaponDetailWindow::ShowButton(std::string caption) {
  _btnSet->object()->SetActive(true);
  // Drops the action of the former caption; otherwise the button would still craft after it has
  // turned into the one for setting.
  _btnSet->clicked.Clear();
  _txtButton->text = std::move(caption);
}
// Only materials of the first level are crafted from here.
void LegionWeaponDetailWindow::InitSetSlotAndGenarateWeapon(Job job, int slot) {
  auto store = LegionAPI::Inst();
  // An owned material is offered for setting first, even if another could be crafted.
  if (store->GetMaterialAmount(_weapon.weapon_material_id) > 0) {
    ShowButton("セット");
    OnAwaitedClick(_btnSet, this, [=, this] { return SetWeapon(job, slot); });
  } else if (_weapon.level > 1 || !store->CanCreate(_weapon)) {
    ShowButton("必要素材");
  } else {
    ShowButton("生成");
    OnAwaitedClick(_btnSet, this, [=, this] { return CreateWeapon(job, slot); });
  }
}
Task<> LegionWeaponDetailWindow::SetWeapon(Job job, int slot) {
  // The window closes only after the server call has finished.
  co_await LegionAPI::Inst()->SetWeaponMaterial(job, slot).With(token());
  Close();
}
Task<> LegionWeaponDetailWindow::CreateWeapon(Job job, int slot) {
  // An empty result means that the craft did not succeed.
  const auto crafted = co_await UnlessDropped(
      LegionAPI::Inst()->CreateWeaponMaterial(job, slot, LegionAPI::MATERIAL_OF_SLOT), token());
  if (!crafted) {
    Close();
    co_return _onErrorWindowOpen();
  }
  ShowWindow<LegionRewardWindow>("生成完了", {.weapons = {{*crafted, 1}}});
  // Reads the owned amount anew. With an amount going from 0 to 1, the next call then turns the
  // button from crafting to setting.
  Init(_weapon);
  InitSetSlotAndGenarateWeapon(job, slot);
}
