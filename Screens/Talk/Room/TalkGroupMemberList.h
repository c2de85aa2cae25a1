// Who is in a room; the player comes last.
#pragma once
#include "Engine/Engine.h"

// A list that is rebuilt at each opening from the ids it is given.
class TalkUserIcon;

class TalkGroupMemberList : public Engine::Component {
 public:
  HAS_FIELDS
  void OpenWindow(const std::vector<int>& characterIdList);
  void CloseWindow();

 protected:
  void OnCreate() override;

 private:
  // Copied for each member.
  Engine::Ptr<TalkUserIcon> _memberOrigin;
  std::vector<Engine::Ptr<Engine::Button>> _btnCloseArray;
  Engine::Ptr<Engine::Label> _textMemberCount;
  // The copies now shown; CloseWindow destroys them.
  std::vector<Engine::Ptr<TalkUserIcon>> _memberList;
};
