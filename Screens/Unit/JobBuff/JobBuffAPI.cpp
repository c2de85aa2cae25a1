#include "Screens/Unit/JobBuff/JobBuffAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

static constexpr const char* CONTROLLER = "Reference";

static Task<> Change(std::string operation, Value::Map parameters = {}) {
  const APIResult reply = co_await Server::Change(CONTROLLER, std::move(operation), std::move(parameters));
  UserData::Inst().IsJobBuffBadgeActive = reply.GetValue("IsJobBuffBadgeActive", 0) != 0;
}

Task<> JobBuffAPI::GetItemStatus() { return Server::Change(CONTROLLER, "getJobBuffItemStatus"); }
Task<> JobBuffAPI::ReceiveItems() { return Change("receiveJobBuffItem"); }
Task<> JobBuffAPI::LevelUp(Job job) {
  return job == Job::ALL ? Change("JobBuffAllLevelUp") : Change("JobBuffLevelUp", {{"job_id", int(job)}});
}
Task<> JobBuffAPI::Reset(Job job) { return Change("JobBuffLevelReset", {{"job_id", int(job)}}); }
Task<JobBuffAPI::ResetTerms> JobBuffAPI::GetResetTerms(Job job) {
  const APIResult reply = co_await Server::Ask(CONTROLLER, "getReturnItemByReset", {{"job_id", int(job)}});
  const APIResult consume = reply.GetNestResult("Consume");
  co_return ResetTerms{GiftData::SetGiftDataListFromAPIResultList(reply["ReturnItem"]),
                       consume.GetValue<int>("ItemId"), consume.GetValue<int64_t>("Amount")};
}
