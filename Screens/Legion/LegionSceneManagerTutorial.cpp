// The guided tutorial: it leads a newcomer over the map, into a first live and to the tour bus.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Screens/Legion/LegionSceneManager.h"
#include "Screens/Legion/LegionTutorial/LegionTutorialObject.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using ConstLegion::Tutorial::Progress;

// A step that the player walks away from is shown again. The live replaces the screen, which begins anew
// after it.
Task<> LegionSceneManager::GuideNewcomer() {
  auto isAtRest = [this] {
    auto changer = ScreenChanger::Current();
    return _handledEvents == 0 && changer && !changer->IsChangingScene() &&
           ScreenFlows::Front() == ScreenName::Legion && !Common::Inst()->WindowManager->IsWindowControl();
  };
  auto& tutorial = _store->TutorialData;
  while (tutorial.IsInTutorialProgress()) {
    co_await Until(isAtRest, token());
    if (!co_await PlayTutorialStep()) tutorial.TutorialProgress = Progress::END;  // until the next visit
  }
  _cellMenuController->Hide();
  BeginVisit();
}
Task<bool> LegionSceneManager::PlayTutorialStep() {
  const Progress step = _store->TutorialData.TutorialProgress;
  auto* venue = ShowTutorialVenue();
  if (step == Progress::SET_CAMP && venue && venue->isCamp())
    co_return co_await UnlessDropped(_store->UpdateTutorialProgress(Progress::END), token());

  const auto script = co_await UnlessDropped(_store->GetTutorialData(step), token());
  if (!script) co_return false;
  LegionTutorialAdvObjectReference references(_objLegionMapDetail->Get<LegionTutorialObject>());
  co_await Common::Inst()
      ->AdvManager->PlayTutorialAdvOverlay(*script, false, {}, {}, references.GetReference(0))
      .With(token());
  if (step != Progress::MAP_INTRODUCTION) co_return true;  // what the player has pressed decides
  co_return co_await UnlessDropped(_store->UpdateTutorialProgress(Progress::BATTLE), token());
}
LegionCell* LegionSceneManager::ShowTutorialVenue() {
  auto& tutorial = _store->TutorialData;
  auto* venue = tutorial.TutorialStartPosition
                    ? _store->FindCell(tutorial.TutorialStartPosition->x, tutorial.TutorialStartPosition->y)
                    : nullptr;
  if (!venue || tutorial.TutorialProgress == Progress::MAP_INTRODUCTION) return venue;
  _mapManager->MoveToPos(venue->x, venue->y);
  if (tutorial.TutorialProgress == Progress::BATTLE)
    _cellMenuController->ShowAttackCellMenuForTutorial(venue);
  else
    _cellMenuController->ShowCampCellMenuForTutorial(venue);
  FollowCamera();
  return venue;
}
