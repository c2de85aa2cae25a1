/*
 * Queues a short message with an optional unit icon and fills the window when its turn comes.
 */
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(DungeonMessageWindow)
FIELDS_IN(DungeonMessageWindow, VantorWindow, _txt, _objChara)

Showing<> DungeonMessageWindow::Create(std::string txt, std::shared_ptr<UserUnit> unit) {
  // The text and the shared unit are captured by value: the window may appear long after the
  // caller has returned, and the captured pointer keeps the unit alive until then.
  return Common::Inst()->WindowManager->ShowInTurn<DungeonMessageWindow>(
      LayerName::MAIN, WindowName::DUNGEON_MESSAGE_WINDOW,
      [txt, unit](auto window) { window->SetView(txt, unit.get()); });
}
void DungeonMessageWindow::SetView(const std::string& txt, const UserUnit* unit) {
  _txt->text = txt;
  // Without a unit the icon is hidden and left unset.
  _objChara->object()->SetActive(unit);
  if (unit) _objChara->Set(unit->unit_id, unit->rank, unit->level);
}
