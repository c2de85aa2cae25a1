#include "Screens/Legion/LegionRanking/LegionRankingItem.h"

#include "Screens/Guild/GuildRules.h"
#include "Screens/Legion/LegionMemberWindow.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UserData/LegionMission.h"

using namespace Engine;

FIELDS_IN(LegionRankingItem, Component, _rankPlate, _textName, _textMemberCount, _textTotalDamage, _textCycle,
          _imageEmblem, _buttonEmblem)

void LegionRankingItem::Init(const LegionDamageRanking& entry) {
  object()->name = Format("Rank{0}", entry.rank);
  _rankPlate->Show(entry.rank, "位");
  _textName->text = entry.name;
  _textMemberCount->text = std::to_string(entry.member_count);
  _textTotalDamage->text = std::to_string(entry.total_damage);
  _textCycle->text = std::to_string(entry.cycle);
  GuildRules::LoadEmblem(_imageEmblem, entry.emblem_id);
  _buttonEmblem->OnlyOnClick(this, [id = entry.legion_id] { ShowWindow<LegionMemberWindow>(id, false); });
}
