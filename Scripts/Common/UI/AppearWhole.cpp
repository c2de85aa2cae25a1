#include "Scripts/Common/UI/AppearWhole.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"

using namespace Engine;

Task<> PicturesCome(Token token, double longest) {
  auto now = [] { return World::current->now[int(Clock::UNSCALED)]; };
  const double end = now() + longest;
  co_await NextFrame(token);  // they are asked for when the page is first painted
  co_await Until([now, end] { return !Image::AreComing() || now() >= end; }, token);
}
Task<> AppearWhole(Ptr<SceneObject> page) {
  constexpr float FADE_SECONDS = .1f;
  constexpr double LONGEST_WAIT = .15;  // a tap wants its answer
  auto group = page->GetOrAdd<CanvasGroup>();
  if (Common::Inst()->Fade->IsTouchGuard()) co_return;  // else what lies below it would be uncovered first
  group->alpha = UNSEEN_ALPHA;
  const TouchGuardScope guard;  // nobody means a button that is not seen yet
  co_await PicturesCome(group->token(), LONGEST_WAIT);
  co_await FadeAlpha(group.get(), group, 1, FADE_SECONDS).SetClock(Clock::UNSCALED);
}
