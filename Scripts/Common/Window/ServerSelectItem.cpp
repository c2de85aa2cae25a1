#include "Scripts/Common/Window/ServerSelectItem.h"

#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(ServerSelectItem)
FIELDS_IN(ServerSelectItem, Component, _serverText, _selectButton, _selectBg, _new, _use, _icon,
          _userNameText, _userLevelText, _textStart)

void ServerSelectItem::Init(int serverID, std::string name, bool isNew, bool hasUser, bool isUseServer,
                            std::function<void(int)> onSelectServer) {
  _serverText->text = std::move(name);
  _new->SetActive(isNew && !hasUser);
  _use->SetActive(isUseServer);
  _textStart->object()->SetActive(!hasUser);
  _selectBg->color = isUseServer ? ConstUIColor::SQUARE_BUTTON_SELECTED : Color{};
  _icon->object()->SetActive(false);
  _selectButton->OnlyOnClick(this, [=] {
    if (onSelectServer) onSelectServer(serverID);
  });
}

void ServerSelectItem::SetUserData(int level, const std::string& userName, const UserFriendParts* iconData) {
  bool isShown = iconData && iconData->favorite_unit_id > 0;
  _userNameText->text = isShown ? userName : "";
  _userLevelText->text = isShown ? Format("<size=24><color=#6e647dbf>Lv</color></size>{0}", level) : "";
  _icon->object()->SetActive(isShown);
  if (!isShown) return;
  _icon->Init(iconData->favorite_unit_id, iconData->favorite_frame_id, iconData->extra_frame_id,
              iconData->favorite_skin_id);
  _icon->SetButtonEnabled(false);
}
