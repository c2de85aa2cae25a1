/*
 * Prepares a movie in a player and tells when the wait for it is over. SetVideoPlayer has to come
 * before the first poll, as a request without a player counts as done.
 */
#include "Libraries/Orrel/Utils/ResourceAdapter.h"

using namespace Engine;

REGISTER OnReset([] { ResourceAdapter::SetDefaultMethod(ResourceAdapter::Method::RESOURCES); });

void ResourceAdapter::ResourceRequestFromVideoPlayer::SetVideoPlayer(Ptr<VideoPlayer> videoPlayer) {
  _videoPlayer = videoPlayer;
  // The handler shares the error text instead of pointing to the request, which may be gone when
  // the player fails.
  videoPlayer->failed.Add(videoPlayer.get(), [error = _receivedError](const std::string& why) {
    Log::Write(LogType::ERROR, why);
    *error = why;
  });
  videoPlayer->url = MovieDataURL + _url + ".mp4";
  _prepareTime = World::current->now[int(Clock::REAL)];
  videoPlayer->Prepare();
}
bool ResourceAdapter::ResourceRequestFromVideoPlayer::IsDone() {
  if (_videoPlayer && !_videoPlayer->IsPrepared() && _receivedError->empty() &&
      World::current->now[int(Clock::REAL)] - _prepareTime <= TIMEOUT_SECONDS)
    return false;
  // Letting go of the player makes the answer final: later polls stay done.
  _videoPlayer = nullptr;
  return true;
}
