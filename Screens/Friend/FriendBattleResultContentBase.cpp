#include "Screens/Friend/FriendBattleResultContentBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

FIELDS_IN(FriendBattleResultContentBase, Component, BtnReturn)
COMPONENT(FriendBattleResultWinContent)

void FriendBattleResultContentBase::Setup(ScreenName returnScreen) {
  BtnReturn->OnlyOnClick(this, [this, returnScreen] { return Return(returnScreen); });
}
// Not stacked: going back later would come to a result without its battle.
Task<> FriendBattleResultContentBase::Return(ScreenName screen) {
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (auto changer = ScreenChanger::Current()) changer->Execute(screen, {}, LoadSceneMode::Single);
}
