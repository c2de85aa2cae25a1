#include "Screens/Guild/GuildRaid/GuildRaidStandings.h"

#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/GuildRules.h"

using namespace Engine;

COMPONENT(GuildRaidStandings)
FIELDS_IN(GuildRaidStandings, Component, _slots, _gaugeEnds, _rootGauge, _rootNotExist)

void GuildRaidStandings::Show(const GuildRaidAPI& store, int64_t ownGuildId) {
  auto& groups = store.GuildRaidMatching;
  _rootNotExist->SetActive(groups.empty());
  _rootGauge->SetActive(!groups.empty());
  for (size_t i = 0; i < _slots.size(); ++i) {
    auto& slot = _slots[i];
    slot.root->SetActive(i < groups.size());
    if (i >= groups.size()) continue;
    GuildRules::LoadEmblem(slot.emblem, groups[i].emblem_id);
    slot.ownMark->SetActive(groups[i].guild_id == ownGuildId);
    slot.name->text = groups[i].name;
    slot.score->text = Format("{0:#,0}", groups[i].total_damage);
  }
  UpdateScoreGauge(store);
}
void GuildRaidStandings::UpdateScoreGauge(const GuildRaidAPI& store) {
  auto show = [&](const GaugeEnd& end, size_t place, float direction) {
    end.fill->fillAmount = store.ShareOf(place);
    end.separator->object()->SetActive(place < store.GuildRaidMatching.size());
    end.separator->position.x = direction * store.ShareOf(place) * GaugeWidth;
  };
  show(_gaugeEnds.front(), 0, 1);
  show(_gaugeEnds.back(), 2, -1);
}
