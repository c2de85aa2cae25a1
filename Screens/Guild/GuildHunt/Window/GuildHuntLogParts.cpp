/*
 * Fills one row of the log with a member, the idol and the damage, and ties its button to the
 * statistics of that battle.
 */
#include "Screens/Guild/GuildHunt/Window/GuildHuntLogParts.h"

#include "Screens/Guild/GuildHunt/GuildHuntResultWinContent.h"
#include "Screens/Guild/Shared/GuildBossBattle.h"
#include "Screens/Guild/Shared/GuildMemberView.h"
#include "Scripts/Common/UserData/GuildHunt.h"

using namespace Engine;

COMPONENT(GuildHuntLogParts)
FIELDS_IN(GuildHuntLogParts, Component, _member, _textTotalDamage, _buttonStats)

void GuildHuntLogParts::Init(const GuildHuntLog& log) {
  object()->name = Format("Log{0}", log.id);
  _member->Show(log.user_id);
  _member->ShowIdol(log.favorite_unit_id);
  _textTotalDamage->text = Format("{0:#,0}", log.damage);
  // The log is copied, as the reference may end before the tap. The missing store leaves the
  // replay's panel without rewards or a next battle.
  _buttonStats->OnlyOnClick(this, [log] {
    GuildBossBattle::ShowStats(log.stats_json,
                               GuildHuntResultWinContent::Proc(log.stage_id, nullptr, log.damage, true));
  });
}
