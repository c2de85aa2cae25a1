// The guided tutorial of the tour. Its operations are those of the tour, at a venue next to the player's
// first.
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/TourIdols.h"
#include "Sample/Server/TourMap.h"
#include "Sample/Server/Tutorial.h"

using namespace Engine;

namespace Sample::Tour {
namespace {
using ConstLegion::Tutorial::Progress;

Row& Lesson(Call& call) { return call.Player("tour_tutorial").EditMap(); }
bool HasIdols(Call& call) {
  return std::ranges::any_of(Slots(call), [](auto& slot) { return slot["user_unit_id"].Or(int64_t(0)) > 0; });
}
// It begins when the map opens and an idol can sing; who has won a venue by then does without.
void ChooseLesson(Call& call) {
  Row& lesson = Lesson(call);
  if (!IsNewcomer(call) || !lesson.empty() || !HasIdols(call)) return;
  auto* venue = OwnVenues(call).size() == 1 ? FirstStage(call) : nullptr;
  lesson["progress"] = int(venue ? Progress::MAP_INTRODUCTION : Progress::END);
  if (venue) lesson["x"] = venue->x, lesson["y"] = venue->y;
}
REGISTER Part(INDEX, ChooseLesson);
void SendLesson(Call& call) {
  const Row& lesson = Lesson(call);
  call.reply["TutorialProgress"] = lesson.Get("progress").Or(int(Progress::END));
  call.reply["TutorialUnitLevel"] = IsFirstLive(call) ? FIRST_LIVE_LEVEL : -1;
  if (lesson.Contains("x")) call.reply["TutorialStartPosition"] = lesson;
}
REGISTER Part(STATUS, SendLesson);

void AsInTour(Call& call, const char* operation) { Operation::Find("Legion", operation)(call); }
}  // namespace

bool IsNewcomer(Call& call) {
  const std::string start = BeginningOf(call);
  return start == "new" || start == "registered";
}
bool IsFirstLive(Call& call) { return Lesson(call).Get("progress") == int(Progress::BATTLE); }

OPERATION(LegionTutorial, createMap) { AsInTour(call, "createMap"); }
OPERATION(LegionTutorial, updateMap) { AsInTour(call, "updateMap"); }
OPERATION(LegionTutorial, getLegionBattleData) { AsInTour(call, "getLegionBattleData"); }
OPERATION(LegionTutorial, startBattle) { AsInTour(call, "startBattle"); }
OPERATION(LegionTutorial, finishBattle) {
  AsInTour(call, "finishBattle");
  const Value level = call.reply.Get("TutorialUnitLevel");  // the result shows who sang
  if (HasWon(call) && IsFirstLive(call)) Lesson(call)["progress"] = int(Progress::SET_CAMP);
  SendLesson(call);
  call.reply["TutorialUnitLevel"] = level;
}
OPERATION(LegionTutorial, getUserMapStatus) {
  for (auto* axis : {"x", "y"}) call.parameters.TryAdd(axis, Lesson(call).Get(axis));
  AsInTour(call, "getUserMapStatus");
}
OPERATION(LegionTutorial, changeCampPosition) {
  call.parameters["now_x"] = Lesson(call).Get("x");
  call.parameters["now_y"] = Lesson(call).Get("y");
  AsInTour(call, "changeCampPosition");
}
OPERATION(LegionTutorial, getTutorialData) {
  call.reply["Script"] = Story(Format("tour_{0}", call.Number("tutorial_progress")));
}
OPERATION(LegionTutorial, updateTutorialProgress) {
  Lesson(call)["progress"] = call.Number("tutorial_progress");
  SendStatus(call);
}
OPERATION(LegionTutorial, battleResult) { call.Send("UserStatus"); }
}  // namespace Sample::Tour
