// What the hunt and the raid both add to the result screen: the damage, and the ways on.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class CheckBoxButton;

class GuildBossResultContent : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  void ShowDamage(int64_t damage);
  // After a battle that was watched there is one way on.
  void OfferOnly(Engine::Action<> onNext);
  void OfferReturnTo(ScreenName screen);
  // After one in the background the result can be closed; another battle may be offered besides.
  void OfferClose();
  void OfferNextBattle(Engine::Action<bool> start);  // true: through the party screen
  static void Close();

  Engine::Ptr<CheckBoxButton> ChkBoxSkipPartyEdit;

 private:
  void OfferNext(Engine::Action<> onNext);

  Engine::Ptr<Engine::Label> _textDamage;
  Engine::Ptr<Engine::Button> _buttonNext, _buttonBack;
};
