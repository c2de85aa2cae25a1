/*
 * Turns the lessons' actions into requests to one server controller. Receiving, levelling up and
 * resetting go through the local Change, which also stores the badge flag of the reply in
 * UserData. GetItemStatus calls the server directly and leaves that flag alone, while
 * GetResetTerms only reads terms.
 */
#include "Screens/Unit/JobBuff/JobBuffAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

static constexpr const char* JOB_CONTROLLER = "Reference";

// The arguments are taken by value because the coroutine may outlive those of its caller. A reply
// without the flag counts as 0 and turns the badge off.
static Task<> Change(std::string operation, Value::Map parameters = {}) {
  const APIResult reply =
      co_await Server::Change(JOB_CONTROLLER, std::move(operation), std::move(parameters));
  UserData::Inst().IsJobBuffBadgeActive = reply["IsJobBuffBadgeActive"].Or(0) != 0;
}

Task<> JobBuffAPI::GetItemStatus() { return Server::Change(JOB_CONTROLLER, "getJobBuffItemStatus"); }
Task<> JobBuffAPI::ReceiveItems() { return Change("receiveJobBuffItem"); }
Task<> JobBuffAPI::LevelUp(Job job) {
  return job == Job::ALL ? Change("JobBuffAllLevelUp") : Change("JobBuffLevelUp", {{"job_id", int(job)}});
}
Task<> JobBuffAPI::Reset(Job job) { return Change("JobBuffLevelReset", {{"job_id", int(job)}}); }
Task<JobBuffAPI::ResetTerms> JobBuffAPI::GetResetTerms(Job job) {
  const APIResult reply =
      co_await Server::Ask(JOB_CONTROLLER, "getReturnItemByReset", {{"job_id", int(job)}});
  const APIResult consume = reply["Consume"];
  co_return ResetTerms{reply["ReturnItem"].Rows<GiftData>(), consume["ItemId"].Or(0),
                       consume["Amount"].Or(int64_t(0))};
}
