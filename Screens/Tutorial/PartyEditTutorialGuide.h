// Lies over the party screen and leaves the player one thing to do: to draw one idol to the next slot.
#pragma once
#include "Engine/Engine.h"

class PartySelectedUnitParts;

class PartyEditTutorialGuide : public Engine::Component {
 public:
  HAS_FIELDS
  // The slots come in front of the guide's shade until another idol stands in the one to draw from.
  Engine::Task<> AwaitChange(Engine::Ptr<Engine::SceneObject> rootPlayerUnitParts, int from, int to);

 protected:
  void OnStart() override;

 private:
  void Cover(const PartySelectedUnitParts& slot, bool isDimmed);

  Engine::Ptr<Engine::SceneObject> _rootSlots, _rootCovers, _cover;
  Engine::Ptr<Engine::Element> _hand;
};
