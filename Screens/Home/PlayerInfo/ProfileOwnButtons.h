// What the own profile leads to: settings, news, achievements and the home settings.
#pragma once
#include "Engine/Engine.h"

class ProfileOwnButtons : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override;

 private:
  void ShowBadges();

  Engine::Ptr<Engine::Button> _btnSystem, _btnNews, _btnAchievement, _btnHomeSetting;
  Engine::Ptr<Engine::SceneObject> _objNewsBadge, _objAchievementBadge;
};
