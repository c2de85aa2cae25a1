// The picture of a lesson room, with a small figure in each of its places.
#pragma once
#include "Engine/Engine.h"

class SimpleUiSkeletonView;

// One place of the room: who stands there when nobody else is given, and how she moves and looks.
class LessonWindowUnitData : public Engine::Component {
 public:
  HAS_FIELDS
  int UnitId = 0;
  std::string MotionName, IdleMotionName;  // while there is room for rewards, and when there is no more
  std::string FacialUPName, FacialLowName;
  float UnitScale = 3.5f;
  Engine::Task<> Show(int unitId, bool isPlaying, Engine::Token token);

 private:
  Engine::Ptr<SimpleUiSkeletonView> _figure;
};

class LessonWindow : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* ROOM_PATH =
      "HomeLessonWindow/home_lesson_window_{0:D5}/home_lesson_window_{0:D5}_{1}.png";
  // The idols take their places by chance; those for whom there is none stay away.
  Engine::Task<> Show(int64_t roomId, bool isPlaying, std::vector<int> showUnitIds, Engine::Token token);

 private:
  Engine::Ptr<Engine::Image> _imageRoom;
  std::vector<Engine::Ptr<LessonWindowUnitData>> _lessonWindowUnitDatas;
};
