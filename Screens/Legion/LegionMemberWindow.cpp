#include "Screens/Legion/LegionMemberWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildRules.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionEmblemSettingWindow.h"
#include "Screens/Legion/LegionMemberItem.h"
#include "Screens/Legion/LegionNameWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionMemberWindow)
FIELDS_IN(LegionMemberWindow, VantorWindow, _imgEmblem, _btnEmblem, _btnChangeEmblem, _btnChangeLegionName,
          _txtLegionId, _txtLegionName, _txtLegionMemberCount, _verticalList, _itemTemplate)

Task<> LegionMemberWindow::CreateAsync(int64_t legionId, Token token, bool showSetting) {
  const APIResult reply = co_await LegionAPI::Inst()->GetLegionDataAndMemberAsync(legionId, token);
  auto init = [=](auto window) {
    window->SetResult(reply);
    window->SetView(showSetting);
  };
  co_await OpenWindowAsync<LegionMemberWindow>(WindowName::LEGION_MEMBER_WINDOW, init, token);
}

void LegionMemberWindow::SetResult(const APIResult& reply) {
  if (reply.ContainsKey("MstLegionEmblem")) {
    _emblemIds.clear();
    for (auto& emblem : reply.GetNestResultList("MstLegionEmblem"))
      _emblemIds.push_back(emblem.GetValue("emblem_id", 0));
  }
  if (reply.ContainsKey("LegionMember"))
    _legionMemberList =
        SortedBy(ReadRecords<LegionMember>(reply["LegionMember"]), Descending{&LegionMember::total_power});
  if (reply.ContainsKey("LegionData")) Fill(_legionData = {}, reply["LegionData"]);
  _legionNameMinLength = reply.GetValue("LegionNameMinLength", _legionNameMinLength);
  _legionNameMaxLength = reply.GetValue("LegionNameMaxLength", _legionNameMaxLength);
}
void LegionMemberWindow::SetView(bool showSetting) {
  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionMemberItem>()->Init(_legionMemberList[index]);
  });
  _txtLegionId->text = std::to_string(_legionData.legion_id);

  const bool canChange = showSetting && IsLedByPlayer();
  _btnChangeEmblem->object()->SetActive(canChange);
  _btnChangeLegionName->object()->SetActive(canChange);
  _btnEmblem->SetEnabled(canChange);
  if (canChange) {
    for (auto& button : {_btnEmblem, _btnChangeEmblem})
      button->OnlyOnClick(this, &LegionMemberWindow::OnChangeEmblem);
    _btnChangeLegionName->OnlyOnClick(this, &LegionMemberWindow::OnChangeLegionName);
  }
  UpdateView();
}
void LegionMemberWindow::UpdateView() {
  GuildRules::LoadEmblem(_imgEmblem, _legionData.emblem_id);
  _txtLegionName->text = _legionData.name;
  _txtLegionMemberCount->text = std::to_string(_legionData.member_count);
  _verticalList->SetItemCount(int(_legionMemberList.size()));
}
bool LegionMemberWindow::IsLedByPlayer() const {
  using enum ConstLegion::PositionType;
  auto me =
      std::ranges::find(_legionMemberList, UserData::Inst().USER_STATUS->user_id, &LegionMember::user_id);
  return me != _legionMemberList.end() && (me->position == int(LEADER) || me->position == int(SUB_LEADER));
}

void LegionMemberWindow::OnChangeLegionName() {
  if (_legionData.CanChangeName())
    return LegionNameWindow::Create(_legionData.name, _legionNameMinLength, _legionNameMaxLength,
                                    {this, &LegionMemberWindow::OnChanged});
  const DateTime free = _legionData.name_update_time.AddHours(ConstLegion::CHANGE_LEGION_NAME_COOLDOWN_HOURS);
  Tell(LegionNameWindow::CHANGE_LEGION_NAME_MESSAGE_TITLE,
       ConstLegion::GetMessageForChangeNameNonAvailable(free - ServerTimeKeeper::Inst().Now()));
}
void LegionMemberWindow::OnChangeEmblem() {
  LegionEmblemSettingWindow::Create(_legionData.emblem_id, _emblemIds,
                                    {this, &LegionMemberWindow::OnChanged});
}
void LegionMemberWindow::OnChanged(const APIResult& reply) {
  SetResult(reply);
  UpdateView();
}
