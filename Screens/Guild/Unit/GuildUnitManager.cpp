#include "Screens/Guild/Unit/GuildUnitManager.h"

#include "Engine/Data/Random.h"
#include "Screens/Guild/GuildAPI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;
using namespace SDUnitMotionFileNameConst;

COMPONENT(GuildUnitManager)
FIELDS_IN(GuildUnitManager, Component, _places)

static constexpr int MotionTypeCommon = 1;
static constexpr float ModelScale = 2.8f, FACE_BLEND_TIME = .1f;

static std::vector<GuildMember> PlayerFirstThenAtRandom() {
  auto members = GuildAPI::Inst().GuildMember;
  Random::Shared().Shuffle(members);
  std::ranges::stable_partition(
      members, [](auto& member) { return member.user_id == UserData::Inst().USER_STATUS->user_id; });
  return members;
}
static int EntryOf(const std::string& list, int index) {
  const auto entries = Split(list, ",");
  return index < std::ssize(entries) ? Value(entries[index]).Or(0) : 0;
}

Task<> GuildUnitManager::Init(std::vector<MstGuildUnit> patterns) {
  if (patterns.empty()) co_return;
  const int lastPattern = std::ranges::max(patterns, {}, &MstGuildUnit::pattern_id).pattern_id;
  const int pattern = Random::Shared().Range(1, lastPattern + 1);
  const auto members = PlayerFirstThenAtRandom();
  std::vector<Task<>> figures;
  for (auto& row : patterns) {
    const auto index = size_t(row.pattern_index - 1);
    if (row.pattern_id == pattern && index < std::min(members.size(), _places.size()))
      figures.push_back(Show(_places[index], members[index], row));
  }
  co_await WhenAll(std::move(figures), token());
}
Task<> GuildUnitManager::Show(Place place, GuildMember member, MstGuildUnit row) {
  place.root->object()->SetActive(true);
  place.root->position = {float(row.pos_x), float(row.pos_y)};
  place.name->text = member.name;
  place.subLeaderMark->SetActive(member.is_subleader);
  place.leaderMark->SetActive(!member.is_subleader &&
                              member.user_id == GuildAPI::Inst().Guild->leader_user_id);

  const int pose = Random::Shared().Range(0, int(Split(row.motion_type, ",").size()));
  const int motionId = EntryOf(row.motion_id, pose);
  const int danceType = SimpleUiSkeletonView::GetDanceType(member.favorite_unit_id);
  const std::string motion = EntryOf(row.motion_type, pose) == MotionTypeCommon
                                 ? GetMotionName(CommonMotionMode(motionId), danceType)
                                 : GetMotionName(LiveMotionMode(motionId), danceType);
  place.figure->Construct({}, ModelScale);
  try {
    co_await place.figure->Show(member.favorite_unit_id, motion).With(token());
  } catch (const std::exception& error) {  // the screen opens without her
    Log::Write(LogType::WARNING, error.what());
    co_return place.root->object()->SetActive(false);
  }
  place.figure->SetFacialUp(GetFacialUpName(CommonFacialUpMode(EntryOf(row.facial_up_id, pose))),
                            FACE_BLEND_TIME, 0, true);
  place.figure->SetFacialLow(GetFacialLowName(CommonFacialLowMode(EntryOf(row.facial_low_id, pose))),
                             FACE_BLEND_TIME, 0, true);
  place.figure->SetFlip(row.flip);
}
