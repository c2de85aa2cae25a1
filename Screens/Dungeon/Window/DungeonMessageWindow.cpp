#include "Screens/Dungeon/Window/DungeonMessageWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(DungeonMessageWindow)
FIELDS_IN(DungeonMessageWindow, VantorWindow, _txt, _objChara)

static constexpr auto NAME = WindowName::DUNGEON_MESSAGE_WINDOW;

void DungeonMessageWindow::Create(Action<> onClose, std::string txt) {
  ShowWindow<DungeonMessageWindow>(NAME, [txt](auto window) {
    window->SetView(txt, nullptr);
  }).Then(std::move(onClose));
}
Task<> DungeonMessageWindow::Show(std::string txt, Token token, std::shared_ptr<UserUnit> unit) {
  auto fill = [txt, unit](Ptr<DungeonMessageWindow> window) { window->SetView(txt, unit.get()); };
  co_await Common::Inst()
      ->WindowManager->ShowInTurn<DungeonMessageWindow>(LayerName::MAIN, NAME, fill)
      .With(token);
}
void DungeonMessageWindow::SetView(const std::string& txt, const UserUnit* unit) {
  _txt->text = txt;
  _objChara->object()->SetActive(unit);
  if (unit) _objChara->Set(unit->unit_id, unit->rank, unit->level);
}
