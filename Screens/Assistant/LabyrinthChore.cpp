#include "Screens/Assistant/LabyrinthChore.h"

#include "Screens/Assistant/AssistantDesk.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Const/LabyrinthConst.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;
using namespace LabyrinthConst;

namespace {
constexpr int LAST_FLOOR = 3;

// The chore's own copy of the map. A reply replaces only what it holds.
struct Shoot {
  RecordList<UserLabyrinthStage> cells;
  UserLabyrinthProgress progress;

  void Read(const APIResult& reply) {
    ReadReply(reply["UserData"], {{"UserLabyrinthStage", cells}, {"UserLabyrinthProgress", progress}});
  }
  auto CurrentCell() const {
    return cells.Find(&UserLabyrinthStage::floor_id, progress.floor_id, &UserLabyrinthStage::event_cell_id,
                      progress.event_cell_id);
  }
  bool IsFloorDone() const {
    auto cell = CurrentCell();
    return cell && EventType(cell->event_type) == EventType::ENEMY_BOSS &&
           cell->open == CellStatus::REWARD_RECEIVED;
  }
  auto Position() const {
    return std::tuple(progress.floor_id, progress.event_cell_id, CurrentCell() ? CurrentCell()->open : 0);
  }
};
}  // namespace

Task<> LabyrinthChore::ExecuteLabyrinthBulk(AssistantRun::Ref run) {
  Shoot shoot;
  shoot.Read(co_await run->Ask("Labyrinth", "getStage"));
  co_await run->Pause();
  for (bool hasWorked = false; shoot.CurrentCell(); hasWorked = true) {
    const auto before = shoot.Position();
    if (!shoot.IsFloorDone()) {
      const APIResult reply = co_await run->Do("Assistant", "skipLabyrinthFloor");
      shoot.Read(reply);
      run->AddMessageAndLog(
          {"動画撮影：ライブ報酬", {}, reply["Result"]["Labyrinth"]["AcquireItem"].Rows<GiftData>()});
    } else if (shoot.progress.floor_id < LAST_FLOOR) {
      const auto difficulty =
          shoot.progress.floor_id == LAST_FLOOR - 1 ? DifficultyMode::HARD : DifficultyMode::NORMAL;
      shoot.Read(co_await run->Ask("Labyrinth", "proceedToNextFloor", {{"difficulty", int(difficulty)}}));
      run->AddMessageAndLog({"動画撮影：ピリオド終了", "次の撮影に向かいます"});
      co_await run->Pause();
      shoot.Read(co_await run->Ask("Labyrinth", "getStage"));
    } else {
      co_return run->Say(hasWorked ? "今回の動画撮影が完了しました" : "すでに動画撮影は完了済みです");
    }
    co_await run->Pause();
    if (shoot.Position() == before) co_return;  // the server moves it no further
  }
}
