// A short message during an exploration, perhaps with the idol whom it is about.
#pragma once
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"

class UnitListIcon;

struct UserUnit;

class DungeonMessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(Engine::Action<> onClose, std::string txt);
  // Waits for its turn behind another message, and ends when it is closed.
  static Engine::Task<> Show(std::string txt, Engine::Token token, std::shared_ptr<UserUnit> unit = {});

 private:
  void SetView(const std::string& txt, const UserUnit* unit);

  Engine::Ptr<Engine::Label> _txt;
  Engine::Ptr<UnitListIcon> _objChara;
};
