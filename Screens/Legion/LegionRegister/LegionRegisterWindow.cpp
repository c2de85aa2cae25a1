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
FIELDS_IN(LegionRegisterWindow, VantorWindow, _easyUI, _hardUI, _txtCost, _agreement, _btnRegister,
          _btnReward)

Task<bool> LegionRegisterWindow::Ask(EntryType entryType, Token token) {
  const APIResult rewardInfo = co_await LegionAPI::Inst()->LoadRegisterWindowRewardInfo(entryType, token);
  auto window =
      co_await ShowWindow<LegionRegisterWindow>(WindowName::LEGION_REGISTER_WINDOW, [=](auto opened) {
        opened->Init(rewardInfo, entryType);
      }).With(token);
  co_return window ? window->_isRegistered : false;
}
void LegionRegisterWindow::Init(const APIResult& rewardInfo, EntryType entryType) {
  _easyUI->SetActive(entryType == EntryType::CASUAL);
  _hardUI->SetActive(entryType == EntryType::SERIOUS);
  _txtCost->text = std::to_string(LegionAPI::Inst()->SeriousEntryCost);
  _agreement->Initialize(false);
  _agreement->OnChangeMode().Watch(this, [this](bool isOn) { _btnRegister->interactable = isOn; });
  OnAwaitedClick(_btnRegister, this, [=, this] { return RegisterActionAsync(entryType); });
  _btnReward->OnlyOnClick(this, [=] { LegionRegisterRewardWindow::Create(rewardInfo, entryType); });
}
Task<> LegionRegisterWindow::RegisterActionAsync(EntryType entryType) {
  co_await LegionAPI::Inst()->RegisterLegionAsync(entryType, token());
  _isRegistered = true;
  _btnRegister->interactable = false;
  Tell("申請が完了しました").Then(this, [this] { Close(); });
}
