// Lets an idol who can follow others choose whom of her team.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitListIcon;
struct UserUnit;

class PartySelectFollowWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Members = std::vector<std::shared_ptr<UserUnit>>;  // by their slots
  using OnSelect = std::function<void(int slotIndex)>;     // -1: nobody
  static void Create(Members members, int follower, int followed, OnSelect onSelect);
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  using VantorWindow::Init;
  void Init(const Members& members, int follower, int followed, OnSelect onSelect);
  void UpdateCharaListIcon();
  std::vector<Engine::Ptr<UnitListIcon>> _icons;
  int _followed = -1;
  Engine::Ptr<Engine::SceneObject> _rootFollower, _rootMembers;
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Ptr<Engine::Button> _btnConfirm, _btnClose;
};
