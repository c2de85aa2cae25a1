/*
 * Fills the part that both result panels share and leads back to the story. Setup starts the
 * outcome, the derived panels add to it, and the home button fades to black and opens the story's
 * screen with it.
 */
#include "Screens/Galge/Battle/GalgeResultContentBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/BattleResultPlayerExpView.h"

using namespace Engine;

FIELDS_IN(GalgeResultContentBase, Component, _textStage, _battleResultPlayerExpView, BtnHome)

void GalgeResultContentBase::Setup(const APIResult& apiResult, const GalgeBattleReadyData& battleReadyData) {
  // Replaces the whole outcome, so that its other fields return to their defaults; derived panels
  // must write theirs after this.
  _outcome = {.GalgeEventType = battleReadyData.GalgeEventType, .SelectPosId = battleReadyData.SelectPosId};
  _textStage->text = battleReadyData.BattleTitleName;
  _battleResultPlayerExpView->ShowResultExpView(!BattleSeries::IsReplay());
  if (!BattleSeries::IsReplay()) _battleResultPlayerExpView->SetupResultExpView();

  // A positive id in the reply wins over the one the battle began with: 7 in the reply and 6 in
  // the data give 7, while a missing id or 0 gives 6.
  const int toldId = apiResult["CurrentGalgeId"].Or(0);
  const int galgeId = toldId > 0 ? toldId : battleReadyData.GalgeId;
  // The id is fixed now, but _outcome is read at the press, so what a derived panel adds later
  // goes along.
  BtnHome->OnlyOnClick(this, [this, galgeId] { return ReturnToStory(galgeId); });
}
Task<> GalgeResultContentBase::ReturnToStory(int galgeId) {
  SceneParameters parameters{{"galge_id", galgeId}};
  parameters.SetValue("BattleResultData", _outcome);
  const auto fade = Common::Inst()->Fade;
  Common::Inst()->RefreshCameraList();
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR, token());
  fade->SetColor({0, 0, 0});
  co_await fade->Out(FadeController::DefaultFadeTime, false, false, token());
  if (auto changer = ScreenChanger::Current())
    changer->Execute(ScreenName::Galge, std::move(parameters), LoadSceneMode::Single);
}
