#include "Screens/Battle/Window/SongCardLoading.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace {
constexpr float MUSIC_FADE = 1, FADE_TIME = .1f, CARD_TIME = .3f, GAUGE_LINGER = .1f;
constexpr int GAUGE_FRAMES = 120;  // nobody knows how long the loading takes
constexpr float GAUGE_LIMIT = .9f;
}  // namespace

Task<> SongCardLoading::Show(Card card, int songId) {
  auto hub = Common::Inst();
  card->_isLoading = card->_isComing = true;
  Finally come([card] { card->_isComing = false; });
  SoundManager::Inst()->StopBGM(MUSIC_FADE);
  SongListView::SongListViewData data;
  if (auto* song = MasterData::Inst().MASTER_SONG_LIST.Find(songId))
    data = {song->title, song->detail, song->load_bg_path, AppConstData::Unit::Camp(song->camp_id)};
  auto view = hub->LoadingPanel->SongListView();
  co_await OrWithout(view->SetupView(data));
  co_await hub->Fade->SetupFadeImageType(FadeController::FadeImageType::SONG_LIST);
  co_await hub->Fade->Out(FADE_TIME, true, false);
  hub->LoadingPanel->ShowDownloadGauge(true);
  co_await view->Show(true, CARD_TIME);
  RunGauge(card).Forget();
  hub->WindowManager->CloseAllWindow().Forget();
  if (auto menu = hub->GlobalMenu()) menu->SlideOutWithFooter();
}

Task<> SongCardLoading::RunGauge(Card card) {
  auto gauge = Common::Inst()->LoadingPanel->Gauge();
  for (int frames = 0; card->_isLoading && frames <= GAUGE_FRAMES; ++frames) {
    gauge->SetProgress(GAUGE_LIMIT * float(frames) / GAUGE_FRAMES);
    co_await NextFrame(gauge->token());
  }
  gauge->SetProgress(1);
}

Task<> SongCardLoading::Hide(Card card, bool isOpened) {
  if (!card->_isLoading) co_return;
  co_await Until([card] { return !card->_isComing; });  // a launch may be given up before
  auto hub = Common::Inst();
  if (isOpened) {
    SoundManager::Inst()->StopBGM();
  } else if (auto menu = hub->GlobalMenu(); menu && !hub->IsReturningTitle()) {
    hub->GlobalFooter()->SlideInUI();
    menu->SlideInUI();
    SoundManager::Inst()->PlayHomeBGM();
  }
  auto view = hub->LoadingPanel->SongListView();
  co_await view->Show(false, CARD_TIME);
  view->Dispose();  // its picture is as large as the screen
  co_await hub->Fade->In(FADE_TIME);
  card->_isLoading = false;
  hub->LoadingPanel->Gauge()->SetProgress(1);
  co_await Seconds(GAUGE_LINGER, Clock::UNSCALED, hub->token());
  hub->LoadingPanel->ShowDownloadGauge(false);
}
