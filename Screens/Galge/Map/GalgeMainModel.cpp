/*
 * Keeps one story's master data and the player's state, and derives from them what the map shows.
 * Construct reads the master data and then treats the rest of the start reply like any later one.
 * Each player action that brings news goes through the handler into UpdateUserData, which stores
 * what arrived, settles the day, and publishes the stamina, day, hint and positions. The questions
 * about the day look up rows by the current step, so their answers change when a reply moves it.
 */
#include "Screens/Galge/Map/GalgeMainModel.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;
using namespace GalgeConst;

namespace {
constexpr int HALF = GALGE_HALF_EVENT_PROGRESS, FINAL = GALGE_FINAL_EVENT_PROGRESS;

bool IsLiveStep(int step) { return step == HALF || step == FINAL; }
// A live step counts as its own next live: 50 gives 50, and 51 gives the final one.
int NextLiveStep(int step) { return step <= HALF ? HALF : FINAL; }

}  // namespace

// ---------------------------------------------------------------- replies
void GalgeMainModel::Construct(const APIResult& startReply,
                               const std::vector<GalgeMapAssetDataRecord>& layouts, Token token) {
  _handler.Construct(std::move(token));
  const auto master = startReply["MasterData"];
  // Read first, because the rewards and the layout are both chosen by its id.
  master["MstGalgeData"].Into(_mstGalge);
  _mstProgresses = master["MstGalgeProgressData"].Rows<MstGalgeProgress>();
  _mstEvents = master["MstGalgeEventData"].Rows<MstGalgeEvent>();
  _mstPositions = master["MstGalgeMapData"].Rows<MstGalgeMap>();
  _rewards = GalgeRewardData(_mstGalge.galge_id, master["MstGalgeRewardData"]);
  if (auto* layout = FindBy(layouts, &GalgeMapAssetDataRecord::GalgeId, _mstGalge.galge_id))
    _layout = *layout;
  // Comes after the master data and the layout, since settling the day and describing the
  // positions needs both.
  UpdateUserData(startReply);
  _isPlayEventAdv = startReply["IsStartEvent"].Or(false);
}
// Tells whether they say where the player stands.
bool GalgeMainModel::ReadUserData(const APIResult& userData) {
  // Both are read before they are combined; joined in one expression, the first success would skip
  // the second and leave the choices stale.
  const bool hasStory = ReadReply(userData, {"UserGalgeData", _userGalge});
  const bool hasChoices = ReadReply(userData, {"UserGalgeProgressData", _choices});
  ReadReply(userData, {{"UserGalgeCatalystData", _catalysts},
                       {"UserGalgeCatalystLotteryResultData", _lotteryResults},
                       {"UserGalgeHelperGroupData", _helperGroups}});
  // Groups without an idol have to go before the copies are matched with them, or such a copy
  // would pass for a helper.
  std::erase_if(_helperGroups, [](auto& group) { return group.unit_id < 1; });
  if (ReadReply(userData, {"UserGalgeUserUnitData", _units}))
    _units = UserGalgeUserUnit::WithHelperGroups(std::move(_units), _helperGroups);
  return hasStory || hasChoices;
}
// The server names the last step that was begun. The days of a half end where the master data does.
int GalgeMainModel::StepAfter(int step, bool hasStoryData) const {
  // A step with no choice counts as done, like a cleared one. So 1 in play stays 1, and 1 cleared
  // becomes 2.
  if (auto* choice = FindChoice(step); hasStoryData && (!choice || choice->status == EventStatus::CLEAR))
    ++step;
  // If the last day of the first half is 2, step 3 has no row and becomes the half live. From the
  // final step on nothing is rounded, so the step after it remains and marks the end.
  return step < FINAL && !FindStep(step) ? NextLiveStep(step) : step;
}
void GalgeMainModel::UpdateUserData(const APIResult& reply) {
  const APIResult userData = reply["UserData"];
  const bool hasStoryData = ReadUserData(userData);
  // Goes out before the day, so that a listener of the day already finds the new stamina.
  UserStaminaValue.Set(_userGalge.stamina);
  // Without story data the present day is the base, not the stored progress: the server's step can
  // lie behind, as when it named 2 and the day has gone on to the live.
  UserCurrentProgress.Set(
      StepAfter(userData.ContainsKey("UserGalgeData") ? _userGalge.progress : Step(), hasStoryData));
  // With no event in play the last answer stands.
  if (auto* event = EventInPlay()) _isLoseEvent = event->status == EventStatus::REWARD_BATTLE_LOSE;
  // Day and stamina are already published by now; without a layout there are no places to
  // describe, so hint, live and positions are left alone.
  if (!_layout) return LogUtil::Log("マップデータが存在しません");

  // The step after the final live has no row, and the last hint stays.
  if (auto* step = FindStep(Step())) UserHelpText.Set(step->meessage);
  // A live step can bring several replies, such as a battle made ready and then lost. The live
  // that is held keeps it from being announced again.
  if (IsLiveStep(Step()) && !_rewardBattle) PrepareLive();
  // Rebuilt as a whole in the order of the layout, so references into the old list end here.
  _selectViewDatas.clear();
  for (auto& place : _layout->DataList) _selectViewDatas.push_back(Describe(place));
  OnUpdateViewData(_selectViewDatas);
}
// Stores the live before announcing it, because ReadyBattleEvent takes its scenes from there
// later. A missing row leaves the fields at their defaults.
void GalgeMainModel::PrepareLive() {
  auto& live = _rewardBattle.emplace(GalgeRewardBattleData{.GalgeId = _mstGalge.galge_id});
  if (auto* position = FirstPosition(Step())) live.RewardBattlePosId = position->pos_id;
  if (auto* step = FindStep(Step())) {
    live.BeforeAdvId = step->before_adv_id;
    live.WinAdvId = step->win_adv_id;
    live.LoseADVId = step->lose_adv_id;
  }
  OnStartRewardBattle(live);
}
GalgeSelectViewItemData GalgeMainModel::Describe(const GalgePosAssetData& place) const {
  GalgeSelectViewItemData data{.PosId = place.PosId,
                               .CreatePos = place.Position,
                               .AreaName = place.PosName,
                               .MapTipPath = place.MapTipAssetPath,
                               .CreateMapTipPos = place.MapTipPos,
                               .IsRewardBattleEvent = IsLiveStep(Step())};
  auto* position = FindPosition(Step(), place.PosId);
  // A place is out of view if the day has no row for it, or if an event is in play elsewhere. It
  // is still returned with its id and location, so that the list keeps one entry for each place of
  // the layout.
  if (auto* event = EventInPlay(); !position || (event && event->pos_id != place.PosId)) return data;
  data.IsView = true;
  data.ShowUnitId = position->show_unit_id;
  data.BalloonType = position->event_type;
  data.IsShowSpIcon = IsShowSPIcon(position->event_type);
  data.IsShowPromiseIcon = position->event_adv_id > 0;
  // The light, the two further idols and the name belong to the hall of a live alone.
  if (position->event_type != EventType::REWARD_BATTLE) return data;
  data.IsShowLightArea = true;
  data.SubSkeletonUnitId1 = position->detail_id_1;
  data.SubSkeletonUnitId2 = position->detail_id_2;
  data.EventName = EventOf(position).name;
  return data;
}

// ---------------------------------------------------------------- the day's event
void GalgeMainModel::PlayEvent(int posId) {
  // Offers the position to the listeners and asks the server nothing, so it can be repeated. The
  // day and the choice for it decide which stage of the event is offered.
  auto* position = FindPosition(Step(), posId);
  if (!position) return;
  auto* choice = FindChoice(Step());
  const MstGalgeEvent event = EventOf(position);
  GalgeEventData data{.Progress = Step(),
                      .PosId = posId,
                      .GalgeEventId = _mstGalge.galge_id,
                      .GalgeEventType = position->event_type,
                      .GalgeEventStatus = choice ? choice->status : EventStatus::NONE,
                      .DetailId1 = position->detail_id_1,
                      .DetailId2 = position->detail_id_2,
                      .DetailId3 = position->detail_id_3,
                      .WindowBgPath = position->bg_path,
                      .Name = event.name,
                      .Description = event.description,
                      .IsAvailable = _userGalge.stamina >= position->use_stamina};
  // Comes last, as it goes by the status set above and may overrule IsAvailable.
  AddOptions(data, *position);
  OnPlayEvent(data);
}
void GalgeMainModel::AddOptions(GalgeEventData& data, const MstGalgeMap& position) const {
  switch (data.GalgeEventStatus) {
    case EventStatus::READY_BATTLE:  // it was granted once, and is offered again
      data.IsAvailable = true;
      [[fallthrough]];
    case EventStatus::NONE: {
      // Only a healing position uses this detail as an amount; in other types the same column has
      // other uses, such as an idol's id in a live.
      const int healed = position.event_type == EventType::STAMINA_HEAL ? position.detail_id_1 : 0;
      // With a maximum of 100, 90 and a healing of 30 give 100, not 120; 10 less a cost of 20
      // gives 0, not -10.
      data.AfterStamina =
          std::max(0, std::min(_userGalge.stamina - position.use_stamina + healed, _mstGalge.max_stamina));
      if (auto* step = FindStep(Step()); step && position.event_type == EventType::REWARD_BATTLE)
        data.OptionDatas = {{"EnemyGroupId", step->enemy_group_id}, {"LotId", 0}};
      break;
    }
    case EventStatus::READY_ADV:
      data.OptionDatas = {{"ADVScript", EventOf(&position).play_adv_script}};
      break;
    case EventStatus::WAIT_SELECT_CATALYST:
      // The draw is matched by position; if none is known, the event goes out without options.
      if (auto* drawn = FindBy(_lotteryResults, &UserGalgeCatalystLotteryResult::pos_id, position.pos_id))
        data.OptionDatas = {{"LotteryCatalystId1", drawn->catalyst_id_1},
                            {"LotteryCatalystId2", drawn->catalyst_id_2},
                            {"LotteryCatalystId3", drawn->catalyst_id_3}};
      break;
    default:
      break;
  }
}
// The reply may clear the event at once and move the day, so a caller that goes on with the
// position has to compare the day before and after.
Task<> GalgeMainModel::SelectEventPos(int posId) {
  UpdateUserData(co_await _handler.SelectEventPos(_mstGalge.galge_id, posId));
}
Task<> GalgeMainModel::ReadADVEvent(int posId) {
  UpdateUserData(co_await _handler.ReadADVEvent(_mstGalge.galge_id, posId));
}
Task<> GalgeMainModel::AcquireCatalystEvent(int catalystId, int posId) {
  UpdateUserData(co_await _handler.AcquireCatalyst(_mstGalge.galge_id, posId, catalystId));
}
// The reply is not read into the model, which keeps the old day until the screen is left or opened
// anew.
Task<> GalgeMainModel::ResetEventStatus() { return _handler.CloseEvent(_mstGalge.galge_id); }
Task<GalgeBattleReadyData> GalgeMainModel::ReadyBattleEvent(int posId) {
  // Kept from before the request, because the reply can move the day, and the battle belongs to
  // the position as it was chosen.
  const int step = Step();
  const APIResult reply = co_await _handler.GetBattleReadyData(_mstGalge.galge_id, posId, step);
  UpdateUserData(reply);
  auto* found = FindPosition(step, posId);
  // Copied with a default, so that a position without a row still gives a usable description.
  const MstGalgeMap position = found ? *found : MstGalgeMap{};
  const auto live = _rewardBattle.value_or(GalgeRewardBattleData{});
  // On a live step the type is that of a live whatever the row says. A scene of the position
  // itself goes before the one of the live.
  co_return GalgeBattleReadyData{
      .BattleReadyResult = reply,
      .GalgeId = _mstGalge.galge_id,
      .SelectPosId = posId,
      .CurrentProgress = Step(),
      .GalgeEventType = IsLiveStep(step) ? EventType::REWARD_BATTLE : position.event_type,
      .WinADVId = live.WinAdvId,
      .LoseADVId = live.LoseADVId,
      .BattleTitleName = GetEventName(Step(), posId),
      .BeforeADVId = position.event_adv_id > 0 ? position.event_adv_id : live.BeforeAdvId,
      .CurrentStamina = _userGalge.stamina,
      .StaminaRatio = GetStaminaRatio()};
}

// ---------------------------------------------------------------- what is known
const MstGalgeProgress* GalgeMainModel::FindStep(int step) const {
  return FindBy(_mstProgresses, &MstGalgeProgress::progress, step);
}
const MstGalgeMap* GalgeMainModel::FindPosition(int step, int posId) const {
  // The same position has a row on several days, so both step and id must match.
  for (auto& position : _mstPositions)
    if (position.progress == step && position.pos_id == posId) return &position;
  return nullptr;
}
const MstGalgeMap* GalgeMainModel::FirstPosition(int step) const {
  return FindBy(_mstPositions, &MstGalgeMap::progress, step);
}
// Points into the list of choices, which a reply can replace; do not hold it across
// UpdateUserData.
const UserGalgeProgress* GalgeMainModel::FindChoice(int step) const {
  return FindBy(_choices, &UserGalgeProgress::progress, step);
}
const UserGalgeProgress* GalgeMainModel::EventInPlay() const {
  auto* choice = FindChoice(Step());
  // Relies on the order of the statuses: one that means an unfinished event has to lie between
  // NONE and CLEAR.
  return choice && choice->status > EventStatus::NONE && choice->status < EventStatus::CLEAR ? choice
                                                                                             : nullptr;
}
// Returns a copy, so that a null position or an unknown event reads as an empty one and callers
// need no check.
MstGalgeEvent GalgeMainModel::EventOf(const MstGalgeMap* position) const {
  auto* event =
      position ? FindBy(_mstEvents, &MstGalgeEvent::galge_event_id, position->galge_event_id) : nullptr;
  return event ? *event : MstGalgeEvent{};
}
int GalgeMainModel::GetStartEventAdvId() const {
  auto* opening = FindStep(0);
  return opening ? opening->before_adv_id : 0;
}
// Counts rows rather than subtracting steps, since the numbering has gaps. With rows 0, 1, 2 and
// 50, day 1 leaves 2 and day 50 leaves 0. Step 0 is the opening and never counts as a day.
int GalgeMainModel::GetLimitDay() const {
  return int(std::ranges::count_if(_mstProgresses, [step = Step()](auto& day) {
    return day.progress != 0 && day.progress >= step && day.progress < NextLiveStep(step);
  }));
}
// On a live step this names that live itself; from the step after the half it names the final one.
std::string GalgeMainModel::GetRewardBattleName() const {
  return EventOf(FirstPosition(NextLiveStep(Step()))).name;
}
std::string GalgeMainModel::GetEventName(int progress, int posId) const {
  return EventOf(FindPosition(progress, posId)).name;
}
// A maximum of 0, as before the master data is read, gives 0 instead of a division by zero.
float GalgeMainModel::GetChangedStaminaRatio(int stamina) const {
  return _mstGalge.max_stamina > 0 ? float(stamina) / float(_mstGalge.max_stamina) : 0;
}
GalgeClearWindow::WindowParam GalgeMainModel::GetRewardData() const {
  GalgeClearWindow::WindowParam param{.TitleText = _mstGalge.title_name,
                                      .ShowUnitId = _mstGalge.pick_up_unit_id};
  for (auto& set : _rewards.GetRewardList()) param.RewardList.push_back(set.GetGiftData());
  return param;
}
