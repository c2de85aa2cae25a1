// One step of a stage-progress pack: its goal, how far the player is, and its rewards.
#pragma once
#include "Engine/Engine.h"

struct GiftPackStageProgressItem;

class GiftPackLessonItemManager : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GiftPackStageProgressItem& item, Engine::Action<> onClick);

 private:
  Engine::Ptr<Engine::SceneObject> rootGiftIcon, clearedMask, receivedObject;
  Engine::Ptr<Engine::Button> btnReceive;
  Engine::Ptr<Engine::Image> imgGaugeProgress;
  Engine::Ptr<Engine::Label> txtDetail, txtReceive, txtProgress;
};
