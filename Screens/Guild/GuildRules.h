// The limits of a group's texts and settings, and the parts of forms that several of its windows share.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/UserData/Guild.h"

namespace GuildRules {
inline constexpr int GUILDNAME_MIN_LENGTH = 2, GUILDNAME_MAX_LENGTH = 9, JOIN_DESCRIPTION_MAX_LENGTH = 30;
using Levels = std::vector<MstGuildLevel>;

// What to tell the player; empty when all is well.
std::string NameLengthFault(const std::string& name);  // an empty name has none
std::string SettingsFault(const Guild& wanted);

const MstGuildLevel* FindLevel(const Levels& levels, int level);
std::string MemberLimitText(const Guild& guild, const Levels& levels);  // empty for an unknown level
float LevelProgress(const Guild& guild, const Levels& levels);  // towards the next one; full at the last

void FillJoinLevels(Engine::Dropdown& dropdown);
int JoinLevelAt(int index);
int IndexOfJoinLevel(int level);  // the first for a level that is no choice
void FillJoinTypes(Engine::Dropdown& dropdown, bool withClosed);
int JoinTypeAt(int index);
int IndexOfJoinType(int type);

void LoadEmblem(Engine::Ptr<Engine::Image> image, int emblemId);
}  // namespace GuildRules
