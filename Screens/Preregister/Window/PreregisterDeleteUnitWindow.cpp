#include "Screens/Preregister/Window/PreregisterDeleteUnitWindow.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Preregister/Data/PreregisterData.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterKeepUnitIcon.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;
using PreregisterConst::KEY_KEEP_GACHA_CONFIRM_SKIP;

COMPONENT(PreregisterDeleteUnitWindow)
FIELDS_IN(PreregisterDeleteUnitWindow, VantorWindow, _resultUnitIcon, _checkBoxButtonConfirmSkip, _buttonYes,
          _buttonCancel)

void PreregisterDeleteUnitWindow::Init(const PreregisterData& data, Action<> onClickYes) {
  _resultUnitIcon->Init(data.Drawn(), PreregisterKeepUnitIcon::ICON_TYPE_GACHA_RESULT,
                        data.GetMaxUnitLevel());
  _checkBoxButtonConfirmSkip->Initialize(Prefs::Load<bool>(KEY_KEEP_GACHA_CONFIRM_SKIP));
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onClickYes] {
    Prefs::Save(KEY_KEEP_GACHA_CONFIRM_SKIP, _checkBoxButtonConfirmSkip->IsOn());
    onClickYes();
    Close();
  });
}
