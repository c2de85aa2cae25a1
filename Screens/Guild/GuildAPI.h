// What the client keeps of the player's own group: its record and members, the roles, and all its badges.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/Guild.h"
#include "Scripts/Common/UserData/GuildHunt.h"

class GuildAPI {
 public:
  static GuildAPI& Inst();  // emptied for a new player
  static inline Engine::Event<> UpdateEvent;

  std::optional<::Guild> Guild;
  std::vector<::GuildMember> GuildMember;
  std::vector<::GuildFundPurchaseLog> GuildFundPurchaseLog;
  int JoinNum = 0;       // requests that wait
  float RewardRate = 0;  // of the raid, as the last reply gave it

  void SetAPIResult(const APIResult& reply);  // of any reply that may carry group data
  void Clear() { *this = {}; }

  int Level() const { return Guild ? Guild->level : 0; }
  int ActivityValue() const { return Guild ? Guild->activity_value : 0; }
  const ::GuildMember* FindMember(int64_t userId) const;  // none for one who has left

  bool IsLeader() const;
  bool IsSubleader(int64_t userId) const;
  bool IsSubleader() const;
  bool CanManage() const { return IsLeader() || IsSubleader(); }

  bool IsJoinBadge() const { return CanManage() && JoinNum > 0; }
  static bool IsChatBadge();
  bool IsGuildFundBadge() const;
  bool IsGuildBossBadge() const;
  static bool IsHuntStageUnseen(const GuildHuntUnlock& stage);  // since it last opened
  static void SetHuntStageSeen(int stageId);
  bool IsGuildRaidBadge() const;
  static bool IsOpenGuildRaidToday();
  static bool IsTerritoryBadge();
  static void CloseGuildBossBadgeDisplay();

  // Whether the server accepts these texts. It tells the player if not.
  static Engine::Task<bool> GuildCheck(std::vector<std::string> texts);
  // The server refuses inside a successful reply. A refusal is shown under this title.
  static bool Confirm(const APIResult& reply, const std::string& title);

 private:
  bool _isGuildRaidMatched = false, _isGuildFundBadgeOn = false;
  std::vector<UserGuildHuntStatus> _userGuildHuntStatusList;
  std::vector<GuildHuntUnlock> _guildHuntUnlock;
};
