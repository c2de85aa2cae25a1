#include "Screens/PartyEdit/Tutorial/PartyEditTutorialWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PartyEditTutorialWindow)

// Only a report: the window does not wait for it.
static void SendReaded(const MstPartyEditTutorial& tutorial) {
  Server::Change("MainQuest", "updateWatchedPartyEditTutorial",
                 {{"area_id", tutorial.area_id}, {"stage_id", tutorial.stage_id}}, {.quiet = true})
      .Forget();
}

void PartyEditTutorialWindow::Create(MstPartyEditTutorial tutorial) {
  using Window = Ptr<PartyEditTutorialWindow>;
  Common::Inst()->WindowManager->Open<PartyEditTutorialWindow>(
      LayerName::MAIN, WindowName::PARTY_EDIT_TUTORIAL_WINDOW,
      [tutorial](Window window) { window->LoadImageSprites(tutorial.image_ids).Forget(); },
      [tutorial](Window window) -> Task<> {
        if (window->HasDisplayedAll()) SendReaded(tutorial);
        co_return;
      });
}
void PartyEditTutorialWindow::OnPageSet(int) {
  _btnClose->object()->SetActive(HasDisplayedAll());
  _buttonBackground->dims = false;
  _buttonBackground->interactable = HasDisplayedAll();
}
