#include "Screens/Help/InfoWindow.h"

#include "Screens/Adv/AdvManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/TextTagObjectGenerator.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(InfoWindow)
FIELDS_IN(InfoWindow, VantorWindow, _textTitle, _rootContents, _textTagObjectGenerator, _buttonTutorial,
          _buttonImageTutorial)

void InfoWindow::Init(std::string infoName, Action onClosed, Action onClickTutorial, bool isHighPriority,
                      bool playADVWithoutMoveToHome) {
  NetManager::Parameters post;
  post.Set("info_name", infoName);
  SetPostInfo("Info", "get", std::move(post));
  _onClosed = onClosed;
  _playADVWithoutMoveToHome = playADVWithoutMoveToHome;
  SetOnClickTutorial(onClickTutorial);
  _buttonImageTutorial->object()->SetActive(false);
  _beforeWindowCount = Common::Inst()->WindowManager->GetOpenWindowCount(Layer());
  _isHightPriority = isHighPriority;
}
void InfoWindow::SetPostInfo(std::string controller, std::string operation, NetManager::Parameters post) {
  _controllerName = std::move(controller);
  _functionName = std::move(operation);
  _post = std::move(post);
}

Task<> InfoWindow::Prepare(Token token) {
  const auto reply = co_await UnlessDropped(Server::Ask(_controllerName, _functionName, _post, token), token);
  if (!reply) Close();  // unseen; who waits for its end goes on
  if (IsCloseCalled()) co_return;
  const APIResult& page = *reply;
  _textTitle->text = page["title"].Or("");
  _textTagObjectGenerator->Init("help", page["text"].Or(""), _rootContents);

  std::string script = page["script"].Or(""), infoName = _post["info_name"].Or("");
  if (script.empty()) {
    const auto tutorial = page["tutorial"];
    SetOnClickImageTutorial(tutorial.IsNil() ? nullptr : tutorial.As<std::shared_ptr<MstContentTutorial>>());
    co_return;
  }
  // The tutorial of the groups is played on their screen only.
  if (infoName != "Guild" || ScreenFlows::Current() == ScreenName::Guild)
    SetOnClickTutorialADV(script, page["content_id"].Or(0));
}
Task<> InfoWindow::OnWindowClosed(Token) {
  if (_onClosed) _onClosed();
  co_return;
}
void InfoWindow::OnUpdate() {
  auto windows = Common::Inst()->WindowManager;
  if (_isHightPriority && windows->GetOpenWindowCount(Layer()) != _beforeWindowCount)
    windows->ExchangeSortWindow(Layer(), this);
}

void InfoWindow::SetOnClickTutorial(Action onClick) {
  _buttonTutorial->object()->SetActive(bool(onClick));
  if (!onClick) return;
  _buttonTutorial->OnlyOnClick(this, [this, onClick] {
    _isHightPriority = false;
    AskYesNo({.Title = "確認", .Message = _textTitle->text + "のチュートリアルを開始します"})
        .IfYes([self = Ptr<InfoWindow>(this), onClick] {
          onClick();
          if (self) self->Close();
        });
  });
}
void InfoWindow::SetOnClickImageTutorial(std::shared_ptr<MstContentTutorial> tutorial) {
  _buttonImageTutorial->object()->SetActive(tutorial != nullptr);
  if (!tutorial) return;
  _buttonImageTutorial->OnlyOnClick(this, [this, tutorial] {
    _isHightPriority = false;
    ShowWindow<ImageTutorialWindow>(*tutorial);
  });
}
static Task<> ReplayAtHome(std::string script, int contentId) {
  return ScreenFlows::Open(ScreenName::Home,
                           {{"replay_tutorial_script", script}, {"replay_tutorial_content_id", contentId}});
}
void InfoWindow::SetOnClickTutorialADV(std::string script, int contentId) {
  SetOnClickTutorial([script, contentId, stays = _playADVWithoutMoveToHome] {
    auto hub = Common::Inst();
    hub->WindowManager->CloseAllWindow().Forget();
    (stays ? hub->AdvManager->PlayTutorialAdvOverlay(script, false) : ReplayAtHome(script, contentId))
        .Forget();
  });
}
