/*
 * Shows the damage on the result screen and switches on the buttons that a derived class offers.
 * The offers build on each other: OfferReturnTo uses OfferOnly, and both OfferOnly and
 * OfferNextBattle end in OfferNext, which replaces the handler of the one next button, so the last
 * offer counts.
 */
#include "Screens/Guild/Shared/GuildBossResultContent.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Guild/Shared/GuildFacilityScreen.h"
#include "Scripts/Common/UI/BackKeyButton.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

FIELDS_IN(GuildBossResultContent, Component, ChkBoxSkipPartyEdit, _textDamage, _buttonNext, _buttonBack)

void GuildBossResultContent::ShowDamage(int64_t damage) { _textDamage->text = Format("{0:#,0}", damage); }

void GuildBossResultContent::OfferOnly(Action<> onNext) {
  // Added only here, where next is the single way on; OfferNextBattle goes straight to OfferNext
  // without it.
  _buttonNext->object()->Add<BackKeyButton>();
  OfferNext(std::move(onNext));
}
void GuildBossResultContent::OfferNext(Action<> onNext) {
  _buttonNext->object()->SetActive(true);
  _buttonNext->OnlyOnClick(this, std::move(onNext));
}
void GuildBossResultContent::OfferReturnTo(ScreenName screen) {
  OfferOnly({this, [screen] { return GuildFacilityScreen::ReloadScene(screen); }});
}
void GuildBossResultContent::OfferClose() {
  _buttonBack->object()->SetActive(true);
  _buttonBack->OnlyOnClick(this, [] { Close(); });
}
void GuildBossResultContent::OfferNextBattle(Action<bool> start) {
  ChkBoxSkipPartyEdit->object()->SetActive(true);
  ChkBoxSkipPartyEdit->Initialize(true);
  // The box is read at the click, and its meaning is turned round: it starts ticked, so an
  // untouched box calls start(false) and skips the party screen.
  OfferNext({this, [this, start] { start(!ChkBoxSkipPartyEdit->IsOn()); }});
}
void GuildBossResultContent::Close() {
  if (auto changer = ScreenChanger::Current()) changer->Remove(ScreenName::BattleResultWin);
}
