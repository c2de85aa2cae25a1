// Stories that are fetched by their number, and what the client tells of how they were read.
#include "Sample/Server/Operation.h"
#include "Sample/Server/Tutorial.h"

OPERATION(Episode, get) {
  call.reply["Script"] = Sample::Story("episode_" + std::to_string(call.Number("episode_id")));
}
OPERATION(Episode, noticeReadEnd) {
  auto& read = call.Player("read_episodes").EditList();
  const Engine::Value episode = call.Number("episode_id");
  if (!std::ranges::count(read, episode)) read.push_back(episode);
}
OPERATION(Adv, postLog) {}
