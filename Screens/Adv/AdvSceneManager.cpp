#include "Screens/Adv/AdvSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

REGISTER ScreenTemplate<AdvSceneManager>(ScreenName::PlayAdv);

void AdvSceneManager::OnCreate() { Common::Inst()->RefreshCameraList(); }

void AdvSceneManager::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Action onFinish = parameters->Take<Action>("onFinishAdv");
  const bool isAfterStage =
      !parameters->ContainsKey("pre_episode_id") && parameters->ContainsKey("clear_episode_id");
  const int episodeId = parameters->GetValue<int>(isAfterStage ? "clear_episode_id" : "pre_episode_id");
  RunEpisode(episodeId, isAfterStage, std::move(onFinish)).Forget();
}

Task<> AdvSceneManager::RunEpisode(int episodeId, bool goesHome, Action onFinish) {
  if (episodeId > 0) {
    try {
      co_await PlayEpisode(episodeId);
    } catch (const Cancelled&) {
      token().Check();  // only a request was dropped: the game goes on without the episode
    }
  } else {
    co_await Seconds(.5, token());
  }
  if (Common::Inst()->IsReturningTitle()) co_return;  // that has ended it
  if (!goesHome) {
    if (onFinish) onFinish();
    // What follows replaces this screen. If nothing does, the player must not be left on it.
    co_await NextFrame(token());
    co_await Seconds(1, token());
    auto isAtRest = [] {
      auto hub = Common::Inst();
      return !hub->NetManager->IsNetworkConnecting() && !ScreenChanger::Current()->IsChangingScene() &&
             (hub->BattleLauncher->IsRunningAsBackground() || !hub->BattleLauncher->IsRunning());
    };
    co_await Until(isAtRest, token());
  }
  co_await ScreenFlows::Open(ScreenName::Home, {}, ScreenFlows::How::Single);
}

Task<> AdvSceneManager::PlayEpisode(int episodeId) {
  SoundManager::Inst()->StopBGM(.25f);
  SoundManager::Inst()->StopVoice(.1f);
  auto hub = Common::Inst();
  const NetManager::Parameters episode{{"episode_id", episodeId}};
  auto reply = co_await Server::Ask("Episode", "get", episode, token());
  co_await hub->AdvManager->PlayAdvAsync(reply["Script"].Or(""), true).With(token());
  hub->AdvManager->PostAdvLog(episodeId);
  co_await Server::Change("Episode", "noticeReadEnd", episode).With(token());
}
