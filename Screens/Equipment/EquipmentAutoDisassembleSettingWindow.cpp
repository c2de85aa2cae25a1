/*
 * Lets the player edit which ranks and types are dismantled automatically. Prepare fetches the
 * setting, shows it in the boxes and wires the buttons; OnApply gathers the boxes into a new
 * setting and saves it. _setting holds the server's state, against which IsSettingChanged compares
 * the boxes.
 */
#include "Screens/Equipment/EquipmentAutoDisassembleSettingWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EquipmentAutoDisassembleSettingWindow)
FIELDS_IN(EquipmentAutoDisassembleSettingWindow, VantorWindow, _rankBoxes, _equipTypeBoxes, _buttonApply,
          _buttonReset)

Task<> EquipmentAutoDisassembleSettingWindow::Prepare(Token token) {
  const APIResult reply =
      co_await Server::Ask("UnitReinforce", "getEquipmentAutoDisassembleSetting", {}, token);
  _setting = FromReply<UserEquipmentAutoDisassembleSetting>(reply["UserEquipmentAutoDisassembleSetting"]);
  ShowSetting(_setting);
  // Reset changes the boxes alone. _setting stays as it was, so nothing reaches the server before
  // the player applies.
  _buttonReset->OnlyOnClick(this, [this] { ShowSetting({}); });
  _buttonApply->OnlyOnClick(this, [this] { return OnApply(); });
}

void EquipmentAutoDisassembleSettingWindow::ShowSetting(const UserEquipmentAutoDisassembleSetting& setting) {
  // The first box stands for number 1, the second for 2; the order of the boxes in the scene
  // therefore carries meaning.
  for (int number = 1; auto& box : _rankBoxes) box->Initialize(setting.IsSetRank(number++));
  for (int number = 1; auto& box : _equipTypeBoxes) box->Initialize(setting.IsSetEquipType(number++));
}

// A box switched on and off again counts as unchanged, as its present state is compared and not
// the clicks.
bool EquipmentAutoDisassembleSettingWindow::IsSettingChanged() const {
  for (int number = 1; auto& box : _rankBoxes)
    if (box->IsOn() != _setting.IsSetRank(number++)) return true;
  for (int number = 1; auto& box : _equipTypeBoxes)
    if (box->IsOn() != _setting.IsSetEquipType(number++)) return true;
  return false;
}

Task<> EquipmentAutoDisassembleSettingWindow::OnApply() {
  if (!IsSettingChanged()) co_return Close();
  // Works on a copy, so that _setting keeps the server's state while the request is under way.
  auto wanted = _setting;
  wanted.ClearSetting();
  for (int number = 1; auto& box : _rankBoxes) wanted.SetRank(number++, box->IsOn());
  for (int number = 1; auto& box : _equipTypeBoxes) wanted.SetEquipType(number++, box->IsOn());

  co_await Server::Change(
      "UnitReinforce", "saveEquipmentAutoDisassembleSetting",
      {{"rank_setting", wanted.rank_setting}, {"equip_type_setting", wanted.equip_type_setting}})
      .With(token());
  _setting = wanted;
  Tell("自動分解の設定を変更しました").Then(this, [this] { Close(); });
}
