#include "Screens/Guild/Window/GuildSearchItem.h"

#include "Screens/Guild/Window/GuildDetailWindow.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GuildSearchItem)
FIELDS_IN(GuildSearchItem, Component, _buttonDetail, _emblem, _textName, _textLevel, _textMemberCount,
          _textActivityValue)

void GuildSearchItem::Init(const Guild& guild, const GuildRules::Levels& levels) {
  GuildRules::LoadEmblem(_emblem, guild.emblem_id);
  _textName->text = guild.name;
  _textLevel->text = Format("<size=24><color=#6e647dbf>Lv</color><size=32>{0}", guild.level);
  _textMemberCount->text = Format("{0}<color=#6e647dbf>/{1}</color>", guild.member_count,
                                  GuildRules::MemberLimitText(guild, levels));
  _textActivityValue->text = VantorTextFormat::ToRoundedItemAmountText(guild.activity_value);
  _buttonDetail->OnlyOnClick(this, [guildId = guild.guild_id] { ShowWindow<GuildDetailWindow>(guildId); });
}
