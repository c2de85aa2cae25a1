/*
 * Sends a request and merges the reply into the user data before handing it back.
 */
#include "Scripts/Common/Network/LoadAndMerge.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

Task<APIResult> LoadAndMerge(std::string controller, std::string operation, Value::Map parameters,
                             Token cancel, NetManager::ErrorPredicate onError) {
  // No token goes along: a fired one would end the wait and skip the merge.
  APIResult reply = co_await Common::Inst()->NetManager->LoadAsync(
      std::move(controller), std::move(operation), std::move(parameters), {}, std::move(onError));
  UserData::Inst().UpdateData(reply);
  cancel.Check();
  co_return reply;
}
