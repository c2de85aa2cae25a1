/*
 * Fills one row with a follow request and wires its two buttons to handlers that the caller
 * supplies. The row itself sends nothing and keeps no request.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowRequestParts.h"

#include "Screens/PvpGlory/HallOfFame/PvpGloryPlayerFavoriteIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpGloryFollowRequestParts)
FIELDS_IN(PvpGloryFollowRequestParts, Component, _icon, _textName, _textLevel, _totalPower, _buttonAccept,
          _buttonDeny)

void PvpGloryFollowRequestParts::Set(const UserPvpGloryFollowerRequest& request, bool canAccept,
                                     Action<> onAccept, Action<> onDeny) {
  _icon->Set(request.follower_user_id, request.favorite_unit_id, request.favorite_frame_id, request.guild_id);
  _textName->text = request.name;
  _textLevel->text = std::to_string(request.level);
  _totalPower->SetStatus(request.total_power);
  // Only accepting can be barred. Denying takes up no place, so its button is left as it is.
  _buttonAccept->interactable = canAccept;
  _buttonAccept->OnlyOnClick(this, onAccept);
  _buttonDeny->OnlyOnClick(this, onDeny);
}
