#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ILinkedWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using Type = TransitionSceneChanger::ReturnType;

struct WindowLink {
  std::string_view link;
  int contentId;
  WindowName window;
};
static constexpr WindowLink WINDOW_LINKS[] = {
    {TransitionSceneChanger::ITEM_WINDOW, 0, WindowName::BAG},
    {TransitionSceneChanger::FRIEND_WINDOW, 0, WindowName::FRIEND},
    {TransitionSceneChanger::DISPATCH_MISSION_WINDOW, 23, WindowName::DISPATCH_MISSION_TOP_WINDOW},
    {TransitionSceneChanger::MISSION_WINDOW, 9, WindowName::MISSION},
    {TransitionSceneChanger::IDOL_TALK_WINDOW, 61, WindowName::TALK_WINDOW}};
static const WindowLink* FindWindow(std::string_view link) {
  auto it = std::ranges::find(WINDOW_LINKS, link, &WindowLink::link);
  return it == std::end(WINDOW_LINKS) ? nullptr : &*it;
}

int TransitionSceneChanger::GetContentId(const std::string& link) {
  if (auto* window = FindWindow(link)) return window->contentId;
  return ScreenNameToPathConverter::ContentIdOf(
      ScreenNameToPathConverter::ConvertSceneNameToEnum(link).first);
}
bool TransitionSceneChanger::IsContentRelease(const std::string& link) {
  return ContentLock::IsOpen(GetContentId(link));
}

template <class F>
static void EachPair(const std::string& list, F f) {
  for (auto& piece : Split(list, ","))
    if (auto parts = Split(piece, "="); parts.size() == 2) f(parts[0], parts[1]);
}
SceneParameters TransitionSceneChanger::ParseStringToDictionary(const std::string& paramInfo) {
  SceneParameters parameters;
  EachPair(paramInfo, [&](const std::string& key, const std::string& text) {
    int number;
    Value value(text);
    if (value.Convert(number) == Conversion::OK) value = number;
    parameters.SetValue(key, value);
  });
  return parameters;
}
SceneParameters TransitionSceneChanger::CreateSceneParameters(const std::string& sceneParamStr) {
  SceneParameters parameters;
  EachPair(sceneParamStr,
           [&](const std::string& key, const std::string& text) { parameters.SetValue(key, text); });
  return parameters;
}

static void OpenLinked(WindowName name, SceneParameters paramsArgs = {}, std::function<void()> onClose = {}) {
  auto init = [paramsArgs](Ptr<VantorWindow> window) {
    if (auto* linked = dynamic_cast<ILinkedWindow*>(window.get())) linked->InitFromLink(paramsArgs);
  };
  ShowWindowNamed(name, init).Then([onClose] {
    if (onClose) onClose();
  });
}
// There is no group to show yet: the player looks for one.
static Task<> SearchGuildInTerritory() {
  co_await ScreenFlows::Open(ScreenName::Territory);
  co_await ScreenFlows::Settled();
  ShowWindowNamed(WindowName::GUILD_SEARCH);
}
std::optional<Type> TransitionSceneChanger::FollowLink(std::string link,
                                                       std::optional<SceneParameters> paramsArgs) {
  auto changer = ScreenChanger::Current();
  auto* screen = changer ? changer->CurrentTopScene() : nullptr;
  if (!screen) return {};
  return TransitionSceneChanger().TransitionScene(screen->Scene, std::move(link), std::move(paramsArgs));
}
Type TransitionSceneChanger::TransitionScene(Ptr<ScreenInstance> screen, std::string link,
                                             std::optional<SceneParameters> paramsArgs,
                                             std::function<void()> onCloseWindow) {
  if (!ContentLock::Admit(GetContentId(link))) return Type::NOT_CONTENT_RELEASE;
  if (auto* window = FindWindow(link)) {
    OpenLinked(window->window, paramsArgs.value_or(SceneParameters()), onCloseWindow);
    return Type::WINDOW;
  }
  auto [target, paramInfo] = ScreenNameToPathConverter::ConvertSceneNameToEnum(link);
  auto changer = screen->SceneChanger;
  auto* top = changer->CurrentTopScene();
  if (top && top->SceneID == int(target)) return Type::SAME_SCENE;
  if (target == ScreenName::Guild && !UserData::Inst().USER_STATUS->IsInGuild()) {
    if (top && top->SceneID == int(ScreenName::Territory)) {
      ShowWindowNamed(WindowName::GUILD_SEARCH);
      return Type::WINDOW;
    }
    SearchGuildInTerritory().Forget();
    return Type::SCENE;
  }
  if (!ScreenNameToPathConverter::Exists(target)) {
    MiniMessageWindow::CreateDevelopMessage(*NamesOf(target).Find(int64_t(target)));
    return Type::NOT_CONTENT_RELEASE;
  }
  auto write = [&](const SceneParameters& from) {
    for (auto& [key, value] : from.Parameters()) screen->Parameters->SetValue(key, value);
  };
  if (paramsArgs) write(*paramsArgs);
  write(ParseStringToDictionary(paramInfo));
  ScreenFlows::Open(target, *screen->Parameters).Forget();
  return Type::SCENE;
}
