#include "Screens/EventScenario/ChronicleLinks.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/FadeHandler.h"
#include "Scripts/Const/GiftPackConst.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

static Task<> ChangeScene(ScreenName screen, SceneParameters parameters,
                          LoadSceneMode mode = LoadSceneMode::Stack) {
  Common::Inst()->GlobalFooter()->SlideOutUI();
  Common::Inst()->GlobalMenu()->SlideOutUI();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (auto changer = ScreenChanger::Current()) changer->Execute(screen, std::move(parameters), mode);
}

Task<> ChronicleLinks::OpenMap(int dungeonId) {
  return ChangeScene(ScreenName::Dungeon, {{"dungeonId", dungeonId}});
}
Task<> ChronicleLinks::OpenShop(int eventCategory) {
  return ChangeScene(ScreenName::GiftPack, {{"SelectGiftPackMenu", int(GiftPackConst::MenuEnum::INDEX_EVENT)},
                                            {"SelectGiftPackEventCategory", eventCategory}});
}
Task<> ChronicleLinks::OpenStories(int eventId) {
  return ChangeScene(ScreenName::TheaterRoom,
                     {{"Page", int(TheaterRoomConst::EpisodePage::Event)}, {"EventID", eventId}});
}
Task<> ChronicleLinks::ReturnToBoss(int eventId) {
  return ChangeScene(ScreenName::EventTop,
                     {{EventTopConst::SceneParamKey, eventId}, {KEY_OPEN_WINDOW, std::string(WINDOW_BOSS)}},
                     LoadSceneMode::Single);
}

bool ChronicleLinks::GuardStories(Ptr<Button> button, Ptr<Button> cover) {
  constexpr int THEATER_ROOM = int(AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM);
  const bool isOpen = ContentLock::IsOpen(THEATER_ROOM);
  button->interactable = isOpen;
  cover->object()->SetActive(!isOpen);
  cover->OnlyOnClick(cover.get(), [] { ContentLock::Explain(THEATER_ROOM); });
  return isOpen;
}
