// The store's life, and the road that every request of the tour takes.
#include "Screens/Legion/LegionAPI.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

REGISTER OnNewPlayer([] {
  if (LegionAPI::HasInstance()) LegionAPI::Inst()->object()->Destroy();
});

static bool IsTourScreen(ScreenName screen) {
  using enum ScreenName;
  static constexpr ScreenName OWN[] = {Battle,     PartyEdit,       Legion,
                                       LegionBoss, BattleResultWin, BattleResultLose};
  return std::ranges::count(OWN, screen);
}
Ptr<SceneObject> LegionAPI::CreateForVisit(std::string name) {
  auto object = SceneObject::Create(std::move(name));
  World::current->scenes.Keep(object);
  ScreenChanger::OnChangeGlobalSceneBegun.Add(object, [object](int screen, SceneChangeType type) {
    // Below an added screen the map stays, and needs the object.
    if (type != SceneChangeType::Add && !IsTourScreen(ScreenName(screen))) object->Destroy();
  });
  return object;
}
void LegionAPI::Create() {
  if (!HasInstance()) CreateForVisit("LegionAPI")->Add<LegionAPI>();
}

// ---------------------------------------------------------------- requests
LegionAPI::Parameters LegionAPI::Prepare(Parameters post) const {
  if (CurrentScheduleState != ConstLegion::ScheduleState::NONE)
    post.TryAdd("schedule_state", int(CurrentScheduleState));
  if (LastMapGetUnixTime > 0) post.Set("last_map_get_unix_time", LastMapGetUnixTime);
  return post;
}
static NetManager::ErrorPredicate BeforeTourCodes(NetManager::ErrorPredicate first) {
  return [first](const NetManager::ResultInfo& info) { return first(info) || LegionAPI::OnApiError(info); };
}
LegionAPI::Reply LegionAPI::RequestLegionLoadAsync(std::string controller, std::string op, Parameters post,
                                                   Merge merge, ErrorPredicate onError) {
  const APIResult reply =
      co_await Server::Change(controller, op, Prepare(post), {.onError = BeforeTourCodes(onError)})
          .With(token());  // the store leaves with the tour
  if (merge == Merge::STORE) SetResult(reply);
  co_return reply;
}
LegionAPI::Reply LegionAPI::Ask(std::string op, Parameters post) {
  return RequestLegionLoadAsync("Legion", std::move(op), std::move(post));
}
LegionAPI::Reply LegionAPI::Update(std::string op, Parameters post) {
  return RequestLegionLoadAsync("Legion", std::move(op), std::move(post), Merge::STORE);
}
std::string LegionAPI::MapController() const {
  return TutorialData.IsInTutorialProgress() ? "LegionTutorial" : "Legion";
}

// ---------------------------------------------------------------- the tour's result codes
bool LegionAPI::OnApiError(const NetManager::ResultInfo& info, ScreenName fallBackSceneName,
                           SceneParameters parameters) {
  auto reopen = [=] { ScreenFlows::Reopen(fallBackSceneName, parameters).Forget(); };
  auto refresh = [=] {
    if (ScreenFlows::Front() == fallBackSceneName && HasInstance())
      Inst()->ReloadLegionMapStatus().Forget();
    else
      reopen();
  };
  switch (info.Code) {
    case ResultCode::LEGION_SCHEDULE_CHANGED:
      Common::Inst()->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
      if (HasInstance()) Inst()->CurrentScheduleState = ConstLegion::ScheduleState::NONE;
      Tell("voverav", "スケジュールが更新されたため、再読み込みを行います。").Then(reopen);
      return true;
    case ResultCode::LEGION_BATTLE_STATUS_ENEMY_DEFEATED:
      Tell("このライブはすでに成功しています").Then(refresh);
      return true;
    case ResultCode::LEGION_BATTLE_STATUS_LOCKED_BY_ANOTHER:
      Tell("他のプロデューサーがライブ中です").Then(refresh);
      return true;
    default:
      return false;
  }
}
