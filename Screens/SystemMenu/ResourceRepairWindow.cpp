/*
 * Clears the downloaded resources once the player agrees: the execution button starts a coroutine
 * that unloads the sounds, empties the asset caches, tells the player and loads the first scene
 * again.
 */
#include "Screens/SystemMenu/ResourceRepairWindow.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Download/BulkDownloadController.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(ResourceRepairWindow)
FIELDS_IN(ResourceRepairWindow, VantorWindow, _executionButton, _cancelButton)

void ResourceRepairWindow::OnCreate() {
  _cancelButton->OnlyOnClick(this, [this] { Close(); });
  _executionButton->OnlyOnClick(this, [this] {
    // Runs on Common and with its token, because this window closes at once and the work has to
    // outlive it.
    Start(Common::Inst().get(), [] { return ModifyResource(Common::Inst()->token()); }).Forget();
    Close();
  });
}
Task<> ResourceRepairWindow::ModifyResource(Token token) {
  TouchGuardScope guard;
  SoundManager::Inst()->UnloadCacheAll();
  co_await Common::Inst()->AssetCatalog->ClearAllCaches();
  BulkDownloadController::ClearSaveUnitIDList();
  const BackKeyOffScope noBackKey;
  // The dialog needs touches, so the guard ends here; the back key stays off until the coroutine
  // is over.
  guard.Release();
  co_await Tell("リソース修復完了", "リソース修復が完了しました。").With(token);
  SoundManager::Inst()->StopBGM();
  co_await World::current->scenes.Load("AppLaunch", SceneMode::SINGLE, token);
}
