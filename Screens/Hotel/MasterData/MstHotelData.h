// The master data that only the dorm needs: how idols move in it.
#pragma once
#include "Engine/Core/Fields.h"
#include "Screens/Hotel/HotelStore.h"

class APIResult;

// How an idol uses an interior. She notices it from the cell `grid`, seen from the interior's own, and steps
// from there by `offset`; the fields with `_flip` hold for a mirrored interior.
struct MstHotelInteriorAnimation {
  int interior_id = 0;
  std::string charactor_ids;
  int grid_x = 0, grid_y = 0, grid_x_flip = 0, grid_y_flip = 0;
  float offset_x = 0, offset_y = 0, offset_x_flip = 0, offset_y_flip = 0;
  int flip_chara = 0;
  std::string animation;
  float loop_duration = 0;
  FIELDS(interior_id, charactor_ids, grid_x, grid_y, grid_x_flip, grid_y_flip, offset_x, offset_y,
         offset_x_flip, offset_y_flip, flip_chara, animation, loop_duration)
};

// A pose for the camera.
struct MstHotelRandomAnimation {
  std::string motion_name;
  int ignore_facial = 0;
  FIELDS(motion_name, ignore_facial)
};

struct MstHotelCharactorBehavior {
  int charactor_id = 0;
  int move_speed = 0;  // hundredths of a cell in a second
  std::string fansa_motion_names, talk_motion_names, joy_motion_names;
  FIELDS(charactor_id, move_speed, fansa_motion_names, talk_motion_names, joy_motion_names)
};

class MstHotelData : public HotelStore<MstHotelData> {
 public:
  std::vector<MstHotelInteriorAnimation> MstHotelInteriorAnimationList;
  std::vector<MstHotelRandomAnimation> MstHotelRandomAnimationList;
  std::vector<MstHotelCharactorBehavior> MstHotelCharactorBehaviorList;
  int InteriorGachaPriceToDrawTenTimes = 0;

  void SetMstData(const APIResult& masterData);  // what it does not hold stays
};
