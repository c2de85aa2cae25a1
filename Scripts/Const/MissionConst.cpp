/*
 * Writes mission descriptions and progress as text for the screen. Progress takes one of two ways,
 * chosen by mission type: plain amounts, or stage codes that are split into chapter and stage.
 * Both give a goal text, a current text and a ratio. The functions ending in Old call these first
 * and join the result into one coloured string.
 */
#include "Scripts/Const/MissionConst.h"

#include <algorithm>

#include "Engine/Data/Text.h"
#include "Scripts/Common/VantorTextFormat.h"

namespace MissionConst {
std::string GetDetailText(const std::string& detail, int defaultFontSize, int multilineFontSize) {
  // Looks for a backslash followed by an n, two characters in the raw text, and not for a real
  // newline.
  bool multiline = detail.find("\\n") != std::string::npos;
  return "<size=" + std::to_string(multiline ? multilineFontSize : defaultFontSize) + ">" +
         Engine::WithLineBreaks(detail) + "</size>";
}
}  // namespace MissionConst

namespace MissionTriggerConst {
namespace {
struct Stage {
  int64_t chapter, stage;
  // Code 12005 is chapter 12, stage 5, and reads "12-5".
  explicit Stage(int64_t code) : chapter(code / 1000), stage(code % 1000) {}
  std::string Text() const { return std::to_string(chapter) + "-" + std::to_string(stage); }
};
// A goal of zero gives 0 instead of a division by zero.
float Ratio(int64_t count, int64_t condition) { return condition ? float(count) / float(condition) : 0; }
constexpr const char *DONE = "<color=#ff8228>", *OPEN = "<color=#6e647d>", *PALE = "<color=#6e647dbf>";
}  // namespace

Progress GetNormalProgressData(int64_t condition, int64_t count) {
  auto text = VantorTextFormat::ToRoundedItemAmountText(condition);
  // Past the goal, the goal's text stands for both: 150 of 100 shows as 100.
  if (count >= condition) return {text, text, 1};
  return {text, VantorTextFormat::ToRoundedItemAmountText(count), Ratio(count, condition)};
}
Progress GetMainQuestProgressData(int64_t condition, int64_t count) {
  // With nothing cleared yet, the count is taken as 1000, which shows as "1-0".
  Stage goal(condition), now(count < 1 ? 1000 : count);
  // Stages only matter within the goal's chapter. For goal 3005, 2010 gives 0, 4001 gives 1, and
  // 3002 gives 2 / 5 = 0.4.
  float ratio = now.chapter != goal.chapter ? now.chapter > goal.chapter
                : now.stage >= goal.stage   ? 1
                                            : Ratio(now.stage, goal.stage);
  return {goal.Text(), now.Text(), ratio};
}
Progress GetProgressData(int64_t condition, int64_t count, int missionType) {
  return missionType == int(MissionType::MainQuestStage) ? GetMainQuestProgressData(condition, count)
                                                         : GetNormalProgressData(condition, count);
}

ProgressText GetNormalProgressDataOld(int64_t condition, int64_t count) {
  auto data = GetNormalProgressData(condition, count);
  if (count >= condition) return {DONE + data.condition + PALE + "/" + data.condition, 1};
  return {OPEN + data.progress + "/" + PALE + data.condition, data.ratio};
}
ProgressText GetMainQuestProgressDataOld(int64_t condition, int64_t count) {
  auto data = GetMainQuestProgressData(condition, count);
  bool done = data.ratio >= 1;
  return {(done ? DONE + data.condition : OPEN + data.progress) + PALE + "/" + data.condition, data.ratio};
}
ProgressText GetProgressDataOld(int64_t condition, int64_t count, int missionType) {
  return missionType == int(MissionType::MainQuestStage) ? GetMainQuestProgressDataOld(condition, count)
                                                         : GetNormalProgressDataOld(condition, count);
}
}  // namespace MissionTriggerConst
