/*
 * Fills the big screen in one pass: the fund's figures, then either the raid's standings by damage
 * or a notice that there is no match.
 */
#include "Screens/Guild/GuildBackScreenController.h"

#include "Screens/Guild/GuildRules.h"

using namespace Engine;

COMPONENT(GuildBackScreenController)
FIELDS_IN(GuildBackScreenController, Component, _slots, _rankingRoot, _textNoMatch, _textFundTotal,
          _textFundTarget)

void GuildBackScreenController::Init(std::vector<GuildRaidMatching> match, int64_t fundTotal,
                                     int64_t fundTarget, const std::string& noMatchText) {
  _textFundTotal->text = Format("{0:#,0}", fundTotal);
  _textFundTarget->text = Format("/{0:#,0}", fundTarget);
  _rankingRoot->SetActive(!match.empty());
  _textNoMatch->object()->SetActive(match.empty());
  if (!noMatchText.empty()) _textNoMatch->text = noMatchText;

  SortBy(match, Descending{&GuildRaidMatching::total_damage});
  double sum = 0;
  // Groups beyond the last slot count here too, so a share is of all damage and not just of what
  // is shown.
  for (auto& group : match) sum += double(group.total_damage);
  for (size_t i = 0; i < _slots.size(); ++i) {
    auto& slot = _slots[i];
    slot.root->SetActive(i < match.size());
    if (i >= match.size()) continue;
    GuildRules::LoadEmblem(slot.emblem, match[i].emblem_id);
    slot.name->text = match[i].name;
    slot.score->text = Format("{0:#,0}", match[i].total_damage);
    // Damage of 300 and 100 fills 0.75 and 0.25. While nobody has dealt any, the sum is 0, and
    // four groups get 0.25 each instead of a division by zero.
    slot.share->fillAmount =
        float(sum >= 1 ? double(match[i].total_damage) / sum : 1. / double(match.size()));
  }
}
