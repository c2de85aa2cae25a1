#include "Screens/Guild/Window/GuildMemberParts.h"

#include "Screens/Friend/LastActiveView.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GuildMemberParts)
FIELDS_IN(GuildMemberParts, Component, _favoriteIcon, _lastActive, _textName, _textLevel, _textActivityValue,
          _textTotalPower, _rootMember, _rootPower, _rootJoin, _rootImageLeader, _rootImageSubLeader,
          _dropdownPosition, _buttonAccept, _buttonRefuse)

static constexpr const char* MOVE_TEXTS[] = {"サブリーダー任命", "サブリーダー解除", "リーダー委任", "除名"};

std::vector<GuildMemberParts::Move> GuildMemberParts::MovesFor(Viewer viewer, bool isSubLeader) {
  using enum Move;
  if (viewer == Viewer::LEADER)
    return {isSubLeader ? RELEASE_SUB_LEADER : APPOINT_SUB_LEADER, APPOINT_LEADER, KICK};
  if (viewer == Viewer::SUB_LEADER && !isSubLeader) return {KICK};
  return {};
}
void GuildMemberParts::ShowPlayer(const GuildMember& player) {
  object()->name = Format("Member{0}", player.user_id);
  _textName->text = player.name;
  _textLevel->text = std::to_string(player.level);
  _textActivityValue->text = std::to_string(player.active_value);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(player.total_power);
  _favoriteIcon->Init(player.favorite_unit_id, player.favorite_frame_id, 0, player.favorite_skin_id);
  _favoriteIcon->SetClickEvent([userId = player.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _lastActive->Show(player.last_active_time_txt);
}
void GuildMemberParts::InitMember(const GuildMember& member, const Guild& guild, Viewer viewer,
                                  Action<Move> onMove) {
  const bool isLeader = member.user_id == guild.leader_user_id;
  const bool hasMenu = !isLeader && viewer >= Viewer::SUB_LEADER;
  ShowPlayer(member);
  _rootMember->SetActive(viewer != Viewer::STRANGER);
  _rootPower->SetActive(viewer == Viewer::STRANGER);
  _rootJoin->SetActive(false);
  _rootImageLeader->SetActive(isLeader);
  _rootImageSubLeader->SetActive(member.is_subleader);
  _dropdownPosition->object()->SetActive(hasMenu);
  if (hasMenu) ShowMenu(member.is_subleader, viewer, onMove);
}
// The first entry names the member's position, and the menu always comes back to it.
void GuildMemberParts::ShowMenu(bool isSubLeader, Viewer viewer, Action<Move> onMove) {
  const auto moves = MovesFor(viewer, isSubLeader);
  _dropdownPosition->changed.Clear();
  _dropdownPosition->ClearOptions();
  _dropdownPosition->AddOptions({isSubLeader ? "サブリーダー" : "メンバー"});
  for (Move move : moves) _dropdownPosition->AddOptions({MOVE_TEXTS[int(move)]});
  _dropdownPosition->interactable = !moves.empty();
  _dropdownPosition->changed.Add(this, [=, this](int index) {
    _dropdownPosition->SetSilently(0);
    if (index > 0) onMove(moves[index - 1]);
  });
}
void GuildMemberParts::InitRequest(const GuildMember& applicant, Action<bool> onAnswer) {
  ShowPlayer(applicant);
  for (auto& part : {_rootMember, _rootImageLeader, _rootImageSubLeader, _dropdownPosition->object()})
    part->SetActive(false);
  _rootPower->SetActive(true);
  _rootJoin->SetActive(true);
  _buttonAccept->OnlyOnClick(this, [onAnswer] { onAnswer(true); });
  _buttonRefuse->OnlyOnClick(this, [onAnswer] { onAnswer(false); });
}
