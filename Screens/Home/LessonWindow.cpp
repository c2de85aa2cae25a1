/*
 * Loads the picture of a room and then fills its places with figures. The same isPlaying flag
 * picks the room's picture and each figure's motion, so the two agree.
 */
#include "Screens/Home/LessonWindow.h"

#include "Engine/Data/Random.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;

FIELDS_IN(LessonWindowUnitData, Component, UnitId, MotionName, IdleMotionName, FacialUPName, FacialLowName,
          UnitScale, _figure)
FIELDS_IN(LessonWindow, Component, _imageRoom, _lessonWindowUnitDatas)

static constexpr float FACE_MIX_SECONDS = 1;

Task<> LessonWindowUnitData::Show(int unitId, bool isPlaying, Token token) {
  _figure->Construct({}, UnitScale);
  const auto motion =
      SDUnitMotionFileNameConst::GetMotionNameByUnitId(unitId, isPlaying ? MotionName : IdleMotionName);
  co_await _figure->Show(unitId, motion).With(token);
  // The face is set after the figure has loaded; an empty name leaves that half of the face alone.
  if (!FacialUPName.empty()) _figure->SetFacialUp(FacialUPName, FACE_MIX_SECONDS);
  if (!FacialLowName.empty()) _figure->SetFacialLow(FacialLowName, FACE_MIX_SECONDS);
}

Task<> LessonWindow::Show(int64_t roomId, bool isPlaying, std::vector<int> showUnitIds, Token token) {
  const auto address = Format(ROOM_PATH, roomId, isPlaying ? "play" : "idle");
  co_await ImageAttach::LoadAsync(_imageRoom, ImageAttach::Hide::NONE, address).With(token);
  // The list was passed by value, so the caller's order is untouched.
  Random::Shared().Shuffle(showUnitIds);
  for (size_t i = 0; auto& place : _lessonWindowUnitDatas) {
    // The figures load side by side. With two ids and three places, the third place shows its own
    // UnitId.
    place->Show(i < showUnitIds.size() ? showUnitIds[i] : place->UnitId, isPlaying, token).Forget();
    ++i;
  }
}
