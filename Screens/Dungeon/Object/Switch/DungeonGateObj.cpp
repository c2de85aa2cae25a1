/*
 * Counts orbs in the cell's state and breaks the gate when the count reaches CoinMax. TakeOrb
 * drives the scene: it counts, shows the message and, on the last orb, runs GateBreak, which moves
 * the camera, rattles the gate and plays the break. Until then a click only reports the progress.
 */
#include "Screens/Dungeon/Object/Switch/DungeonGateObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_gate.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

void DungeonGateObj::OnInit() {
  Map().ObjGate = this;
  SetPass(IsBrokenGate());
  // A broken gate gets no look, so _tpGate stays unset from here on.
  if (IsBrokenGate()) return;
  _tpGate = CreateLookWith<TP_gate>();
  _tpGate->Init(DropID());
}
void DungeonGateObj::OnClick() {
  if (IsBrokenGate()) return DungeonObjectBase::OnClick();
  OpenPrompt({.Message = Format("{0}\nオーブを{1}つ集める必要があります。　\n 現在：{2}/{3}",
                                MstDungeonObj.GetDescription(), CoinMax(), State(), CoinMax())});
}
Task<> DungeonGateObj::TakeOrb() {
  const auto hold = Manager().HoldInput();
  // Equality lets only the orb that completes the count break the gate: with CoinMax 3, state 2
  // becomes 3 and breaks it.
  const bool isLast = ++State() == CoinMax();
  co_await Tell(DungeonConst::Message::GET_KEY_ITEM);
  if (isLast) co_await GateBreak();
}
Task<> DungeonGateObj::GateBreak() {
  constexpr float FLIGHT_TIME = 2, BREAK_TIME = 0.5f;
  _cell->Free();
  co_await CameraController().MoveToTarget(_cell->Position(), FLIGHT_TIME);
  co_await Rattle();
  _tpGate->PlayGateBreak();
  co_await Seconds(BREAK_TIME, token());
  co_await CameraController().MoveToPlayer(FLIGHT_TIME);
}
Task<> DungeonGateObj::Rattle() {
  constexpr float REACH = 0.2f * BaseCell::PIXELS_PER_UNIT, MOVE_TIME = 0.05f;
  constexpr int MOVES = 40;
  const auto gate = Get<Element>();
  // Forty moves of 0.05 seconds shake for about two seconds, and the even number ends the gate at
  // x 0.
  return Animate(this, 0.f, REACH, MOVE_TIME, [gate](float x) { gate->position.x = x; })
      .SetEase(Ease::LINEAR)
      .SetRepeat(MOVES, Repeat::BACK_AND_FORTH)
      .With(token());
}
