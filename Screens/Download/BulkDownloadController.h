// Fetches everything of the idols that have appeared since the last time, at once: the button of the system
// menu.
#pragma once
#include "Engine/Core/Task.h"

class BulkDownloadController {
 public:
  static constexpr const char* PREFS_KEY_DOWNLOADED_UNIT_LIST = "BulkDownloadController#DownloadedUnitList";
  static void Show();  // runs on the hub, whatever becomes of the screen
  static void ClearSaveUnitIDList();

  // The idols whose files have all been fetched, in order.
  static std::vector<int> SaveUnitIDList();
  static void SetSaveUnitIDList(std::vector<int> unitIDs);

 private:
  static Engine::Task<> ShowProc(Engine::Token token);
  static Engine::Task<> DoProc(std::vector<int> unitIDList, Engine::Token token);
};
