/*
 * Lights a torch once and releases the cells around it from the dark. OnInit shows the flame of a
 * torch that is already used, LoadTorchON releases its cells, and TorchON does both for one just
 * lit.
 */
#include "Screens/Dungeon/Object/Switch/DungeonTorchObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

using namespace DungeonConst::Message;

void DungeonTorchObj::OnInit() {
  Map().ObjTorchList.Add(this);
  SetPass(false);
  CreateLook();
  ShowFlame();
}
void DungeonTorchObj::ShowFlame() {
  // A look without a child named Flame is accepted and simply shows none.
  if (auto flame = _look->Find("Flame")) flame->SetActive(IsUsed());
}
void DungeonTorchObj::LoadTorchON() {
  if (!IsUsed()) return;
  Map().TorchReleaseCell(*_cell);
  Manager().PlayTorchUsedGimmickAdv = false;
}
void DungeonTorchObj::OnClick() {
  Prompt prompt{.Header = Replace(MstDungeonObj.name, "[name]",
                                  IsUsed() ? ON_STATE_TORCH_ACTION : OFF_STATE_TORCH_ACTION),
                .Message = IsUsed() ? ON_STATE_TORCH : OFF_STATE_TORCH};
  // A lit torch only tells its state; its prompt carries no action.
  if (!IsUsed()) prompt.OnArrived = {this, &DungeonTorchObj::TorchON};
  OpenPrompt(std::move(prompt));
}
Task<> DungeonTorchObj::TorchON() {
  constexpr float LIGHT_TIME = 0.5f;
  const auto hold = Manager().HoldInput();
  // Read before LoadTorchON clears the flag below; read later it would be false and the story
  // would be skipped.
  const bool isFirst = Manager().PlayTorchUsedGimmickAdv;
  co_await SaveAsUsed();
  // The flame and the cell release both check IsUsed, so they follow the save.
  ShowFlame();
  LoadTorchON();
  co_await Seconds(LIGHT_TIME, token());
  co_await Tell(ON_TORCH);
  if (isFirst) co_await LoadAdvSub();
}
