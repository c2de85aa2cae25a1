/*
 * Turns a server reply into jobs and slots and answers questions about them. A job finds its slot
 * by dispatch_index through SlotOf, on which StateOf and RateOf rest. The state is not stored but
 * worked out from the slot and the server's clock at each call, so a job can become CLEAR without
 * a new reply.
 */
#include "Screens/DispatchMission/DispatchMissionLineup.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using namespace AppConstData::DispatchMission;

DispatchMissionLineup DispatchMissionLineup::Of(const APIResult& reply) {
  const APIResult master = reply["MasterData"], user = reply["UserData"];
  // The braces fill jobs and slots by position, so the order of the struct's fields matters.
  DispatchMissionLineup lineup{master["MstDispatchMission"].Rows<MstDispatchMission>(),
                               user["UserDispatchMission"].Rows<UserDispatchMission>()};
  ReadReply(user, {"UserDispatchMissionStatus", lineup.status});
  lineup.isRewardUp = !master["MstEventRewardUp"].IsNil();
  return lineup;
}
int64_t DispatchMissionLineup::AffordableJobCount() {
  // Rounded down: at a cost of 2, five tickets pay for two jobs.
  return UserItemManager::GetAmount(TICKET, true) / CONSUME_DISPATCH_MISSION_ITEM;
}

const UserDispatchMission* DispatchMissionLineup::SlotOf(const MstDispatchMission& job) const {
  return FindBy(slots, &UserDispatchMission::dispatch_index, job.dispatch_index);
}
DispatchMissionLineup::State DispatchMissionLineup::StateOf(const MstDispatchMission& job) const {
  auto* slot = SlotOf(job);
  // A job without a slot counts as waiting, like one whose slot is not sent out yet.
  if (!slot || !slot->dispatched) return State::NON_DISPATCH;
  return ServerTimeKeeper::Inst().IsCheckOver(slot->dispatch_end_time) ? State::CLEAR : State::DISPATCH;
}
int DispatchMissionLineup::RateOf(const MstDispatchMission& job) const {
  auto* slot = SlotOf(job);
  return slot ? slot->rate : PLAIN_RATE;
}
void DispatchMissionLineup::ShowReward(const MstDispatchMission& job, ItemIcon& icon) const {
  icon.Init(job.item_id, RewardAmount(job));
  icon.SetDescriptionEvent();
  // A job without a slot has the plain rate and so gets no highlight.
  if (RateOf(job) > PLAIN_RATE) icon.SetTextTmpOffsetData(ConstUIColor::HighlightRichTextOffset);
}

std::vector<MstDispatchMission> DispatchMissionLineup::ShownJobs() const {
  auto shown = SortedBy(jobs, &MstDispatchMission::priority);
  // Cut before the sort by state, so priority alone decides which jobs are shown. The second sort
  // relies on equal jobs keeping this order.
  shown.resize(std::min<size_t>(shown.size(), MAX_MISSIONS_COUNT));
  // CLEAR is the highest state and would come last by itself; this first key lifts it to the
  // front.
  auto isFinished = [this](auto& job) { return StateOf(job) == State::CLEAR; };
  return SortedBy(std::move(shown), Descending{isFinished}, [this](auto& job) { return StateOf(job); });
}
bool DispatchMissionLineup::IsOnAJob(int64_t userUnitId) const {
  // An idol is busy as soon as a slot names it, whether or not that slot is dispatched.
  return std::ranges::any_of(slots, [&](auto& slot) {
    return slot.user_unit_id_1 == userUnitId || slot.user_unit_id_2 == userUnitId ||
           slot.user_unit_id_3 == userUnitId;
  });
}
bool DispatchMissionLineup::HasCollectable() const {
  // CLEAR implies a slot, so the state must be tested before SlotOf is followed.
  return std::ranges::any_of(
      jobs, [this](auto& job) { return StateOf(job) == State::CLEAR && !SlotOf(job)->receive_reward; });
}
bool DispatchMissionLineup::HasWaitingHighRank() const {
  return std::ranges::any_of(slots, [this](auto& slot) {
    // Matched by dispatch_mission_id and not by index; a slot whose mission is not among the jobs
    // is passed over.
    auto job = std::ranges::find(jobs, slot.dispatch_mission_id, &MstDispatchMission::dispatch_mission_id);
    return !slot.dispatched && job != jobs.end() && job->rank >= UpdateAlertRank;
  });
}
bool DispatchMissionLineup::HasWaitingAutoJob() const {
  // Unlike in StateOf, a job without a slot does not count as waiting here.
  return std::ranges::any_of(
      jobs, [this](auto& job) { return job.enable_auto && SlotOf(job) && !SlotOf(job)->dispatched; });
}
