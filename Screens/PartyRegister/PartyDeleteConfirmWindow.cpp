#include "Screens/PartyRegister/PartyDeleteConfirmWindow.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(PartyDeleteConfirmWindow)
FIELDS_IN(PartyDeleteConfirmWindow, VantorWindow, _unitListIcons, _buttonYes, _buttonNo)

void PartyDeleteConfirmWindow::Init(const UserPartyVantor& party, std::function<void()> onClickYes) {
  _unitListIcons->SetParty(party);
  _buttonNo->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onClickYes] {
    onClickYes();
    Close();
  });
}
