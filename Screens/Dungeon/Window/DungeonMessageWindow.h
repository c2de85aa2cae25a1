// A short message during an exploration, perhaps with the idol whom it is about.
#pragma once
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"

class UnitListIcon;

struct UserUnit;

class DungeonMessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Showing<> Create(std::string txt, std::shared_ptr<UserUnit> unit = {});  // waits for its turn

 private:
  void SetView(const std::string& txt, const UserUnit* unit);

  Engine::Ptr<Engine::Label> _txt;
  Engine::Ptr<UnitListIcon> _objChara;
};
