#include "Screens/Tutorial/FirstTutorialMovieController.h"

#include "Engine/Ui/Input.h"
#include "Engine/Ui/Make.h"
#include "Engine/Video/VideoPlayer.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"

using namespace Engine;

Task<> FirstTutorialMovieController::Play(OnDownload onDownload, Token cancellationToken) {
  TouchGuardScope guard;
  auto url =
      (co_await TutorialAPI::TryLoad("getMovieUrl", {}, cancellationToken)).GetValue<std::string>("MovieUrl");
  if (url.empty()) co_return;
  auto root = Make::Node("TutorialMovie", Common::Inst()->GlobalCanvasView->object());
  root->Fill();
  Finally remove([movie = root->object()] {
    if (movie) movie->Destroy();
  });
  auto image = root->object()->Add<RawImage>();
  image->color = {0, 0, 0, 0};
  auto player = root->object()->Add<VideoPlayer>();
  player->url = url;
  bool isFailed = false;
  player->failed.Add(nullptr, [&isFailed](std::string) { isFailed = true; });
  player->Prepare();
  const double until = World::current->now[int(Clock::REAL)] + PREPARE_TIME_OUT;
  co_await Until(
      [&] { return player->IsPrepared() || isFailed || World::current->now[int(Clock::REAL)] > until; },
      cancellationToken);
  if (!player->IsPrepared()) co_return;
  image->texture = player->picture();
  image->color = {};
  player->Play();
  if (onDownload) co_await onDownload();
  co_await Until([] { return Input::Down(); }, cancellationToken);
}
