// What follows a battle against the chronicle's boss, won or lost: the damage, and the way back to the event.
#pragma once
#include "Engine/Engine.h"

class EventChronicleResultWinContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto Address =
      "ScreenPrefab/EventTop/EventChronicle/EventChronicleResultWinContent.prefab";
  static Engine::Task<> Show(int eventID, APIResult reply, Engine::Ptr<Engine::SceneObject> parent);
  void Setup(int eventID, int64_t damage, int64_t damageMax, bool isNewRecord);

 private:
  Engine::Ptr<Engine::Label> _textDamage, _textDamageMax;
  Engine::Ptr<Engine::SceneObject> _objNewRecord;
  Engine::Ptr<Engine::Button> _buttonNext;
};
