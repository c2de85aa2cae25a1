#include "Screens/Title/TitleController.h"

#include "Engine/Device/Device.h"
#include "Engine/Motion/FadeAlpha.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/TermsOfUse/TermsOfUseWindow.h"
#include "Screens/Title/TitleMenuWindow.h"
#include "Screens/Title/TitleMovieController.h"
#include "Screens/Tutorial/TitleTutorialDispatcher.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/ApplicationFocusEventHandler.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/GraphicSettingWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/UserAccountSelectWindow.h"

using namespace Engine;

FIELDS_IN(TitleController, Component, _titleLogo, _titleLogoCanvasGroup, _btnStart, _txtStart, _tapToStartBg,
          _titleMenu, _titleMenuCanvas, _serverSelectButton, _serverSelectCanvas, _textVersion, _puppetLogo,
          _textServerName, _titleMovie)

static constexpr const char* MUSIC = "Sound/BGM/bgm_title.ogg";
static constexpr float MOVIE_FADE_SECONDS = .15f, MOVIE_INTERVAL_SECONDS = 30;
static constexpr float APPEAR_SECONDS = .5f, VANISH_SECONDS = .2f, BLINK_SECONDS = 1.2f, BLINK_ALPHA = .25f;
static constexpr float LEAVE_SECONDS = .25f;  // of the music and the picture

REGISTER Scenes::Entry("Title", [] {
  auto root = SceneObject::Create("Title");
  root->SetActive(false);  // until all parts are there
  AutoLayout(root->Add<TitleController>());
  root->SetActive(true);
});

TitleController::TitleController() = default;
TitleController::~TitleController() = default;

static void ShowSettingUp(bool isShow) {
  Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(isShow, NowLoadingText::WAIT_SETUP_ACOUNT);
}

void TitleController::OnCreate() {
  for (auto& button : {_titleMenu, _serverSelectButton}) button->interactable = false;
  for (auto& group : {_titleMenuCanvas, _serverSelectCanvas}) group->alpha = 0;
  _tapToStartBg->color.a = _txtStart->color.a = 0;
  _tutorialDispatcher = TitleTutorialDispatcher::Create();
  _textVersion->text = Format("ver {0}", Device::appVersion);
}
void TitleController::OnDisable() { _tweenBlink.Kill(); }

// ---------------------------------------------------------------- until the tap
void TitleController::OnStart() { OrStartOver(Flow()).Forget(); }
Task<> TitleController::Flow() {
  co_await Until([] { return Common::HasInstance(); }, token());
  co_await SetupEnv();
  ShowSettingUp(true);
  co_await SetupAccount();
  co_await Common::Inst()->Fade->LoadFadeBgImage("Bg/common/bg_900001.png", token());
  ShowSettingUp(false);
  SetupTitleUI();
}
Task<> TitleController::SetupEnv() {
  auto hub = Common::Inst();
  if (!hub->AppInitialized) co_await hub->OnAppLaunchInit();
}
Task<> TitleController::SetupAccount() {
  auto hub = Common::Inst();
  co_await hub->OnTitleInit(token());
  constexpr double LONGEST_WAIT = 2;  // for the title's picture, which is as large as the screen
  if (hub->Fade->IsTouchGuard()) hub->Fade->Reveal(token(), LONGEST_WAIT).Forget();
  for (auto flag :
       {FadeController::FLAG_TOUCH_GUARD_SELF, FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER,
        FadeController::FLAG_TOUCH_GUARD_SCREEN})
    hub->Fade->SetTouchGuardArea(false, flag);
  co_await hub->AccountManager->LoadData(hub->NetManager);
  co_await MasterData::PreLoadForUserIcon(hub->NetManager);
}
void TitleController::SetupTitleUI() {
  auto& account = *Common::Inst()->AccountManager;
  auto panel = Common::Inst()->LoadingPanel;
  if (panel->Gauge()->IsDisplay()) panel->Gauge()->Hide();
  if (panel->SongListView()->IsDisplay()) panel->SongListView()->Show(false).Forget();
  _titleMovie->Init(MOVIE_FADE_SECONDS, MOVIE_INTERVAL_SECONDS, {}, {});
  _titleMovie->Play();
  PlayMusic().Forget();

  _titleMenu->object()->SetActive(true);
  _titleMenu->clicked.Add(this, [] { ShowWindow<TitleMenuWindow>(); });
  _serverSelectButton->clicked.Add(
      this, [] { ShowWindow<UserAccountSelectWindow>(UserAccountSelectWindow::Mode::Option); });
  const bool canSelectServer = account.UseServerID != 0 && !account.HasPaymentData;
  _serverSelectButton->interactable = canSelectServer;
  _serverSelectCanvas->alpha = canSelectServer;
  if (canSelectServer) _serverSelectButton->object()->SetActive(true);
  _textServerName->text =
      account.UseServerID ? account.GetServerNameAndPrefix(account.UseServerID) : "未選択";
  FadeIn();
  _btnStart->clicked.Add(this, &TitleController::OnTapStart);
}
void TitleController::FadeIn() {
  _barAppears = FadeAlpha(this, _tapToStartBg, 1, APPEAR_SECONDS);
  _menuAppears = FadeAlpha(this, _titleMenuCanvas, 1, APPEAR_SECONDS).OnComplete([this] {
    _titleMenu->interactable = true;
  });
  _txtStart->object()->SetActive(true);
  _tweenBlink = FadeAlpha(this, _txtStart, 1, APPEAR_SECONDS).OnComplete([this] {
    _tweenBlink =
        FadeAlpha(this, _txtStart, BLINK_ALPHA, BLINK_SECONDS).SetRepeat(-1, Repeat::BACK_AND_FORTH);
  });
}
Task<> TitleController::PlayMusic() {
  ClipRef clip = co_await AssetCatalogManager::Inst()->LoadAssetAsync<ClipRef>(MUSIC, _music.Renew(token()));
  _bgmSource = std::make_unique<SoundSource>();
  _bgmSource->SetClip(clip);
  _bgmSource->SetLoop(true);
  _followsVolume = true;
  OnUpdate();
  object()->Add<ApplicationFocusEventHandler>()->OnFocus.Add(
      this, [this](bool focus) { _bgmSource->SetMute(!focus); });
  _bgmSource->Play();
}
void TitleController::FadeMusic(float part) {
  _music.Cancel();  // what has not begun yet stays silent
  _followsVolume = false;
  _bgmFade.Kill();
  if (!_bgmSource) return;
  _bgmFade = Animate(this, _bgmSource->volume(), _bgmSource->volume() * part, LEAVE_SECONDS,
                     [this](float volume) { _bgmSource->SetVolume(volume); });
}
void TitleController::OnUpdate() {
  if (_followsVolume) _bgmSource->SetVolume(float(SoundManager::Inst()->VolumeBGM()) / 100);
}

void TitleController::OnTapStart() {
  if (!_titleMovie->IsLoop()) _titleMovie->Stop(true);
  auto hub = Common::Inst();
  if (!Common::IsTermsOfUseAgreed()) return void(ShowWindow<TermsOfUseWindow>(_btnStart));
  if (!hub->AppData()->UseCustomFrameRate) return void(ShowWindow<GraphicSettingWindow>(_btnStart));
  for (auto& button : {_btnStart, _titleMenu, _serverSelectButton}) button->clicked.Clear();
  FadeMusic(.5f);
  UtilSystemVoice::PlayVoiceByRandomChara(UtilSystemVoice::TITLE_COMMON);
  OrStartOver(StartLoadingProcWithProgressBar()).Forget();
}

// ---------------------------------------------------------------- after it
// Without its data the game cannot begin: the player starts over, at once when he has seen an error already.
Task<> TitleController::OrStartOver(Task<> step) {
  try {
    co_await step;
  } catch (const Cancelled&) {
    if (!token().cancelled() && !Common::Inst()->IsReturningTitle()) Common::Inst()->ReturnTitle();
  } catch (const std::exception&) {
    Errors::Report(std::current_exception());
    Common::Inst()->ShowAssetError();
  }
}
Task<> TitleController::StartLoadingProcWithProgressBar() {
  auto hub = Common::Inst();
  auto gauge = hub->LoadingPanel->Gauge();
  auto& account = *hub->AccountManager;
  ShowSettingUp(true);
  SoundManager::Inst()->StopBGM(0.25f);
  SoundManager::Inst()->PlayCommonSE("se_live_start");
  Seconds startSound(WaitSecondOfStartSE, Clock::REAL, token());
  gauge->Show(0);
  if (!account.UseServerID) {
    co_await account.CreateNewUser(hub->NetManager);
    co_await Until([hub] { return hub->AccountManager->UseServerID > 0; }, token());
  }
  gauge->SetProgress(0.1f);
  ClearScreen();
  gauge->SetProgress(0.2f);
  co_await MasterData::LoadAll(hub->NetManager, hub->AssetCatalog);
  gauge->SetProgress(0.4f);
  co_await hub->PreloadGlobalAndAssetCache(
      token(), [gauge](float part) { gauge->SetProgress(0.4f + 0.2f * std::clamp(part, 0.f, 1.f)); });
  co_await UserData::LoadAll(hub->NetManager);
  if (!UserData::Inst().USER_STATUS->user_id) throw std::runtime_error("the server has sent no player");
  gauge->SetProgress(0.8f);
  gauge->SetProgress(1);
  co_await startSound;
  gauge->Hide();
  ShowSettingUp(false);
  hub->SceneChanger->SetParam("from_title", true);
  _tutorialDispatcher->OnBeginSceneChange.Clear();
  _tutorialDispatcher->OnBeginSceneChange.Add(this, &TitleController::FadeoutMedia);
  if (_tutorialDispatcher->DispatchIfInTutorial(UserData::Inst().TutorialProgress())) co_return;
  FadeoutMedia();
  hub->SceneChanger->ChangeSceneFromLocal("Main", LEAVE_SECONDS, true, false);
}
void TitleController::ClearScreen() {
  for (auto* tween : {&_tweenBlink, &_barAppears, &_menuAppears}) tween->Kill();  // a quick player tapped
  for (auto& group : {_titleMenuCanvas, _serverSelectCanvas, _titleLogoCanvasGroup})
    FadeAlpha(this, group, 0, VANISH_SECONDS);
  FadeAlpha(this, _tapToStartBg, 0, VANISH_SECONDS);
  FadeAlpha(this, _txtStart, 0, VANISH_SECONDS).OnComplete([this] { _txtStart->object()->SetActive(false); });
  for (auto& button : {_titleMenu, _serverSelectButton}) button->interactable = false;
}
void TitleController::FadeoutMedia() {
  _titleMovie->DisposeTexture();
  FadeMusic(0);
  _tutorialDispatcher->OnBeginSceneChange.Clear();
}
