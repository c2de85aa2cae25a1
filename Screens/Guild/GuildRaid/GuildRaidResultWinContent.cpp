#include "Screens/Guild/GuildRaid/GuildRaidResultWinContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/Shared/GuildBossBattle.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

COMPONENT(GuildRaidResultWinContent)
FIELDS_IN(GuildRaidResultWinContent, GuildBossResultContent, _textDamageMax, _rootNew)

Ptr<GuildRaidResultWinContent> GuildRaidResultWinContent::Create(Ptr<SceneObject> parent) {
  if (!parent) return nullptr;
  return Templates::Create<GuildRaidResultWinContent>("GuildRaidResultWinContent", parent);
}
void GuildRaidResultWinContent::ShowStats(const GuildRaidRecord& record, int64_t damageMax) {
  const auto damage = int64_t(record.total_damage);
  GuildBossBattle::ShowStats(record.stats_json,
                             [damage, damageMax](Value, Ptr<SceneObject> parent) -> Task<> {
                               if (auto content = Create(parent))
                                 content->Setup(nullptr, damage, damageMax, false);
                               co_return;
                             });
}
void GuildRaidResultWinContent::Setup(GuildRaidAPI::Shared store, int64_t damage, int64_t damageMax,
                                      bool isNewRecord) {
  ShowDamage(damage);
  _textDamageMax->text = Format("{0:#,0}", damageMax);
  _rootNew->SetActive(isNewRecord);
  if (!BattleSeries::IsBackgroundLive()) return OfferReturnTo(ScreenName::GuildRaid);
  OfferClose();
  if (!store) return;
  const Action<> refresh(this, [this, store] {
    ChkBoxSkipPartyEdit->object()->SetActive(store->UserRaidData.challenge_count > 0);
  });
  OfferNextBattle({this, [=](bool usePartyEdit) { return store->ToChallengeAsync(refresh, usePartyEdit); }});
  refresh();
}
