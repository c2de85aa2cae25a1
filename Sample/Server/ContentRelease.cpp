// Contents that open while the player goes on: each is announced once and has its lock taken off once.
#include "Sample/Server/Home.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static constexpr const char* RELEASES = "UserContentRelease";
static constexpr int ANNOUNCED = 2;  // the progress with which a release is complete

bool Sample::IsOpen(Call& call, const Value& contentId) {
  auto& content = *Content::Find("MstContentRelease", "content_id", contentId);
  auto& next = call.Player("UserAreaStage");
  return std::pair(content.At("trigger_value_1").Or(0), content.At("trigger_value_2").Or(0)) <
         std::pair(next["area_id"].Or(1), next["stage_id"].Or(1));
}

// What is open from the start, or after the first stage, is explained by the first tutorial.
static bool IsNews(Call& call, const Value& content) {
  using namespace AppConstData::ContentRelease::TRIGGER_TYPE;
  if (content["content_id"].Or(0) ==
      AppConstData::ContentRelease::ContentID::CONTENT_ID_END_OF_FIRST_TUTORIAL)
    return call.player["has_played_tutorial"].Or(false);
  const int type = content["trigger_type"].Or(0), first = content["trigger_value_1"].Or(0);
  if (type == TRIGGER_TYPE_PLAYER_LEVEL)
    return first > 1 && call.Player("UserStatus")["level"].Or(1) >= first;
  return type == TRIGGER_TYPE_STORY && std::pair(first, content["trigger_value_2"].Or(0)) > std::pair(1, 1) &&
         Sample::IsOpen(call, content["content_id"]);
}
// The territory once opened before its first place did: whoever has been told of that one knows it.
static bool WasOpenBefore(Call& call, const Value& content) {
  using namespace AppConstData::ContentRelease::ContentID;
  return content["content_id"] == CONTENT_ID_TERRITORY &&
         call.Find(RELEASES, "content_id", CONTENT_ID_THEATER_ROOM);
}
// A content is explained by Story/content_ID.txt, if there is one, or by a page of the manual.
static std::string StoryOf(int64_t contentId) { return Sample::Story(Format("content_{0}", contentId)); }
static Value::Map TutorialOf(const Value& content) {
  const int id = content["content_id"].Or(0);
  if (!StoryOf(id).empty()) return {{"content_id", id}, {"adv_id", id}};
  auto* guide = Content::Find("ContentGuide", "content_id", id);
  return guide ? *guide : Value::Map{};
}
OPERATION(Tutorial, getContentReleaseAdv) { call.reply["script"] = StoryOf(call.Number("content_id")); }

void Sample::AnnounceContents(Call& call) {
  Value::List announced;
  for (auto& content : Content::Table("MstContentRelease")) {
    if (!IsNews(call, content)) continue;
    auto* known = call.Find(RELEASES, "content_id", content["content_id"]);
    if (!known && WasOpenBefore(call, content)) continue;
    if (content["content_id"] == AppConstData::ContentRelease::ContentID::CONTENT_ID_UNIT_DIARY && !known)
      ListForPosters(call);  // without them the posters have no mark
    if (!known)
      call.Player(RELEASES).EditList().push_back(
          Value::Map{{"content_id", content["content_id"]}, {"progress", 1}, {"progress_end", ANNOUNCED}});
    if (!known || known->Get("progress").Or(0) < known->Get("progress_end").Or(0))
      announced.push_back(
          Value::Map{{"content_release", content}, {"content_tutorial", TutorialOf(content)}});
  }
  if (announced.empty()) return;
  call.reply["NotifyContentRelease"] = std::move(announced);
  call.Send(RELEASES);
}

static void Mark(Call& call, const char* field, int value) {
  for (auto id : call.Numbers("idList"))
    if (auto* release = call.Find(RELEASES, "content_id", id)) (*release)[field] = value;
  call.Send(RELEASES);
}
OPERATION(Home, updateContentProgress) { Mark(call, "progress", ANNOUNCED); }
OPERATION(Home, setContentIsCheck) { Mark(call, "is_check", 1); }
