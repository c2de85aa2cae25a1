// Lets an idol who can follow others choose whom of her team.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PartyIconRow;
struct UserUnit;

class PartySelectFollowWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Members = std::vector<std::shared_ptr<UserUnit>>;  // by their slots
  using OnSelect = std::function<void(int slotIndex)>;     // -1: nobody
  void Init(const Members& members, int follower, int followed, OnSelect onSelect);

 private:
  void ShowFollower(const UserUnit& unit);
  void Toggle(int slotIndex);
  void UpdateCharaListIcon();

  Engine::Ptr<Engine::SceneObject> _rootFollower;
  Engine::Ptr<PartyIconRow> _members;
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Ptr<Engine::Button> _btnConfirm, _btnClose;
  int _saveFollowUserUnitIndex = -1, _followedBefore = -1;
};
