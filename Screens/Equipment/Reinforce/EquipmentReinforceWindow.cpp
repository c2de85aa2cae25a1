/*
 * Runs the window in which one accessory is fed or spare ones are dismantled. `Init` wires tabs,
 * buttons and the material manager shared with the list; `SwitchMode` then loads a tab by finding
 * the accessory again, refilling the manager and rebuilding the list. Changes to the choice arrive
 * through `OnValueChanged` in `UpdateView`, which refreshes the preview and the buttons. Both
 * flows ask first if legendary accessories are among the materials, send their request, and go
 * back through `SwitchMode` so that the next choice starts from the player's data as it then
 * stands.
 */
#include "Screens/Equipment/Reinforce/EquipmentReinforceWindow.h"

#include "Screens/Equipment/EquipmentAutoDisassembleSettingWindow.h"
#include "Screens/Equipment/Reinforce/EquipmentDisassemblePreviewView.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterialManager.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforcePreviewView.h"
#include "Screens/Equipment/Reinforce/EquipmentReinforceSelectMaterialView.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EquipmentReinforceWindow)
FIELDS_IN(EquipmentReinforceWindow, VantorWindow, _toggleTab, _reinforcePreview, _disassemblePreview,
          _selectMaterialView, _goldView, _reinforceOnly, _disassembleOnly, _buttonExecute,
          _buttonDisassemble, _buttonAutoSetting, _buttonHelp)

static constexpr int GOLD = AppConstData::Item::ItemId::GOLD;

void EquipmentReinforceWindow::Init(int64_t userEquipmentId, Action<> onLevelUpSucceeded,
                                    Action<> onDisassembleSucceeded) {
  _baseUserEquipmentId = userEquipmentId;
  _onLevelUpSucceeded = std::move(onLevelUpSucceeded);
  _onDisassembleSucceeded = std::move(onDisassembleSucceeded);
  // Made before the handlers are added and the list is set up, as both need it. `SwitchMode`
  // refills this same object instead of replacing it, so window and list keep sharing one choice.
  _materials = std::make_shared<EquipmentReinforceMaterialManager>();
  _materials->OnValueChanged.Add(this, &EquipmentReinforceWindow::UpdateView);
  _selectMaterialView->Initialize(_materials);

  // The tab index is cast straight to `Mode`, so the tabs must stand in the order of the enum: 0
  // reinforces, 1 dismantles.
  _toggleTab->OnChangeTab = [this](int index) { SwitchMode(Mode(index)); };
  _buttonHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("EquipmentReinforce"); });
  _buttonAutoSetting->OnlyOnClick(this, [] { ShowWindow<EquipmentAutoDisassembleSettingWindow>(); });
  _buttonExecute->OnlyOnClick(this, [this] { return AcquireEquipmentExpFlow(); });
  _buttonDisassemble->OnlyOnClick(this, [this] { return DisassembleEquipmentFlow(); });
  SwitchMode(Mode::Reinforce);
}

void EquipmentReinforceWindow::SwitchMode(Mode mode) {
  auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(_baseUserEquipmentId);
  // Leaves before any field is changed, so mode, preview and list stay as they were when the
  // accessory cannot be found.
  if (!accessory || !accessory->MstEquipment()) return;
  _mode = mode;
  // Kept for the level-up sound; taken again at each switch, so a second feeding is compared with
  // the level held by then.
  _beforeLevel = accessory->level;
  const bool isReinforce = mode == Mode::Reinforce;
  for (auto& part : _reinforceOnly) part->SetActive(isReinforce);
  for (auto& part : _disassembleOnly) part->SetActive(!isReinforce);
  // Mode and accessory are in place before the materials are filled and reset, because an update
  // raised by those steps runs `UpdateView`, which reads both.
  _reinforcePreview->SetCurrentEquipment(accessory);
  // Experience items are added only for feeding; the dismantling request carries accessory ids
  // alone.
  _materials->Init(_baseUserEquipmentId, isReinforce);
  _selectMaterialView->RefreshMaterialList(isReinforce);
}

void EquipmentReinforceWindow::UpdateView() {
  const int64_t exp = _materials->AddExpSum(), gold = _materials->NeedGoldSumAmount();
  // Zero experience means that nothing useful is chosen, so neither request can be started. A lack
  // of gold does not disable the button; it is explained when the button is tapped.
  _buttonExecute->interactable = _buttonDisassemble->interactable = exp > 0;
  // Dismantling has no gold price, so the steps below concern feeding only.
  if (_mode == Mode::Disassemble) return _disassemblePreview->Show(exp);
  _reinforcePreview->ApplyTempCumulateExp(_materials->ReachedLevel(), exp);
  CurrencyViewExtensions::SetupByItem(_goldView, GOLD, gold);
  _goldView->SetEnough(UserItemManager::GetAmount(GOLD, true) >= gold);
}

Task<> EquipmentReinforceWindow::AcquireEquipmentExpFlow() {
  if (UserItemManager::GetAmount(GOLD, true) < _materials->NeedGoldSumAmount()) {
    const std::string gold = GiftData::GetGiftName(GiftData::GiftType::ITEM, GOLD);
    co_return void(Tell(Format("{0}不足", gold), Format("強化に必要な{0}が足りません", gold)));
  }
  if (!co_await AskUseLegendEquipmentFlow("素材にLR以上のアクセサリが含まれています。\n本当に強化しますか？"))
    co_return;

  // Compared before `SwitchMode` replaces both sides: going from level 10 to 12 plays the sound,
  // staying at 10 does not.
  if (_beforeLevel < _materials->ReachedLevel()) SoundManager::Inst()->PlayCommonSE("se_sys_equip_evolution");
  co_await UserEquipmentManager::AcquireEquipmentExp(_baseUserEquipmentId, _materials->UsedEquipmentIds(),
                                                     _materials->UsedItems())
      .With(token());
  // Reached only once the request has been awaited, so the caller is not told of a level-up that
  // is still on its way.
  _onLevelUpSucceeded();
  _reinforcePreview->PlayReinforceEffect();
  SwitchMode(Mode::Reinforce);
}

Task<> EquipmentReinforceWindow::DisassembleEquipmentFlow() {
  if (!co_await AskUseLegendEquipmentFlow("LR以上のアクセサリが含まれています。\n本当に分解しますか？"))
    co_return;

  const APIResult reply =
      co_await UserEquipmentManager::DisassembleEquipment(_materials->UsedEquipmentIds()).With(token());
  // The rewards shown come from the server's reply, not from the amounts the preview worked out.
  auto gifts = GrantedBy(reply);
  ShowRewards(gifts);
  SwitchMode(Mode::Disassemble);
  _onDisassembleSucceeded();
}

Task<bool> EquipmentReinforceWindow::AskUseLegendEquipmentFlow(std::string askText) {
  co_return !_materials->UsesLegendary() ||
      co_await AskYesNo({.Title = "確認", .Message = askText}).With(token());
}
