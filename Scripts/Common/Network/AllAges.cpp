/*
 * Walks a reply and takes out the maps marked with 1, at any depth it reaches. LeaveOut and
 * IsLeftOut call each other: one drops entries of a map, the other judges a value and cleans what
 * it holds.
 */
#include "Scripts/Common/Network/AllAges.h"

#include "Engine/Data/MessagePack.h"

using namespace Engine;

static constexpr std::string_view MARK = "is_adult";

// Large tables stay packed unless the mark stands in their bytes.
static bool MayHoldMark(const Value& value) {
  auto* packed = value.StillPacked();
  if (!packed) return true;
  Unpacker from(*packed);
  from.Skip();
  return std::string_view(packed->at, from.at()).contains(MARK);
}

static bool IsLeftOut(Value& value);
static void LeaveOut(Value::Map& map) {
  // Collected first, because removing entries inside the loop would disturb it.
  std::vector<std::string> marked;
  for (auto& [key, value] : map)
    if (IsLeftOut(value)) marked.push_back(key);
  for (auto& key : marked) map.Remove(key);
}
static bool IsLeftOut(Value& value) {
  const bool isMap = value.kind() == Value::MAP;
  if ((!isMap && value.kind() != Value::LIST) || !MayHoldMark(value)) return false;
  // The list itself stays, even if no element is left.
  if (!isMap) return std::erase_if(value.EditList(), IsLeftOut), false;
  if (value[MARK].Or(0) != 1) return LeaveOut(value.EditMap()), false;
  if (!value.Find("notice_id")) return true;
  // A marked notice is kept with another picture: "a" becomes "a_gn".
  value.EditMap().Set("image_path", value["image_path"].ToText() + "_gn");
  return false;
}

void LeaveOutAdult(Value::Map& reply, std::string_view bytes) {
  if (bytes.contains(MARK)) LeaveOut(reply);
}
