/*
 * Fills the part of the result screen that win and loss share and leads the player out of it.
 * Setup reads the dungeon and cell position from the reply, then lets the subclass add its parts.
 * The home button runs ReturnToDungeon, which asks the subclass for the map's parameters.
 */
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Dungeon/DungeonAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/BattleResultPlayerExpView.h"

using namespace Engine;

FIELDS_IN(DungeonResultContentBase, Component, _textStage, _battleResultPlayerExpView, BtnHome)

void DungeonResultContentBase::Setup(const APIResult& apiResult, const std::string& stageName,
                                     std::function<void()> onChangeScene) {
  // A missing id becomes 0, which ReturnToDungeon takes as no map to return to.
  _dungeonId = apiResult["CurrentDungeonId"].Or(0);
  _selectPosX = apiResult["SelectPosX"].Or(0);
  _selectPosY = apiResult["SelectPosY"].Or(0);
  // A replay hides the experience view and leaves it unfilled.
  _battleResultPlayerExpView->ShowResultExpView(!BattleSeries::IsReplay());
  if (!BattleSeries::IsReplay()) _battleResultPlayerExpView->SetupResultExpView();
  _textStage->text = stageName;
  BtnHome->OnlyOnClick(this, [this, onChangeScene] { return ReturnToDungeon(onChangeScene); });
  SetupOwnParts();
}
Task<> DungeonResultContentBase::ReturnToDungeon(std::function<void()> onChangeScene) {
  // Without a map the event top opens with empty parameters, and both the caller's callback and
  // the notice to DungeonAPI are left out.
  const bool hasMap = _dungeonId > 0;
  const ScreenName screen = hasMap ? ScreenName::Dungeon : ScreenName::Dungeon_EventTop;
  const SceneParameters parameters = hasMap ? MapParameters() : SceneParameters();
  Common::Inst()->RefreshCameraList();
  if (hasMap) onChangeScene();
  co_await ScreenFlows::Open(screen, parameters, ScreenFlows::How::Single);
  if (hasMap) DungeonAPI::OnResultSceneChanged();
}
