/*
 * Asks the server which skins the event gives, merges the reply into DungeonScenarioAPI and shows
 * the two item ids found there. Each section looks up its own item and hides itself if there is
 * none. Init must set the event before Prepare sends it.
 */
#include "Screens/EventScenario/EventScenarioSkinListWindow.h"

#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

COMPONENT(EventScenarioSkinListWindow)
FIELDS_IN(EventScenarioSkinListWindow, VantorWindow, normalReward, rewardAB, objNoExistIndicator)

void EventScenarioSkinListWindow::Init(int eventID) { _eventID = eventID; }
Task<> EventScenarioSkinListWindow::Prepare(Token token) {
  auto& chronicle = DungeonScenarioAPI::Inst();
  chronicle.GetResult(
      co_await Server::Ask("EventTop", "getEventScenarioSkinInfo", {{"event_id", _eventID}}, token));
  normalReward.Show(chronicle.NormalRewardSkinItemID);
  rewardAB.Show(chronicle.RewardABSkinItemID);
  // Reads the state that the two Show calls have just set, so it must come after them.
  objNoExistIndicator->SetActive(!normalReward.Root->active() && !rewardAB.Root->active());
}
void EventScenarioSkinListWindow::Section::Show(int itemId) const {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  // Must be settled before the name is read, since Find gives null for an unknown id.
  Root->SetActive(item != nullptr);
  if (!item) return;
  Name->text = item->name;
  Icon->Init(itemId, 1);
  Icon->SetDescriptionEvent();
}
