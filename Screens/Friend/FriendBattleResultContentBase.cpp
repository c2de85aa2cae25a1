#include "Screens/Friend/FriendBattleResultContentBase.h"

#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

FIELDS_IN(FriendBattleResultContentBase, Component, BtnReturn)
COMPONENT(FriendBattleResultWinContent)

void FriendBattleResultContentBase::Setup(ScreenName returnScreen) {
  // Not stacked: going back later would come to a result without its battle.
  BtnReturn->OnlyOnClick(
      this, [returnScreen] { return ScreenFlows::Open(returnScreen, {}, ScreenFlows::How::Single); });
}
