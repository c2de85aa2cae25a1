#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/FramedScreens.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

// The flag is up while a change is being prepared here, and the hub holds it while one runs.
static constexpr uint32_t CHANGING = FadeController::FLAG_TOUCH_GUARD_SCREEN;

static Ptr<ScreenChanger> IdleChanger() {
  auto changer = ScreenChanger::Current();
  return changer && !changer->IsChangingScene() ? changer : nullptr;
}
// A change of the screen or of the scene uncovers the picture itself.
static void LiftCover() {
  auto hub = Common::Inst();
  auto changer = ScreenChanger::Current();
  if (!(changer && changer->IsChangingScene()) && !hub->SceneChanger->Processing() &&
      !hub->IsReturningTitle())
    hub->Fade->In().Forget();
}
static Task<> Change(ScreenName next, int fadeMode, std::function<void(ScreenChanger&)> begin) {
  // Touches do nothing during a change, so this wish is a screen's own, and has to be heard.
  co_await ScreenFlows::Settled();
  if (!IdleChanger() || Common::Inst()->Fade->IsTouchGuardArea(CHANGING)) co_return;
  const TouchGuardScope guard(CHANGING);
  bool hasBegun = false;
  Finally lift([&hasBegun] {
    if (!hasBegun) LiftCover();
  });
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(next, fadeMode);
  auto changer = IdleChanger();
  if (!changer || Common::Inst()->IsReturningTitle()) co_return;
  hasBegun = true;  // from here on the hub cares for a failure
  begin(*changer);
}

Task<> ScreenFlows::Open(ScreenName screen, SceneParameters parameters, How how) {
  screen = FramedScreens::FrameOf(screen, parameters);
  return Change(screen, FadeHandler::TRANTION_TYPE_EXECUTE,
                [screen, how, parameters = std::move(parameters)](ScreenChanger& changer) {
                  if (how == How::Added)
                    changer.Add(screen, parameters);
                  else
                    changer.Execute(screen, parameters,
                                    how == How::Stacked  ? LoadSceneMode::Stack
                                    : how == How::Single ? LoadSceneMode::Single
                                                         : LoadSceneMode::Keep);
                });
}
Task<> ScreenFlows::GoBack(ScreenName fallback) {
  return Change(fallback, FadeHandler::TRANTION_TYPE_BACK_TO_STACKS,
                [fallback](ScreenChanger& changer) { changer.BackToStackedScene(fallback); });
}
Task<> ScreenFlows::Reopen(ScreenName screen, SceneParameters parameters) {
  auto windows = Common::Inst()->WindowManager;
  co_await Until([windows] { return !windows || !windows->IsTelling(); });  // why it is opened anew
  co_await windows->CloseAllWindow();
  co_await Open(screen, std::move(parameters), How::Single);
}
ScreenName ScreenFlows::Current() {
  auto changer = ScreenChanger::Current();
  auto* screen = changer ? changer->CurrentTopScene() : nullptr;
  return screen ? ScreenName(screen->SceneID) : ScreenName::Invalid;
}
ScreenName ScreenFlows::Front() {
  auto changer = ScreenChanger::Current();
  return !changer || changer->AliveSceneInstances().empty()
             ? ScreenName::Invalid
             : ScreenName(changer->AliveSceneInstances().back().SceneID);
}
Task<> ScreenFlows::Settled(Token cancel) {
  co_await Until([] { return !ScreenChanger::Current() || IdleChanger(); }, cancel);
}
