#include "Screens/Preregister/Window/PreregisterChangeUnitWindow.h"

#include "Screens/Preregister/Data/PreregisterData.h"
#include "Screens/Preregister/PreregisterKeepUnitIcon.h"

using namespace Engine;

COMPONENT(PreregisterChangeUnitWindow)
FIELDS_IN(PreregisterChangeUnitWindow, VantorWindow, _beforeUnitIcon, _afterUnitIcon, _textTitle,
          _textMessage, _noteLevel, _textYes, _buttonYes, _buttonCancel)

void PreregisterChangeUnitWindow::Init(const PreregisterData& data, int keepNumber, Action<> onClickYes) {
  using enum PreregisterKeepUnitIcon::IconType;
  const auto* held = data.Held(keepNumber);
  if (!held) {
    _textTitle->text = "アイドルをキープ";
    _textMessage->text = "このアイドルをキープしますか？";
    _textYes->text = "キープする";
  }
  _noteLevel->object()->SetActive(held);
  _beforeUnitIcon->Init(held, ICON_TYPE_KEEP_UNSELECT, data.GetMaxUnitLevel());
  _afterUnitIcon->Init(data.Drawn(), ICON_TYPE_GACHA_RESULT, data.GetMaxUnitLevel());
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onClickYes] {
    onClickYes();
    Close();
  });
}
