// Pages for the windows of the chronicle event to which no screen leads. They open over the event's page.
#include "Sample/Page.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/EventScenarioSkinListWindow.h"
#include "Screens/EventScenario/Mission/EventScenarioRecommendedMissionWindow.h"
#include "Screens/EventScenario/Mission/EventScenarioSpecialRecommendMissionWindow.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardAppealWindow.h"
#include "Screens/EventScenario/Stage/EventScenarioAreaOpenedWindow.h"
#include "Screens/EventScenario/Stage/EventScenarioStageContent.h"
#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

// Has no members of its own; it gives the template of the list a component type by which
// Templates::Create can ask for it.
struct ChronicleStageList : Component {};
COMPONENT(ChronicleStageList)

static int EventId() { return DungeonScenarioAPI::Inst().EventID; }

// Hangs the list below the chronicle manager that is now shown, so the event's page has to be open
// first. The stages come in the order of the master list.
static void ListStages() {
  const auto list =
      Templates::Create<ChronicleStageList>("ChronicleStageList", EventChronicleManager::Shown()->object());
  for (auto& stage : DungeonScenarioAPI::Inst().MASTER_EVENT_SCENARIO_STAGE_LIST)
    Templates::Create<EventScenarioStageContent>("EventScenarioStageContent", list->object())->Init(stage);
}
static void OpenArea() {
  // The window needs the picture when it opens, so it is shown from the callback. The task is let
  // go, as a page's function doesn't wait.
  LoadSprite("Bg/event/bg_chronicle.png", {}, [](Picture picture) {
    ShowWindow<EventScenarioAreaOpenedWindow>(picture);
  }).Forget();
}

REGISTER Page("chronicle_stages", ListStages);
REGISTER Page("chronicle_area", OpenArea);
// The event's number is read when the page is opened, not when it is registered at program start.
REGISTER Page("chronicle_skins", [] { ShowWindow<EventScenarioSkinListWindow>(EventId()); });
// The empty braces hand over default values for what a calling screen would supply.
REGISTER Page("chronicle_appeal",
              [] { ShowWindow<EventScenarioGiftPackRewardAppealWindow>({}, EventId(), {}); });
REGISTER Page("chronicle_recommended", [] { ShowWindow<EventScenarioRecommendedMissionWindow>({}, {}); });
REGISTER Page("chronicle_special", [] { ShowWindow<EventScenarioSpecialRecommendMissionWindow>({}, {}); });
