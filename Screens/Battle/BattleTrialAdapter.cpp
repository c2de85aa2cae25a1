/*
 * Fills in the start parameters of a debug battle around one unit, then opens it in the background
 * once the server agrees.
 */
#include "Screens/Battle/BattleTrialAdapter.h"

#include "Engine/Data/Json.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

// Holds its own share of the parameters, because Open has returned by the time the answer comes.
static Task<> Launch(std::shared_ptr<BattleStartParams> start, Token token) {
  if (co_await LabyrinthAPI::MayStartBattle(token)) Common::Inst()->BattleLauncher->OpenAsync(start).Forget();
}

void BattleTrialAdapter::Open(SceneParametersPtr hostSceneParameters, int64_t unitID, Token token) {
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(BattleConst::StageMode::DEBUG);
  request.IsDebugOptions = true;
  request.BattleContentParams["targetUnitId"] = unitID;
  Value::Map parameters;  // only what can travel
  // The parameters are sent as JSON text, so values of kind OBJECT are left out.
  for (auto& [key, value] : hostSceneParameters->Parameters())
    if (value.kind() != Value::OBJECT) parameters[key] = value;
  request.BattleContentParams["sceneParameters"] = Json::Write(parameters);

  auto hub = Common::Inst();
  hub->GlobalMenu()->SlideOutWithFooter();
  Launch(start, token).Forget();
}
