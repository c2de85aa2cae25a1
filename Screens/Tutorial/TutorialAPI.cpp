#include "Screens/Tutorial/TutorialAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstFirstTutorial.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

Task<APIResult> TutorialAPI::TryLoad(std::string operation, NetManager::Parameters parameters, Token token) {
  APIResult reply;
  try {
    reply = co_await Server::Change("Tutorial", operation, std::move(parameters)).With(token);
  } catch (const Cancelled&) {
  }
  token.Check();
  co_return reply;
}
Task<APIResult> TutorialAPI::Load(std::string operation, NetManager::Parameters parameters, Token token) {
  APIResult reply = co_await TryLoad(std::move(operation), std::move(parameters), token);
  if (reply.IsEmpty()) {
    Common::Inst()->ReturnTitle();
    throw Cancelled{};
  }
  co_return reply;
}
int TutorialAPI::NextProgress() { return MasterData::Inst().MASTER_FIRST_TUTORIAL->next_tutorial_progress; }
