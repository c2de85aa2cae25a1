#include "Screens/Tutorial/FirstTutorialMovieController.h"

#include "Engine/Video/VideoPlayer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

class FirstTutorialMovie : public Component {
 public:
  FIELDS(Player, Screen)
  Ptr<VideoPlayer> Player;
  Ptr<RawImage> Screen;

  // False when it cannot be played.
  Task<bool> Prepare(std::string url, Token token) {
    Player->url = std::move(url);
    Player->screen = Screen;
    Player->failed.Add(this, [this](std::string) { _isFailed = true; });
    Player->Prepare();
    Seconds timeOut(FirstTutorialMovieController::PREPARE_TIME_OUT, Clock::REAL);
    co_await Until([&] { return Player->IsPrepared() || _isFailed || timeOut.Ready(); }, token);
    co_return Player->IsPrepared();
  }
  void Play() {
    Screen->object()->SetActive(true);
    Player->Play();
  }

 private:
  bool _isFailed = false;
};
COMPONENT(FirstTutorialMovie)

Task<> FirstTutorialMovieController::Play(OnDownload onDownload, Token cancellationToken) {
  TouchGuardScope guard;
  const auto reply = co_await TutorialAPI::TryLoad("getMovieUrl", {}, cancellationToken);
  const auto url = reply["MovieUrl"].Or("");
  if (url.empty()) co_return;

  auto original = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(MOVIE_TEMPLATE_PATH,
                                                                                         cancellationToken);
  auto movie = original->Clone(Common::Inst()->object())->Get<FirstTutorialMovie>();
  movie->Get<Canvas>()->sortingOrder = WindowConstData::CanvasLayer::FADE - 1;
  Finally remove([movie] {
    if (movie) movie->object()->Destroy();
  });
  if (!co_await movie->Prepare(url, cancellationToken)) co_return;
  movie->Play();
  if (onDownload) co_await onDownload();
  co_await Until([] { return Input::Down(); }, cancellationToken);
}
