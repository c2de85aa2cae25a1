// What both results of a friend battle have: the way back to the screen that lay under the friend window.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class FriendBattleResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void Setup(ScreenName returnScreen);

 private:
  Engine::Ptr<Engine::Button> BtnReturn;
};

class FriendBattleResultWinContent : public FriendBattleResultContentBase {};
