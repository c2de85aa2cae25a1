#include "Scripts/Const/EventCheeringWindows.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

template <class Window>
static void Open(WindowName name, std::function<Task<>(Window&)> init) {
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, name, [init](Ptr<VantorWindow> opened) {
    if (auto* window = dynamic_cast<Window*>(opened.get())) init(*window).Forget();
  });
}

void EventCheeringConst::OpenMissionWindow(ParentData eventContentsParentData, int eventId,
                                           RewardHandler onCloseAction) {
  auto onReward = [onCloseAction](const APIResult& reply) {
    if (onCloseAction) onCloseAction(reply);
  };
  Open<IMissionWindow>(WindowName::EVENT_CHEERING_MISSION, [=](IMissionWindow& window) {
    return window.InitView(eventContentsParentData, eventId, MissionCategory::DAIRY, onReward);
  });
}
void EventCheeringConst::OpenRankingWindow(ParentData, int eventId) {
  Open<IRankingWindow>(WindowName::EVENT_CHEERING_RANKING,
                       [eventId](IRankingWindow& window) { return window.Init(eventId); });
}
