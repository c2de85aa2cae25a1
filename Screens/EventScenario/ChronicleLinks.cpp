/*
 * Opens other screens from the chronicle by giving ScreenFlows a screen name and a map of
 * parameters that tells the target what to show. The four openers do not wait: they hand back the
 * flow's task, so the caller decides whether to await it. GuardStories sends nobody anywhere; it
 * sets up a button and the cover over it.
 */
#include "Screens/EventScenario/ChronicleLinks.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/GiftPackConst.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

Task<> ChronicleLinks::OpenMap(int dungeonId) {
  return ScreenFlows::Open(ScreenName::Dungeon, {{"dungeonId", dungeonId}});
}
Task<> ChronicleLinks::OpenShop(int eventCategory) {
  return ScreenFlows::Open(ScreenName::GiftPack,
                           {{GiftPackConst::SelectMenuKey, int(GiftPackConst::MenuEnum::INDEX_EVENT)},
                            {GiftPackConst::SelectSubMenuEventKey, eventCategory}});
}
Task<> ChronicleLinks::OpenStories(int eventId) {
  return ScreenFlows::Open(ScreenName::TheaterRoom,
                           {{"Page", int(TheaterRoomConst::EpisodePage::Event)}, {"EventID", eventId}});
}
Task<> ChronicleLinks::ReturnToBoss(int eventId) {
  // The page gets its event and also an order to open the boss window, and this is the one link
  // that passes How::Single.
  return ScreenFlows::Open(
      ScreenName::EventTop,
      {{EventTopConst::SceneParamKey, eventId}, {KEY_OPEN_WINDOW, std::string(WINDOW_BOSS)}},
      ScreenFlows::How::Single);
}

// The lock is read once, at the call, so a page that stays open must call this again to notice a
// release.
bool ChronicleLinks::GuardStories(Ptr<Button> button, Ptr<Button> cover) {
  constexpr int THEATER_ROOM = int(AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM);
  const bool isOpen = ContentLock::IsOpen(THEATER_ROOM);
  button->interactable = isOpen;
  cover->object()->SetActive(!isOpen);
  cover->OnlyOnClick(cover.get(), [] { ContentLock::Explain(THEATER_ROOM); });
  return isOpen;
}
