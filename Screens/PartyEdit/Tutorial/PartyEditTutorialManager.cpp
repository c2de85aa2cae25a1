#include "Screens/PartyEdit/Tutorial/PartyEditTutorialManager.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/PartyEdit/Tutorial/PartyEditTutorialWindow.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

Task<> PartyEditTutorialManager::Play(MstPartyEditTutorial tutorial, Token token) {
  if (!tutorial.script.empty())
    co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(tutorial.script, false).With(token);
  PartyEditTutorialWindow::Create(std::move(tutorial));
}
