// Short animations over the whole screen, for the gimmicks that have one.
#pragma once
#include "Engine/Engine.h"

class DungeonUIAnimationController : public Engine::Component {
 public:
  HAS_FIELDS
  struct DungeonGimmickUIData {
    int ObjectId = 0;
    Engine::Ptr<Engine::Animator> PlayAnim;
    FIELDS(ObjectId, PlayAnim)
  };
  Engine::Task<> Play(int objectId);
  bool IsPlay() const { return _createRoot->childCount() > 0; }

 private:
  Engine::Ptr<Engine::SceneObject> _createRoot;
  std::vector<DungeonGimmickUIData> _dungeonGimmickDataList;
};
