/*
 * Ties an object to its cell and gives subclasses their shared tools for looks, walking, prompts,
 * messages and saving. Init must come first, since Manager() and State() reach everything through
 * _cell. A gimmick typically goes from OnClick to OpenPrompt, whose yes button walks to the front
 * and then runs the subclass's action. The used state lives in the cell's user data, not in the
 * object.
 */
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Screens/Dungeon/Event/DungeonMapStories.h"
#include "Screens/Dungeon/Gimmick/DungeonGimmickChangeObject.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Window/DungeonGimmickObjectWindow.h"
#include "Screens/Dungeon/Window/DungeonMessageWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonObjectBase::Init(Ptr<BaseCell> cell, const ::MstDungeonObj& mstDungeonObj) {
  _cell = cell;
  MstDungeonObj = mstDungeonObj;
  // Comes last because overrides read the cell's state and the record.
  OnInit();
}
DungeonMap& DungeonObjectBase::Map() const { return *Manager().Map; }
DungeonPlayerUnit& DungeonObjectBase::PlayerUnit() const { return *Manager().PlayerUnit; }
DungeonCameraController& DungeonObjectBase::CameraController() const { return *Manager().CameraController; }

// ---------------------------------------------------------------- its look
void DungeonObjectBase::CreateLook(int objectId) {
  // Without this the old look would stay on the cell beside the new one.
  if (_look) _look->Destroy();
  _look = Manager().ResourceLoader->GetGimmickTemplate(objectId)->Clone(object());
  _look->SetActive(true);
}
void DungeonObjectBase::ChangeLookByDetail() {
  // Details count from 1 and variants from 0: detail 3 picks variant 2, while 0 and 1 both pick
  // variant 0.
  if (auto variants = _look->Get<DungeonGimmickChangeObject>()) variants->Change(std::max(DetailID() - 1, 0));
}
Task<> DungeonObjectBase::ScaleDown() {
  constexpr float DURATION = 0.5f;
  // Objects that never made a look, such as used recovery points, finish at once.
  if (!_look) co_return;
  const auto look = _look->Get<Element>();
  co_await Animate(look.get(), look->scale, Vector2{0.01f, 0.01f}, DURATION,
                   [look](Vector2 now) { look->scale = now; })
      .SetEase(Ease::IN_OUT_SINE)
      .With(token());
  // The scale stays at 0.01, so showing this look again would also need its scale set back.
  _look->SetActive(false);
}

// ---------------------------------------------------------------- taps
void DungeonObjectBase::OnClick() {
  // Taps on the player's own cell or on a closed one are ignored, without even a frame.
  if (PlayerUnit().IsCurrentPos(*_cell) || _cell->CellData.is_pass < 1) return;
  if (!Map().MoveGoal(_cell)) DungeonMessageWindow::Create(DungeonConst::Message::NOT_EXISTS_CELL);
  ShowGroundFrame();
}
void DungeonObjectBase::OnDayCellClick() {
  const DateTime open = Manager().Model.MstDungeon.StartOfDay(_cell->CellData.diff_day);
  DungeonMessageWindow::Create(GetDayCellText(open - ServerTimeKeeper::Inst().Now()));
  ShowGroundFrame();
}
std::string DungeonObjectBase::GetDayCellText(TimeSpan remaining) {
  // Zero counts as open already, so the countdown below has only positive times to write.
  if (remaining <= TimeSpan()) return "すでに解放されています\n近くのアイドルに話しかけて解放しましょう";
  std::string text = "あと";
  // Units at zero are left out, but seconds are written even then: 1 day, 0 hours, 5 minutes and 0
  // seconds read "あと1日5分0秒後に解放されます".
  if (remaining.Days() > 0) text += Format("{0}日", remaining.Days());
  if (remaining.Hours() > 0) text += Format("{0}時間", remaining.Hours());
  if (remaining.Minutes() > 0) text += Format("{0}分", remaining.Minutes());
  return text + Format("{0}秒", remaining.Seconds()) + "後に解放されます";
}
void DungeonObjectBase::ShowGroundFrame() { Manager().ShowGroundFrame(_cell->TrfGround()); }

// ---------------------------------------------------------------- being used
std::vector<Ptr<BaseCell>> DungeonObjectBase::GetPathToFront() const {
  return Map().GetPathGoal(_cell, true);
}
bool DungeonObjectBase::WalkToFront(Action<> onArrived) {
  const auto path = GetPathToFront();
  // An empty path is handed on as well; callers learn of it from the result.
  PlayerUnit().MovePath(path, std::move(onArrived), true);
  return !path.empty();
}
void DungeonObjectBase::OpenPrompt(Prompt prompt) {
  // Found once, when the window opens. The walk captures copies of the path and the prompt, as it
  // runs after this method has returned.
  const auto path = GetPathToFront();
  Action<> walk;
  if (prompt.OnArrived)
    walk = {this, [this, path, prompt] { PlayerUnit().MovePath(path, prompt.OnArrived, prompt.IsSave); }};
  // Yes is available only if the gimmick is usable and a way exists.
  ShowWindow<DungeonGimmickObjectWindow>(
      {.Header = prompt.Header.empty() ? MstDungeonObj.name : prompt.Header,
       .Message = prompt.Message.empty() ? MstDungeonObj.GetDescription() : prompt.Message,
       .YesText = prompt.YesText,
       .OnResultYes = walk,
       .IsAvailable = prompt.IsUsable && !path.empty(),
       .Gimmick = _look});
  ShowGroundFrame();
}
Task<> DungeonObjectBase::Tell(std::string message) {
  co_await DungeonMessageWindow::Create(std::move(message)).With(token());
}
Task<> DungeonObjectBase::SaveAsUsed() {
  // The state changes before the request and the old value is kept, to be put back if the request
  // is dropped.
  const int before = std::exchange(State(), BaseCell::STATE_USED);
  if (co_await UnlessDropped(Manager().CellChangeState(), token())) co_return;
  State() = before;
  // Throwing ends the awaiting caller too, so its steps for a used gimmick do not run.
  throw Cancelled();
}
Task<> DungeonObjectBase::LoadAdvSub() {
  // Asking marks a story as read, so it is asked only when it can be played.
  while (Manager().Stories->IsPlayingAdv()) co_await NextFrame(token());
  if (auto story = _cell->GetSubEvent(DungeonEvent::IfType::USED_GIMMICK)) story->ExecuteEvent(Manager());
}
