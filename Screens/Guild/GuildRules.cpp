/*
 * Checks a group's settings, looks up its level data and translates between dropdown positions and
 * stored values. The checks return the text of the first fault found. The Fill functions and their
 * index functions belong in pairs: the order in which options are added must stay the one that the
 * index functions calculate with.
 */
#include "Screens/Guild/GuildRules.h"

#include "Engine/Data/Find.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace GuildConst;

namespace GuildRules {
std::string NameLengthFault(const std::string& name) {
  const int length = LengthOf(name);
  if (length > GUILDNAME_MAX_LENGTH) return "グループ名は全角9文字（半角9文字）までです";
  if (length > 0 && length < GUILDNAME_MIN_LENGTH)
    return "グループ名は全角2文字（半角2文字）以上入力してください";
  return "";
}
std::string SettingsFault(const Guild& wanted) {
  // This comes first because NameLengthFault lets an empty name pass.
  if (wanted.name.empty()) return "グループ名が空白です";
  if (auto fault = NameLengthFault(wanted.name); !fault.empty()) return fault;
  if (wanted.emblem_id < 1) return "グループアイコンが指定されていません";
  if (LengthOf(wanted.join_description) > JOIN_DESCRIPTION_MAX_LENGTH)
    return "加入説明は全角30文字（半角30文字）までです";
  return "";
}

const MstGuildLevel* FindLevel(const Levels& levels, int level) {
  return FindBy(levels, &MstGuildLevel::level, level);
}
std::string MemberLimitText(const Guild& guild, const Levels& levels) {
  auto* level = FindLevel(levels, guild.level);
  return level ? std::to_string(level->member_count) : "";
}
float LevelProgress(const Guild& guild, const Levels& levels) {
  auto *level = FindLevel(levels, guild.level), *next = FindLevel(levels, guild.level + 1);
  // Besides the last level, this catches a next level that needs no more experience, where the
  // division would be by zero or negative.
  if (!level || !next || next->exp <= level->exp) return 1;
  // With 100 for this level, 300 for the next and 150 reached, the result is 50 / 200 = 0.25.
  return float(guild.exp - level->exp) / float(next->exp - level->exp);
}

void FillJoinLevels(Dropdown& dropdown) {
  std::vector<std::string> levels;
  for (int level = JOIN_LEVEL_LOWER; level <= JOIN_LEVEL_UPPER; level += JOIN_LEVEL_STEP)
    levels.push_back(std::to_string(level));
  dropdown.ClearOptions();
  dropdown.AddOptions(levels);
}
int JoinLevelAt(int index) { return JOIN_LEVEL_LOWER + index * JOIN_LEVEL_STEP; }
int IndexOfJoinLevel(int level) {
  const int index = (level - JOIN_LEVEL_LOWER) / JOIN_LEVEL_STEP;
  // The way back through JoinLevelAt rejects levels between two steps. It is also needed below the
  // range, as division rounds towards zero: with choices from 10 in steps of 5, level 7 gives
  // index 0, but index 0 means 10.
  return index >= 0 && level <= JOIN_LEVEL_UPPER && JoinLevelAt(index) == level ? index : 0;
}
void FillJoinTypes(Dropdown& dropdown, bool withClosed) {
  dropdown.ClearOptions();
  // JoinTypeAt only adds the index to FREE, so the entries have to come in the order of the enum's
  // values, beginning with FREE.
  for (auto& [type, text] : JoinTypeDict)
    if (withClosed || type != JoinType::NOAPP) dropdown.AddOptions({text});
}
int JoinTypeAt(int index) { return int(JoinType::FREE) + index; }
int IndexOfJoinType(int type) {
  return std::clamp(type, int(JoinType::FREE), int(JoinType::NOAPP)) - int(JoinType::FREE);
}

void LoadEmblem(Ptr<Image> image, int emblemId) {
  if (emblemId < 1) return ImageAttach::Clear(image, ImageAttach::Hide::COLOR);
  ImageAttach::Load(image, ImageAttach::Hide::COLOR, GetAssetCatalogEmblemFormat(emblemId));
}
}  // namespace GuildRules
