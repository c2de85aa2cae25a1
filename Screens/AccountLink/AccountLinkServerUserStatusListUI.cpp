#include "Screens/AccountLink/AccountLinkServerUserStatusListUI.h"

#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(AccountLinkServerUserStatusListUI)
FIELDS_IN(AccountLinkServerUserStatusListUI, Component, _templateServerUserStatus, _itemListRoot)

void AccountLinkServerUserStatusListUI::Init(const AccountUserServerDic& accountUserServerDic) {
  _itemListRoot->DestroyChildren();
  for (auto& [server, player] : accountUserServerDic) {
    auto row = _templateServerUserStatus->Clone(_itemListRoot);
    row->SetActive(true);
    auto write = [&](const char* name, std::string text) {
      row->Find(name)->Get<Label>()->text = std::move(text);
    };
    write("text_server", Format("S{0}", server));
    write("UserID", Format("ID {0}", player.UserID));
    write("UserName", player.UserName);
    write("UserLevel", Format("Lv. {0}", player.UserLevel));
    auto& look = player.IconData;
    row->GetInChildren<FavoriteIcon>()->Init(look.favorite_unit_id, look.favorite_frame_id,
                                             look.extra_frame_id, look.favorite_skin_id);
  }
}
