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
    Start(Common::Inst().get(), [] { return ModifyResource(Common::Inst()->token()); }).Forget();
    Close();
  });
}
Task<> ResourceRepairWindow::ModifyResource(Token token) {
  TouchGuardScope guard;
  SoundManager::Inst()->UnloadCacheAll();
  co_await Common::Inst()->AssetCatalog->ClearAllCaches();
  BackKeyAcceptor::SetEnabled(false);
  BulkDownloadController::ClearSaveUnitIDList();
  Tell("リソース修復完了", "リソース修復が完了しました。").Then([token] {
    Start(Common::Inst().get(), [token] { return Reboot(token); }).Forget();
  });
}
Task<> ResourceRepairWindow::Reboot(Token token) {
  SoundManager::Inst()->StopBGM();
  co_await World::current->scenes.Load("AppLaunch", SceneMode::SINGLE, token);
  BackKeyAcceptor::SetEnabled(true);
}
