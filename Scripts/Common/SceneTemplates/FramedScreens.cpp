#include "Scripts/Common/SceneTemplates/FramedScreens.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UI/AppearWhole.h"

using namespace Engine;

Map<ScreenName, FramedScreens::Place>& FramedScreens::All() {
  static Map<ScreenName, Place> places;
  return places;
}
ScreenName FramedScreens::FrameOf(ScreenName screen, SceneParameters& parameters) {
  const auto* place = All().Find(screen);
  if (!place) return screen;
  parameters.SetValue(place->key, place->choice);
  return place->frame;
}

// A page whose request fails may lead the player elsewhere: it is not shown before it does.
static bool IsLoading() {
  auto hub = Common::Inst();
  return hub->NetManager->IsBarring() || hub->Fade->IsTouchGuardArea(FadeController::FLAG_TOUCH_GUARD_SCREEN);
}
Task<> FramedScreens::Replace(ScreenName shown, Ptr<ScreenInstance> page, Token token) {
  constexpr double LONGEST_WAIT = .25;  // a tap wants its answer
  const TouchGuardScope guard;          // nobody means a button that is not seen yet
  const bool isFirst = shown == ScreenName::Invalid;
  const auto group = page->object()->GetOrAdd<CanvasGroup>();
  if (!isFirst) group->alpha = UNSEEN_ALPHA;
  co_await Until([] { return !IsLoading(); }, token);
  if (isFirst) co_return;  // its frame is still covered, and waits for the pictures itself
  co_await PicturesCome(token, LONGEST_WAIT);
  group->alpha = 1;
  page->SceneChanger->Remove(shown);
  page->SceneChanger->TakeLiftBack(page);
}
