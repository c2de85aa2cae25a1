// A member of a group, or a player who asks to join the own one, with the controls that the viewer's role
// allows.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/Guild.h"

class FavoriteIcon;
class LastActiveView;

class GuildMemberParts : public Engine::Component {
 public:
  HAS_FIELDS
  enum class Viewer { STRANGER, MEMBER, SUB_LEADER, LEADER };
  enum class Move { APPOINT_SUB_LEADER, RELEASE_SUB_LEADER, APPOINT_LEADER, KICK };
  static std::vector<Move> MovesFor(Viewer viewer, bool isSubLeader);  // on a member who is not the leader

  void InitMember(const GuildMember& member, const Guild& guild, Viewer viewer, Engine::Action<Move> onMove);
  void InitRequest(const GuildMember& applicant, Engine::Action<bool> onAnswer);  // true: accepted

 private:
  void ShowPlayer(const GuildMember& player);
  void ShowMenu(bool isSubLeader, Viewer viewer, Engine::Action<Move> onMove);

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<LastActiveView> _lastActive;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textActivityValue, _textTotalPower;
  Engine::Ptr<Engine::SceneObject> _rootMember, _rootPower, _rootJoin, _rootImageLeader, _rootImageSubLeader;
  Engine::Ptr<Engine::Dropdown> _dropdownPosition;
  Engine::Ptr<Engine::Button> _buttonAccept, _buttonRefuse;
};
