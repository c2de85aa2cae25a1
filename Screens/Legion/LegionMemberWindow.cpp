/*
 * Loads a community with its members and lists them, with buttons for name and emblem where the
 * player may change them. Prepare fetches the reply, SetResult stores it, and SetView wires up the
 * list and buttons before UpdateView fills in what can change later. A rename or a new emblem
 * comes back through OnChanged, which runs only SetResult and UpdateView, so the list's handler is
 * not added a second time.
 */
#include "Screens/Legion/LegionMemberWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildRules.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionEmblemSettingWindow.h"
#include "Screens/Legion/LegionMemberItem.h"
#include "Screens/Legion/LegionNameWindow.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionMemberWindow)
FIELDS_IN(LegionMemberWindow, VantorWindow, _imgEmblem, _btnEmblem, _btnChangeEmblem, _btnChangeLegionName,
          _txtLegionId, _txtLegionName, _txtLegionMemberCount, _verticalList, _itemTemplate)

void LegionMemberWindow::Init(int64_t legionId, bool showSetting) {
  _legionId = legionId;
  _showSetting = showSetting;
}
Task<> LegionMemberWindow::Prepare(Token token) {
  SetResult(co_await LegionAPI::Inst()->GetLegionDataAndMemberAsync(_legionId).With(token));
  SetView();
}

void LegionMemberWindow::SetResult(const APIResult& reply) {
  // The ids are cleared only when the reply carries a new list; otherwise those from an earlier
  // reply stay.
  if (reply.ContainsKey("MstLegionEmblem")) {
    _emblemIds.clear();
    for (auto& emblem : reply.GetNestResultList("MstLegionEmblem"))
      _emblemIds.push_back(emblem.GetValue("emblem_id", 0));
  }
  ReadReply(reply, {{"LegionMember", _legionMemberList},
                    {"LegionData", _legionData},
                    {"LegionNameMinLength", _legionNameMinLength},
                    {"LegionNameMaxLength", _legionNameMaxLength}});
  // Rows are looked up by their index in this list, so it is sorted again after each reply: totals
  // of 10, 30 and 20 show as 30, 20, 10.
  SortBy(_legionMemberList, Descending{&LegionMember::total_power});
}
void LegionMemberWindow::SetView() {
  _verticalList->Init(_itemTemplate->object());
  // The handler reads the member list when a row is shown, so it also serves the list of a later
  // reply.
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionMemberItem>()->Init(_legionMemberList[index]);
  });
  _txtLegionId->text = std::to_string(_legionData.legion_id);

  // Both are needed: the caller asked for settings, and the player is leader or sub-leader in the
  // loaded list. SetResult must therefore have run before.
  const bool canChange = _showSetting && IsLedByPlayer();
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
  // The player's position is taken from the member list itself. In a community without the player
  // the search finds nobody, and the answer is false.
  auto me =
      std::ranges::find(_legionMemberList, UserData::Inst().USER_STATUS->user_id, &LegionMember::user_id);
  return me != _legionMemberList.end() && (me->position == int(LEADER) || me->position == int(SUB_LEADER));
}

void LegionMemberWindow::OnChangeLegionName() {
  if (_legionData.CanChangeName())
    return void(ShowWindow<LegionNameWindow>(_legionData.name, _legionNameMinLength, _legionNameMaxLength,
                                             {this, &LegionMemberWindow::OnChanged}));
  // The wait is the last rename plus the cooldown, minus the present time. If the cooldown were 24
  // hours, a rename at 10:00 would leave 4 hours at 06:00 the next day.
  const DateTime free = _legionData.name_update_time.AddHours(ConstLegion::CHANGE_LEGION_NAME_COOLDOWN_HOURS);
  Tell(LegionNameWindow::CHANGE_LEGION_NAME_MESSAGE_TITLE,
       ConstLegion::GetMessageForChangeNameNonAvailable(free - ServerTimeKeeper::Inst().Now()));
}
void LegionMemberWindow::OnChangeEmblem() {
  ShowWindow<LegionEmblemSettingWindow>(_legionData.emblem_id, _emblemIds,
                                        {this, &LegionMemberWindow::OnChanged});
}
void LegionMemberWindow::OnChanged(const APIResult& reply) {
  SetResult(reply);
  UpdateView();
}
