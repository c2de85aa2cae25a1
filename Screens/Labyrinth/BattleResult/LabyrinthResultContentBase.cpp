#include "Screens/Labyrinth/BattleResult/LabyrinthResultContentBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/UI/BattleResultPlayerExpView.h"

using namespace Engine;

FIELDS_IN(LabyrinthResultContentBase, Component, BtnHome, _textStage, _playerExpView)

void LabyrinthResultContentBase::Setup(const APIResult&, Action<> onChangeScene) {
  const bool isLive = !BattleSeries::IsReplay();
  _playerExpView->ShowResultExpView(isLive);
  if (isLive) _playerExpView->SetupResultExpView();
  ScreenChanger::OnChangeGlobalSceneBegun.Add(this,
                                              [onChangeScene](int, SceneChangeType) { onChangeScene(); });
  auto* cell = LabyrinthAPI::Inst()->GetCurrentCellData();
  _textStage->text = cell ? cell->window_title : "";
  // A battle that the server has settled leads back by itself.
  BtnHome->object()->SetActive(!LabyrinthAPI::Inst()->IsActiveAutoProgress());
  BtnHome->OnlyOnClick(this, [onChangeScene] {
    onChangeScene();
    return LabyrinthAPI::ReloadScene();
  });
}
