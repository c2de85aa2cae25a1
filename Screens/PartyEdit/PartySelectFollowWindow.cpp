#include "Screens/PartyEdit/PartySelectFollowWindow.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(PartySelectFollowWindow)
FIELDS_IN(PartySelectFollowWindow, VantorWindow, _rootFollower, _members, _textDetail, _btnConfirm, _btnClose)

void PartySelectFollowWindow::Init(const Members& members, int follower, int followed, OnSelect onSelect) {
  _saveFollowUserUnitIndex = _followedBefore = followed;
  if (auto& unit = members[size_t(follower)]) ShowFollower(*unit);
  for (int i = 0; i < int(members.size()); ++i) {
    auto icon = _members->Icon(i);
    auto& member = members[size_t(i)];
    icon->object()->name = Format("Member{0}", i + 1);
    icon->object()->SetActive(member && i != follower);
    if (member) icon->Set(member);
    icon->RegisterOnClickAction([this, i] { Toggle(i); });
  }
  UpdateCharaListIcon();
  _btnConfirm->OnlyOnClick(this, [this, onSelect] {
    if (onSelect) onSelect(_saveFollowUserUnitIndex);
    Close();
  });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
void PartySelectFollowWindow::ShowFollower(const UserUnit& unit) {
  UnitListIcon::Create(_rootFollower, 1)->Set(unit.unit_id, unit.rank, unit.level);
  if (auto* follow = MasterData::Inst().MASTER_UNIT_FOLLOW_LIST.Find(unit.unit_id))
    _textDetail->text = follow->detail_for_select;
}
void PartySelectFollowWindow::Toggle(int slotIndex) {
  SoundManager::Inst()->PlayButtonSE();
  _saveFollowUserUnitIndex = _saveFollowUserUnitIndex == slotIndex ? -1 : slotIndex;
  UpdateCharaListIcon();
}
void PartySelectFollowWindow::UpdateCharaListIcon() {
  for (int i = 0; i < PartyIconRow::PARTY_UNIT_MAX_COUNT; ++i)
    _members->Icon(i)->SetSelectIndicatorActive(i == _saveFollowUserUnitIndex);
  _btnConfirm->interactable =
      _saveFollowUserUnitIndex >= 0 || _followedBefore >= 0;  // else it changes nothing
}
