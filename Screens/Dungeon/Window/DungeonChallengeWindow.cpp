#include "Screens/Dungeon/Window/DungeonChallengeWindow.h"

#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(DungeonChallengeWindow)
FIELDS_IN(DungeonChallengeWindow, VantorWindow, _textName, _textDescription, _buttonYes, _buttonNo)
COMPONENT(EventChronicleChallengeWindow)

void DungeonChallengeWindow::Create(WindowParam param, WindowName windowName) {
  OpenWindow<DungeonChallengeWindow>(windowName, [param](auto window) { window->Init(param); });
}
void DungeonChallengeWindow::Init(const WindowParam& param) {
  _textName->text = param.MstDungeon.name;
  _textDescription->text = param.MstDungeon.description;
  _buttonNo->OnlyOnClick(this, [no = param.OnResultNo] { no(); });
  _buttonYes->OnlyOnClick(this, [this, yes = param.OnResultYes] {
    yes();
    Close();
  });
}
