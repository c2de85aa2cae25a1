#include "Screens/TheaterRoom/Tabs/TheaterTabEntryPointBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/TheaterRoom/Window/NovelWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

Task<> TheaterTabEntryPointBase::LeaveRoom() { return ScreenFlows::GoBack(ScreenName::Territory); }

void TheaterTabEntryPointBase::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  ScreenChanger = hostScene->SceneChanger;
  parameters->TryGetValue(IRequestsFromTheaterRoom::PARAM_KEY, RequestCaller);
  OnConstruct();
  object()->SetActive(false);
}
Task<> TheaterTabEntryPointBase::SetUp(Ptr<TheaterRoomSharedSceneComponents> sceneComponents,
                                       SceneParametersPtr cachedParameters) {
  SceneComponents = sceneComponents;
  CachedParams = cachedParameters;
  object()->SetActive(true);
  _isStopped = false;
  co_await OnSetUp();
  SetHeader();
}
Task<> TheaterTabEntryPointBase::Run(Task<> flow) {
  _isStopped = !co_await UnlessDropped(std::move(flow), token());
}
void TheaterTabEntryPointBase::SetHeader() {
  Common::Inst()->ShowPanelTitleView(TITLE, HeaderColorMode::TERRITORY);
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>(HELP_PAGE); });
}
int TheaterTabEntryPointBase::TakeParameter(const char* key) {
  const int value = CachedParams->GetValue(key, 0);
  CachedParams->Remove(key);
  return value;
}

void TheaterTabEntryPointBase::OnBackButton() {
  if (_onBack)
    _onBack();
  else
    LeaveRoom().Forget();
}
Completion<TheaterTabEntryPointBase::Choice> TheaterTabEntryPointBase::AskForChoice() {
  Completion<Choice> choice(this);
  SetBackButtonEvent({this, [choice] { choice.Set(std::nullopt); }});
  return choice;
}

// ---------------------------------------------------------------- playing
Task<> TheaterTabEntryPointBase::PlayEpisode(EpisodeInGeneric episode) {
  SoundManager::Inst()->StopVoice();
  const bool isNovel = episode.EpisodeType == TheaterRoomConst::EpisodeType::NOVEL;
  return isNovel ? PlayEpisodeNovel(episode.Id) : PlayEpisodeNormal(episode.Id);
}
Task<> TheaterTabEntryPointBase::PlayEpisodeNormal(int episodeId) {
  const std::string script = co_await RequestCaller->GetEpisodeScript(episodeId, token());
  SoundManager::Inst()->StopBGM();
  auto onEnd = co_await TakeTurnToPlay(PLAY_ADV_SELECT_EPISODE);
  Common::Inst()->AdvManager->PlayAdv(script, onEnd);
  Common::Inst()->RefreshCameraList();
  co_await Until([this] { return !IsPlayingADV(); }, token());
  Common::Inst()->AdvManager->PostAdvLog(episodeId);
  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->RefreshCameraList();
  co_await FinishReading(episodeId);
}
// A novel counts as read once it is open.
Task<> TheaterTabEntryPointBase::PlayEpisodeNovel(int episodeId) {
  auto pages = co_await RequestCaller->GetEpisodeNovel(episodeId, token());
  ShowWindow<NovelWindow>(pages);
  co_await FinishReading(episodeId);
}
Task<> TheaterTabEntryPointBase::FinishReading(int episodeId) {
  if (auto rewards = co_await RequestCaller->NoticeReadEnd(episodeId).With(token()))
    co_await ShowRewards({.added = rewards->added, .sent = rewards->sent}, {.Title = "報酬受取"})
        .With(token());
}

void TheaterTabEntryPointBase::SetPlayADVFlag(bool isPlay, PlayFlag key) {
  if (isPlay)
    _isPlayingADVFlag.Set(key);
  else
    _isPlayingADVFlag.Clear(key);
}
Task<std::function<void()>> TheaterTabEntryPointBase::TakeTurnToPlay(PlayFlag key) {
  co_await Until([this] { return !IsPlayingADV(); }, token());
  SetPlayADVFlag(true, key);
  co_return Action<>(this, [this, key] { SetPlayADVFlag(false, key); });
}
