#include "Screens/Legion/LegionRegister/LegionRegisterWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionRegister/LegionRegisterRewardWindow.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using ConstLegion::EntryType;

COMPONENT(LegionRegisterWindow)
FIELDS_IN(LegionRegisterWindow, VantorWindow, _easyUI, _hardUI, _canCancel, _txtCost, _agreement,
          _btnRegister, _btnReward)

Showing<bool> LegionRegisterWindow::Ask(EntryType entryType) {
  auto window = co_await ShowWindow<LegionRegisterWindow>(entryType);
  co_return window && window->_isRegistered;
}
void LegionRegisterWindow::Init(EntryType entryType) { _entryType = entryType; }
Task<> LegionRegisterWindow::Prepare(Token token) {
  const APIResult rewardInfo =
      co_await LegionAPI::Inst()->LoadRegisterWindowRewardInfo(_entryType).With(token);
  _easyUI->SetActive(_entryType == EntryType::CASUAL);
  _hardUI->SetActive(_entryType == EntryType::SERIOUS);
  _canCancel->SetActive(LegionAPI::Inst()->CurrentScheduleState == ConstLegion::ScheduleState::ENTRY);
  _txtCost->text = std::to_string(LegionAPI::Inst()->SeriousEntryCost);
  _agreement->Initialize(false);
  _agreement->OnChangeMode().Watch(this, [this](bool isOn) { _btnRegister->interactable = isOn; });
  OnAwaitedClick(_btnRegister, this, &LegionRegisterWindow::RegisterActionAsync);
  _btnReward->OnlyOnClick(
      this, [this, rewardInfo] { ShowWindow<LegionRegisterRewardWindow>(rewardInfo, _entryType); });
}
Task<> LegionRegisterWindow::RegisterActionAsync() {
  co_await LegionAPI::Inst()->RegisterLegionAsync(_entryType).With(token());
  _isRegistered = true;
  _btnRegister->interactable = false;
  Tell("申請が完了しました").Then(this, [this] { Close(); });
}
