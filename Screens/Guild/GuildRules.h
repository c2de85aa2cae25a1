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
std::string MemberCountText(const Guild& guild, const Levels& levels);
float LevelProgress(const Guild& guild, const Levels& levels);  // towards the next one; full at the last

void FillJoinLevels(Engine::Dropdown& dropdown);
int JoinLevelAt(int index);
int IndexOfJoinLevel(int level);  // the first for a level that is no choice
void FillJoinTypes(Engine::Dropdown& dropdown, bool withClosed);
int JoinTypeAt(int index);
int IndexOfJoinType(int type);

void LoadEmblem(Engine::Ptr<Engine::Image> image, int emblemId);
// Registers a text with the platform, in place of the one with these ids where it can. Gives its id. After a
// failure, which the player is told, the caller ends as cancelled.
Engine::Task<std::string> RegisterText(std::string text, int64_t appId = 0, int64_t textId = 0);
}  // namespace GuildRules
