#include "Screens/Tower/Road/TowerStageItemView.h"

#include "Screens/Tower/Road/TowerStageIcon.h"
#include "Screens/Tower/Road/TowerStageInfoView.h"

using namespace Engine;

FIELDS_IN(TowerStageItemView, Component, _stageIcon, _stageInfo, _rootArrow, _rootNextArea, _rootPrevArea,
          _buttonNextArea, _buttonPrevArea)

void TowerStageItemView::Init(TowerAPI::Shared towerAPI, const Stage& stage) {
  object()->name = Format("Stage{0}", stage.StageId);
  _stageIcon->Init(stage.IconPath, stage.IsCleared, stage.Neighbors);
  _stageInfo->Init(std::move(towerAPI), stage.CampId, stage.StageId, stage.OnStartBattle);
  _rootNextArea->SetActive(stage.CanChangeNextArea);
  _rootPrevArea->SetActive(stage.CanChangePrevArea);
  _rootArrow->SetActive(!stage.IsLastStage);
  _buttonNextArea->OnlyOnClick(this, [go = stage.OnNextArea] { go(); });
  _buttonPrevArea->OnlyOnClick(this, [go = stage.OnPrevArea] { go(); });
}
