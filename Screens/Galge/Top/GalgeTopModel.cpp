#include "Screens/Galge/Top/GalgeTopModel.h"

#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using namespace GalgeConst;

Task<> GalgeTopModel::LoadData() { ConvertApiResultToData(co_await _handler.GetGalgeTopData()); }
Task<> GalgeTopModel::ResetGalge(int galgeId) {
  ConvertApiResultToData(co_await _handler.CloseEventFromTop(galgeId));
  OnResetGalge();
}
void GalgeTopModel::ConvertApiResultToData(const APIResult& reply) {
  _stories = reply["MstGalge"].Rows<MstGalge>();
  _userStories = reply["UserGalge"].Rows<UserGalge>();
  _rewards = {};
  for (auto& [key, setsByStep] : reply["AllMstGalgeRewardData"].Entries()) {
    const int galgeId = Value(key).Or(0);
    _rewards.Set(galgeId, GalgeRewardData(galgeId, setsByStep));
  }
  _receivedRewardIds = {};
  const APIResult received = reply["ReceivedRewardIdData"];
  for (auto& key : received.Keys()) _receivedRewardIds.Set(Value(key).Or(0), received[key].Rows<int>());
  if (const auto tutorial = reply["ContentTutorialArtifact"]; !tutorial.IsEmpty())
    tutorial.Into(_contentTutorial.emplace());
  CreateViewData();
}

UserGalge GalgeTopModel::StateOf(int galgeId) const {
  auto state = std::ranges::find(_userStories, galgeId, &UserGalge::galge_id);
  return state == _userStories.end() ? UserGalge{.progress = -1} : *state;
}
void GalgeTopModel::CreateViewData() {
  _viewDataList.clear();
  for (auto& story : _stories) {
    const UserGalge state = StateOf(story.galge_id);
    _viewDataList.push_back({story.galge_id, story.title_name, state.IsPlaying(), state.received_status,
                             story.pick_up_unit_id, story.GetSummary(), GetLockData(story)});
  }
}
GalgeTopItemViewData::GalgeTopItemLockData GalgeTopModel::GetLockData(const MstGalge& mstGalge) const {
  const int area = mstGalge.release_area_id, stage = mstGalge.release_stage_id,
            before = mstGalge.galge_id - 1;
  const bool isFirst = !std::ranges::count(_stories, before, &MstGalge::galge_id);
  return {.LockMesssageStage = Format("{0}-{1}をクリア", area, stage),
          .LockMesssagePrevGalge = isFirst ? "" : GALGE_TOP_LOCK_MESSAGE_PREV_GALGE,
          .IsClearStage = UserData::Inst().USER_AREA_STAGE->IsStageClear(area, stage),
          .IsClearPrevGalge = isFirst || CanOpenNextGalge(StateOf(before).received_status)};
}
// Who has seen the end of the last story begins at the first again.
int GalgeTopModel::CurrentIndex() const {
  std::optional<int> playing, playable;
  for (int index = 0; auto& card : _viewDataList) {
    if (card.IsPlaying) playing = index;
    if (card.LockData.CanPlay()) playable = index;
    ++index;
  }
  if (playable == std::ssize(_viewDataList) - 1 &&
      _viewDataList.back().ReceivedStatus == ReceivedStatus::FINAL)
    return 0;
  return playing.value_or(playable.value_or(0));
}

GalgeEntryWindow::DataParam GalgeTopModel::GetEntryWindowParam(int galgeId) const {
  const UserGalge state = StateOf(galgeId);
  GalgeEntryWindow::DataParam param{
      .GalgeId = galgeId,
      .ReceivedStatus = state.received_status,
      .IsPlaying = state.IsPlaying(),
      .IsPlayingOtherGalge = std::ranges::any_of(
          _userStories, [&](auto& other) { return other.galge_id != galgeId && other.IsPlaying(); })};
  if (auto story = std::ranges::find(_stories, galgeId, &MstGalge::galge_id); story != _stories.end()) {
    param.TitleName = story->title_name;
    param.DetailText = story->GetDescription();
  }
  if (auto* rewards = _rewards.Find(galgeId)) {
    auto marked = [received = _receivedRewardIds.Find(galgeId)](const GalgeRewardData::Sets& sets) {
      return GalgeRewardData::GalgeReward::GetGiftReceivedList(sets,
                                                               received ? *received : std::vector<int>{});
    };
    param.PickUpRewardList = marked(rewards->GetPickUpRewardList());
    param.HalfRewardList = marked(rewards->GetRewardList(GALGE_HALF_EVENT_PROGRESS));
    param.FinalRewardList = marked(rewards->GetRewardList(GALGE_FINAL_EVENT_PROGRESS));
  }
  return param;
}
