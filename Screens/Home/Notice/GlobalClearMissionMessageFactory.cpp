#include "Screens/Home/Notice/GlobalClearMissionMessageFactory.h"

#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

void GlobalClearMissionMessageFactory::OnReply(const APIResult& reply) {
  const bool isShowing = !_waiting.empty();
  for (auto& map : reply.GetNestResultList("ClearMissionMsg")) Fill(_waiting.emplace_back(), map);
  if (!isShowing) CreateMissionMessage().Forget();
}
Task<> GlobalClearMissionMessageFactory::CreateMissionMessage() {
  for (; !_waiting.empty(); _waiting.pop_front())
    co_await Templates::Create<ClearMissionMessage>("ClearMissionMessage", object())->ShowMsg(_waiting.front());
}
