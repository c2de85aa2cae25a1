// Base of the pages of the premium shop. A page is built from the shop's catalogue each time it is shown and
// after every purchase; it remembers only where the player was.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

class GiftPackSceneManager;

class GiftPackPage : public Engine::Component {
 public:
  void Construct(Engine::Ptr<GiftPackSceneManager> shop) { _shop = shop; }
  virtual void Preselect([[maybe_unused]] int subMenu) {}  // for the next Init
  virtual void Init() = 0;

 protected:
  void ShowSubMenu(int subMenu);
  // For a countdown: tells the player, then opens the shop again, with these parameters.
  Engine::Action<> RenewalNotice(SceneParameters parameters,
                                 ScreenFlows::How how = ScreenFlows::How::Replacing);

  Engine::Ptr<GiftPackSceneManager> _shop;
};
