// From the empty scene to the top screen, and the way back there after an error.
#include "Engine/Ui/AutoLayout.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Preregister/PreregisterBaseInfoContainer.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterLoadingView.h"
#include "Screens/Preregister/PreregisterResultContainer.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Screens/Preregister/PreregisterTopUnit.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using namespace PreregisterConst;

namespace {
constexpr const char* RELOAD_TEXT = "通信エラーが発生しました\n再読込します";

void BuildPreregister() {
  auto root = SceneObject::Create("Preregister");
  root->SetActive(false);
  AutoLayout(root->Add<PreregisterSceneManager>());
  root->SetActive(true);
}
REGISTER Scenes::Entry("Preregister", BuildPreregister);

void OfferRestart(std::string title, std::string body) {
  ErrorWindow::OpenErrorWindow(title.empty() ? "エラー" : std::move(title), std::move(body),
                               ErrorWindow::OK_ONLY,
                               [](ErrorWindow::Result) { Common::Inst()->ReturnTitle(); });
}
void ShowNowLoading(bool isShow) {
  if (Common::HasInstance())
    Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(isShow,
                                                                    NowLoadingText::WAIT_SETUP_ACOUNT);
}
void CreateMstMusicData() {
  constexpr int BGM_HOME = 10, BGM_GACHA = 90;
  auto& master = MasterData::Inst();
  master.Replace(master.MASTER_MUSIC_LIST, {MstMusic::DummyMstMusic(MUSIC_ID_HOME, BGM_HOME),
                                            MstMusic::DummyMstMusic(MUSIC_ID_GACHA, BGM_GACHA)});
}
}  // namespace

void PreregisterSceneManager::Restart() { StartUp(_run.Renew(token())).Forget(); }

Task<> PreregisterSceneManager::StartUp(Token run) {
  try {
    if (co_await UnlessDropped(Enter(run), run)) co_return;
  } catch (const std::exception& error) {
    Log::Write(LogType::ERROR, error.what());
    co_return OfferRestart("", RELOAD_TEXT);
  }
  // Without its data there is nothing to show, however the player leaves the error window.
  co_await NextFrame(run);
  co_await Until([] { return !Common::Inst()->WindowManager->IsWindowControl(); }, run);
  Restart();
}
Task<> PreregisterSceneManager::Enter(Token run) {
  co_await _firstLoadingView->Show(run);
  co_await InitApp(run);
  if (!_isSoundAsked) co_await AskForSound(run);
  co_await LoadIndex();
  SoundManager::Inst()->PlayBGM(MUSIC_ID_HOME);
  constexpr double LONGEST_WAIT = .2;
  co_await PicturesCome(run, LONGEST_WAIT);
  co_await _firstLoadingView->Hide(run);
  OpenVuvirTicketReceiveWindow();
}

Task<> PreregisterSceneManager::InitApp(Token run) {
  co_await Until([] { return Common::HasInstance(); }, run);
  auto hub = Common::Inst();
  _topUnitContainer->HidePuppet();
  hub->CommonCleanup();
  ShowNowLoading(true);
  Finally loaded([] { ShowNowLoading(false); });

  co_await hub->OnAppLaunchInit().With(run);
  hub->NetManager->SetDefaultErrorHandler(
      {this, [this](const NetManager::ResultInfo& result, NetManager::Request) {
         OnPreregisterDefaultErrorHandler(result);
       }});
  Completion<APIResult> login(this);
  co_await hub->NetManager
      ->PostMakeRequest(CONTROLLER, "userInit", {},
                        {this, [login](const APIResult& reply) { login.Set(reply); }})
      .ToTask(run);
  login.Cancel();  // of a request that was dropped
  hub->OnSuccessAppInit(co_await login);

  AssetCatalogManager::SetRemoteAssetRootURL(Environment::SourceAssetCatalogRemoteURL);
  co_await hub->AssetCatalog->Initialize(Environment::RemoteCatalogURL()).With(run);
  co_await hub->AssetCatalog->UpdateCatalog().With(run);
  hub->AssetLoader->Construct(token());
  hub->ExternalTextureLoader->Init();
  SoundManager::Inst()->Init();
  co_await hub->AssetCache->Preload(token()).With(run);
  _panelTitleView->Construct();
  _panelTitleView->HomeButton()->object()->SetActive(false);
  CreateMstMusicData();
  _isOpenLineUpWindow = false;
}

Task<> PreregisterSceneManager::AskForSound(Token run) {
  SetSoundMute(true);
  const bool isOn =
      co_await AskYesNo(
          {.Title = "注意",
           .Message = "このゲームではBGMおよび音声が再生されます\nサウンドの設定をしてはじめてください",
           .YesButtonText = "ON",
           .NoButtonText = "OFF",
           .CloseOnTapOutOfWindow = false,
           .UseCloseButton = false})
          .With(run);
  SetSoundMute(!isOn);
  _isSoundAsked = true;
}

Task<> PreregisterSceneManager::LoadIndex() {
  co_await Request("index");
  Prefs::Save(KEY_KEEP_GACHA_RESULT_ANIM_SKIP, _data.GachaStatus.is_perform_skip);
  Prefs::Save(KEY_KEEP_GACHA_CONFIRM_SKIP, _data.GachaStatus.is_confirmation_skip);
  SetSoundMute(Prefs::Load<bool>(KEY_PREREGISTER_SOUND_MUTE));
  co_await _baseInfoContainer->InitAsync(this).With(_run.token());
  BindControls();
  _resultContainer->Init(this);
  _topUnitContainer->Init(_data.MstUnitSerifList);
  UpdateContainer();
  ShowLessonWindow(false);
  SetActiveUnitTouchEvent(false);  // until the windows of the start have gone
}

void PreregisterSceneManager::OnPreregisterDefaultErrorHandler(NetManager::ResultInfo result) {
  using enum ResultCode;
  if (result.Code == COMMUNICATION_ERROR) result.Body = RELOAD_TEXT;
  const bool isGeneral =
      result.Code == INVALID_TOKEN || result.Code == MAINTENANCE_MODE || result.Code == VERSION_UP;
  const bool leadsToTitle =
      result.Dialog == ErrorWindow::TITLE || result.Dialog == ErrorWindow::TITLE_OR_RETRY;
  if (isGeneral || !leadsToTitle) return Common::Inst()->OnApiResultDefaultError(std::move(result));
  Common::Inst()->NetManager->RecoverFromError(false);
  OfferRestart(result.Title, StringUtil::MultipleLine(result.Body));
}
