#include "Screens/Preregister/Window/PreregisterChangeUnitWindow.h"

#include "Screens/Preregister/Data/PreregisterData.h"
#include "Screens/Preregister/PreregisterKeepUnitIcon.h"

using namespace Engine;

COMPONENT(PreregisterChangeUnitWindow)
FIELDS_IN(PreregisterChangeUnitWindow, VantorWindow, _beforeUnitIcon, _afterUnitIcon, _buttonYes,
          _buttonCancel)

void PreregisterChangeUnitWindow::Init(const PreregisterData& data, int keepNumber, Action<> onClickYes) {
  using enum PreregisterKeepUnitIcon::IconType;
  _beforeUnitIcon->Init(data.Held(keepNumber), ICON_TYPE_KEEP_UNSELECT, data.GetMaxUnitLevel());
  _afterUnitIcon->Init(data.Drawn(), ICON_TYPE_GACHA_RESULT, data.GetMaxUnitLevel());
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onClickYes] {
    onClickYes();
    Close();
  });
}
