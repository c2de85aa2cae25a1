#include "Screens/Gacha/PrepareMovie.h"

#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

Task<bool> PrepareMovie(Ptr<VideoPlayer> player, std::string folder, std::string fileName, Token token) {
  bool hasFailed = false;
  const auto listener = player->failed.Add(player, [&hasFailed](const std::string&) { hasFailed = true; });
  Finally stopListening([&] {
    if (player) player->failed.Remove(listener);
  });
  player->Stop();
  player->url = Environment::SourceMovieDataURL + folder + NetManager::GetImageHashName(fileName) + ".mp4";
  player->Prepare();
  co_await Until([&] { return player->IsPrepared() || hasFailed; }, token);
  co_return !hasFailed;
}
