#include "Screens/PartyEdit/SongSelector/PartyEditSongSelectorUi.h"

#include "Screens/PartyEdit/SongSelector/PartyEditSongSelectorWindow.h"

using namespace Engine;

FIELDS_IN(PartyEditSongSelectorUi, Component, _btnOpen)

void PartyEditSongSelectorUi::Init(BattleConst::StageMode stageMode, int stageAreaId, int stageId) {
  if (!PartyEditSongSelectorWindow::CanSongSelect(stageMode, stageAreaId, stageId)) return Hide();
  _btnOpen->OnlyOnClick(this, [] { PartyEditSongSelectorWindow::OpenAsync().Forget(); });
}
