// Base of the screens that hang off the group's home: the fund, the hunt and the raid.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class GuildFacilityScreen : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  // Builds the screen anew, with nothing behind it.
  static Engine::Task<> ReloadScene(ScreenName screen, SceneParameters parameters = {});
  // Tells that an action has failed because the screen was out of date, and then reloads it.
  static void TellAndReload(std::string title, std::string message, ScreenName screen,
                            SceneParameters parameters = {});

 protected:
  void SetUpFrame(std::string title, std::string infoName);

 private:
  Engine::Task<> ReturnToBeforeScene();

  Engine::Ptr<Engine::Button> _btn_return;
};
