/*
 * Fills one row of a member list from a LegionMember record. Each call sets every part again, so a
 * row can be filled anew for another member.
 */
#include "Screens/Legion/LegionMemberItem.h"

#include "Screens/Friend/LastActiveView.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;
using ConstLegion::PositionType;

FIELDS_IN(LegionMemberItem, Component, _icon, _objRootImageLeader, _objRootImageSubLeader, _txtLevel,
          _txtUserName, _txtTotalPower, _txtGuildName, _imgClassRankIcon, _activeTime)

void LegionMemberItem::Init(const LegionMember& member) {
  _activeTime->Show(member.last_active_time);
  _icon->Init(member.favorite_unit_id, member.favorite_frame_id);
  // The id is copied into the handler, because the member reference may no longer be valid when
  // the icon is clicked.
  _icon->SetClickEvent([id = member.user_id] { ShowWindow<PlayerInfoWindow>(id); });
  _txtTotalPower->text = VantorTextFormat::ToRoundedStatusText(member.total_power);
  _txtLevel->text = std::to_string(member.level);
  _txtUserName->text = member.name;
  _txtGuildName->text = member.entry_guild_name;
  LegionSpriteLoader::AttachClassIconImage(_imgClassRankIcon, member.class_id);
  // At most one of the two badges shows, and any other position hides both.
  _objRootImageLeader->SetActive(PositionType(member.position) == PositionType::LEADER);
  _objRootImageSubLeader->SetActive(PositionType(member.position) == PositionType::SUB_LEADER);
}
