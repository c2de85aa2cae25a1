/*
 * Shows the missions of the player's class and completes them, singly or all at once. Prepare
 * loads the list, hooks up the rows and the button, and draws the view. Both ways of completing
 * end in Complete, which sends the request, stores the reply, plays the animation and draws the
 * view again. The list in _userClassMissionList feeds the rows, the gauge and the counts alike, so
 * whatever is to be shown has to be put there first.
 */
#include "Screens/Legion/LegionClassMission/LegionClassWindow.h"

#include "Screens/Global/SparkFlight.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionClassMission/LegionClassMissionItem.h"
#include "Screens/Legion/LegionClassMission/LegionClassUpWindow.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionClassWindow)
FIELDS_IN(LegionClassWindow, VantorWindow, _imgCurrentIcon, _imgNextIcon, _imgProgressGauge, _txtCurrentClass,
          _txtNextClass, _verticalList, _itemTemplate, _btnAllComplete, _objRootClassMax, _classDetail,
          _missionGaugeFillTime, _missionListUpdateStartTime)

static const MstLegionClass* FindClass(int classId) { return LegionTables::Inst().Classes.Find(classId); }

// Sorts on the completed flag, false before true, so that missions still to be done head the list.
static std::vector<UserLegionClassMission> OpenOnesFirst(const APIResult& reply) {
  return SortedBy(ReadRecords<UserLegionClassMission>(reply["UserLegionClassMission"]),
                  &UserLegionClassMission::is_completed);
}

Task<> LegionClassWindow::Prepare(Token token) {
  const APIResult reply = co_await LegionAPI::Inst()->LoadClassMissionList().With(token);
  // Without a current class _classId keeps its starting value of 0.
  if (auto* own = LegionAPI::Inst()->GetCurrentClass()) _classId = own->class_id;
  _verticalList->Init(_itemTemplate->object());
  // Complete replaces the mission list while the view still has its former item count, so the
  // index is checked before a row is filled.
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    if (index < std::ssize(_userClassMissionList))
      row->Get<LegionClassMissionItem>()->Set(_userClassMissionList[index],
                                              {this, &LegionClassWindow::UpdateMissionComplete});
  });
  OnAwaitedClick(_btnAllComplete, this, &LegionClassWindow::UpdateAllMissionComplete);
  SetAPIResult(reply);
  UpdateView();
}
void LegionClassWindow::SetAPIResult(const APIResult& reply) {
  // A reply without the missions leaves the list as it was.
  if (reply.ContainsKey("UserLegionClassMission")) _userClassMissionList = OpenOnesFirst(reply);
}

void LegionClassWindow::UpdateView() {
  SetClassView();
  // One mission that has met its goal but is not yet completed is enough to enable the button.
  _btnAllComplete->interactable = std::ranges::any_of(
      _userClassMissionList, [](auto& mission) { return mission.IsCleared() && !mission.is_completed; });
  _imgProgressGauge->fillAmount = Progress();
  // With 5 missions, 2 of them completed, the text says that 3 are left. Without a next class it
  // is left alone.
  if (auto* next = FindClass(_classId + 1))
    _txtNextClass->text = Format("あと{0}個達成でランク{1}に昇格",
                                 std::ssize(_userClassMissionList) - CountCompleted(), next->name);
  ShowMissions();
}
void LegionClassWindow::SetClassView() {
  auto* current = FindClass(_classId);
  // An unknown class is treated like the top one: the details are hidden and the maximum view is
  // shown.
  const bool hasNext = current && _classId < ConstLegion::CLASS_MAX;
  for (auto& part : _classDetail) part->SetActive(hasNext);
  _objRootClassMax->SetActive(!hasNext);
  _txtCurrentClass->align = hasNext ? Align::LEFT : Align::CENTRE;
  _txtCurrentClass->text = Format("現在のランク{0}", current ? current->name : "");
  if (!hasNext) return;
  LegionSpriteLoader::AttachClassIconImage(_imgCurrentIcon, _classId);
  LegionSpriteLoader::AttachClassIconImage(_imgNextIcon, _classId + 1);
}
void LegionClassWindow::ShowMissions() { _verticalList->SetItemCount(int(_userClassMissionList.size())); }
int LegionClassWindow::CountCompleted() const {
  return int(std::ranges::count_if(_userClassMissionList, &UserLegionClassMission::is_completed));
}
// The share of completed missions, not of their single counts: 3 of 5 gives 0.6. An empty list
// gives 0.
float LegionClassWindow::Progress() const {
  return _userClassMissionList.empty() ? 0 : float(CountCompleted()) / float(_userClassMissionList.size());
}

// ---------------------------------------------------------------- completing
Task<> LegionClassWindow::UpdateMissionComplete(int missionType, Vector2 position) {
  return Complete(LegionAPI::Inst()->CompleteClassMissionAsync(missionType), position);
}
Task<> LegionClassWindow::UpdateAllMissionComplete() {
  return Complete(LegionAPI::Inst()->CompleteAllClassMissionAsync(),
                  _btnAllComplete->Get<Element>()->worldPosition());
}
// Shared by both ways of completing; `position` is where the sparks start. Only a cancelled
// request closes the window here. Other errors pass to the caller with the window left open.
Task<> LegionClassWindow::Complete(Task<APIResult> request, Vector2 position) {
  APIResult reply;
  try {
    reply = co_await request.With(token());
  } catch (const Cancelled&) {
    Close();  // what it shows may be out of date
    throw;
  }
  SetAPIResult(reply);
  // Kept aside because the animation puts its own missions into the field.
  Missions after = _userClassMissionList;
  // On a rise the reply carries two lists: the missions of the new class, already stored above,
  // and those of the class that was left. The animation gets the latter, so the gauge fills for
  // the old class before the new missions appear.
  const bool isClassUp = reply.GetValue("IsClassUp", false);
  if (isClassUp)
    if (auto* reached = FindClass(++_classId)) ShowWindow<LegionClassUpWindow>(*reached);
  co_await StartMissionClearAnim(
      position, isClassUp ? ReadRecords<UserLegionClassMission>(reply["PrevUserLegionClassMission"]) : after);
  // Puts the current missions back; UpdateView then draws them, with the new class if there was a
  // rise.
  _userClassMissionList = std::move(after);
  UpdateView();
}
// The gauge fills to these missions, while sparks fly from the button to the class's icon.
Task<> LegionClassWindow::StartMissionClearAnim(Vector2 position, Missions missions) {
  constexpr int SPARK_COUNT = 10;
  // The panel catches taps while the animation runs, so that no second completion is started
  // meanwhile.
  _barragePanel->raycastTarget = true;
  // Has to come before the sequence is built, since Progress reads this list for the gauge's goal.
  _userClassMissionList = std::move(missions);
  // Ten sparks are started, but just the last one is kept to be awaited.
  Tween lastSpark;
  for (int i = 0; i < SPARK_COUNT; ++i)
    lastSpark = SparkFlight{position, _imgCurrentIcon->element()->worldPosition(), Window()->sortingLayer,
                            Window()->sortingOrder + 1, i}
                    .Start(token());
  auto fill = [gauge = _imgProgressGauge](float amount) { gauge->fillAmount = amount; };
  // The gauge runs from where it stands to the new share. The rows change at their own time within
  // the sequence.
  co_await Sequence(this)
      .Append(Animate(this, _imgProgressGauge->fillAmount, Progress(), _missionGaugeFillTime, fill))
      .InsertCallback(_missionListUpdateStartTime, [this] { ShowMissions(); })
      .With(token());
  co_await lastSpark.With(token());
  // If closing has begun by now, the panel goes on catching taps.
  _barragePanel->raycastTarget = IsCloseCalled();
}
