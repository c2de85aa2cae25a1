#include "Screens/Guild/GuildRaid/Window/GuildRaidChallengeLogContent.h"

#include "Screens/Guild/GuildRaid/Data/GuildRaidRecords.h"
#include "Screens/Guild/GuildRaid/GuildRaidResultWinContent.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(GuildRaidChallengeLogContent)
FIELDS_IN(GuildRaidChallengeLogContent, Component, _favoriteIcon, _totalDamageText, _lastRecordText,
          _btn_openBattleStatistics)

void GuildRaidChallengeLogContent::Init(const GuildRaidRecord& record, int64_t damageMax) {
  auto& me = *UserData::Inst().USER_STATUS;
  _totalDamageText->text = Format("{0:#,0}", record.total_damage);
  _lastRecordText->text = Format("{0:yyyy/MM/dd HH:mm}", record.create_time);
  _favoriteIcon->Init(me.favorite_unit_id, me.favorite_frame_id, me.extra_frame_id, me.favorite_skin_id);
  _favoriteIcon->SetClickEvent([userId = me.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _btn_openBattleStatistics->OnlyOnClick(this,
                                         [=] { GuildRaidResultWinContent::ShowStats(record, damageMax); });
}
