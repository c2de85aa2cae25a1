#include "Screens/PartyEdit/Tutorial/PartyEditTutorialWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PartyEditTutorialWindow)

// Only a report: the window does not wait for it.
static void SendReaded(const MstPartyEditTutorial& tutorial) {
  Server::Change("MainQuest", "updateWatchedPartyEditTutorial",
                 {{"area_id", tutorial.area_id}, {"stage_id", tutorial.stage_id}}, {.quiet = true})
      .Forget();
}

Showing<> PartyEditTutorialWindow::Create(MstPartyEditTutorial tutorial) {
  auto window = co_await ShowWindow<PartyEditTutorialWindow>(tutorial.image_ids);
  if (window && window->HasDisplayedAll()) SendReaded(tutorial);
}
void PartyEditTutorialWindow::OnPageSet(int) {
  _btnClose->object()->SetActive(HasDisplayedAll());
  _buttonBackground->dims = false;
  _buttonBackground->interactable = HasDisplayedAll();
}
