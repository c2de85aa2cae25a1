#include "Screens/Guild/Shared/GuildMemberView.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(GuildMemberView)
FIELDS_IN(GuildMemberView, Component, _favoriteIcon, _textName)

void GuildMemberView::Show(int64_t userId, const char* nameFormat) {
  auto* member = GuildAPI::Inst().FindMember(userId);
  _textName->text = member ? Format(nameFormat, member->name) : FORMER_MEMBER;
  _favoriteIcon->object()->SetActive(member != nullptr);
  if (!member) return;
  _favoriteIcon->Init(member->favorite_unit_id, member->favorite_frame_id, member->extra_frame_id,
                      member->favorite_skin_id);
  _favoriteIcon->SetClickEvent([userId] { ShowWindow<PlayerInfoWindow>(userId); });
}
void GuildMemberView::ShowIdol(int unitId) {
  constexpr int PLAIN_FRAME = 1;
  _favoriteIcon->Init(unitId, PLAIN_FRAME);
}
