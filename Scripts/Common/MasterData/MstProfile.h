#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// A profile icon frame.
struct MstFavoriteIconFrame {
  int frame_id = 0;  // frame id (also the id of a reward of kind FAVORITE_ICON_FRAME, 7)
  int is_free = 0;
  std::string name, path, detail;
  FIELDS(frame_id, is_free, name, path, detail)
  static constexpr auto KEY = &MstFavoriteIconFrame::frame_id;
};

// A badge of honour, shown in the profile.
struct MstBadge {
  int badge_id = 0, category = 0;
  std::string name;
  std::string path;  // the badge picture is loaded from the content-catalog address "Badge/" + path + ".png"
  std::string condition, detail;
  FIELDS(badge_id, category, name, path, condition, detail)
  static constexpr auto KEY = &MstBadge::badge_id;
};

// A chat stamp.
struct MstChatStamp {
  int stamp_id = 0;  // stamp id; the chat loads the stamp's image by it
  std::string stamp_text;
  FIELDS(stamp_id, stamp_text)
};
