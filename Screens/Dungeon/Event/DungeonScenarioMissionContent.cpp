#include "Screens/Dungeon/Event/DungeonScenarioMissionContent.h"

#include "Screens/EventScenario/ChronicleLinks.h"
#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

FIELDS_IN(DungeonScenarioMissionContent, ChronicleMissionView, _btn_receive, _btn_challenge, _rootReceived)

// It outlives the row, which goes with its window.
static Task<> Challenge(int eventId, bool isBoss) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  const auto page = EventChronicleManager::Shown();
  if (page && isBoss)
    co_await page->OpenEventChronicleBossWindow();
  else if (page)
    co_await ChronicleLinks::OpenMap(page->MstEventChronicle.dungeon_id);
  else if (isBoss)
    co_await ChronicleLinks::ReturnToBoss(eventId);
}

void DungeonScenarioMissionContent::Set(const ChronicleMission& mission, Action<> onReceive,
                                        bool canChallenge) {
  Show(mission);
  _rootReceived->SetActive(mission.IsReceived());
  _btn_receive->object()->SetActive(mission.IsCleared());
  _btn_receive->OnlyOnClick(this, std::move(onReceive));
  _btn_challenge->object()->SetActive(!mission.IsCleared() && !mission.IsReceived());
  _btn_challenge->interactable = canChallenge;
  _btn_challenge->OnlyOnClick(this, [this, eventId = mission.eventId, isBoss = mission.IsBoss()] {
    _btn_challenge->interactable = false;
    Challenge(eventId, isBoss).Forget();
  });
}
