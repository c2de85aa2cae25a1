// What stands over a unit while effects of a kind last: one picture for each, up to a number.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Config/StateEffectObjectSettings.h"
#include "Screens/Battle/StateEffect/BasicEffect/HitEffectObjectType.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"

class BattleUnit;

class StateEffectObjectPool : public Engine::Component {
 public:
  using ObjectType = StateEffectManager::ObjectType;
  using ObjectSettings = StateEffectObjectSettings;
  void Init(const BattleUnit& selfUnit, const ObjectSettings& settings);
  // Makes the pictures, under the unit's panel and on its figure; without a root they are taken away. What
  // lasts is shown again the next time.
  void AttachBuffPool(Engine::Ptr<Engine::SceneObject> uiRoot, Engine::Ptr<Engine::SceneObject> worldRoot);
  bool IsOffHitEffect = false;  // the player wants no more of them

 protected:
  void OnUpdate() override;

 private:
  struct ObjectStackStatus {
    ObjectType Type;
    const ObjectSettings::ObjectTemplateInfo* Info;
    int Count = 0;  // as shown
    std::vector<Engine::Ptr<Engine::SceneObject>> ObjectList;
  };
  void CreatePoolObject(ObjectStackStatus& stack, Engine::Ptr<Engine::SceneObject> parent);
  const BattleUnit* _selfUnit = nullptr;
  std::vector<ObjectStackStatus> _stacks;
};

// Short flashes, made beforehand and used in turn. A flash of one type puts out the back pictures of the
// others.
class StateEffectOneShotObjectPool : public Engine::Component {
 public:
  using ObjectType = HitEffectObjectType;
  using ObjectSettings = StateEffectOneShotObjectSettings;
  static constexpr float TIME_SCALE = 5.f / 3;
  void Init(const BattleUnit& selfUnit, const ObjectSettings& settings,
            Engine::Ptr<Engine::SceneObject> frontRoot, Engine::Ptr<Engine::SceneObject> backRoot);
  const std::string* UpStack(ObjectType type);  // hands out the sound that belongs to it
  void CleanAll();

 protected:
  void OnUpdate() override;

 private:
  struct ObjectLifeTimeInfo {
    float LifeTime = 0;  // above 0 while it is seen
    float Duration = 0;
    Engine::Ptr<Engine::SceneObject> Object;
  };
  struct ObjectStackInfo {
    ObjectType Type;
    const ObjectSettings::ObjectTemplateInfo* Info;
    std::vector<ObjectLifeTimeInfo> FrontList;
    ObjectLifeTimeInfo Back;
    size_t Next = 0;
  };
  static void Light(ObjectLifeTimeInfo& info, float duration);
  static void Clean(ObjectLifeTimeInfo& info);
  template <class F>
  void Each(F&& f);
  std::vector<ObjectStackInfo> _pools;
  ObjectLifeTimeInfo* _currentFrontSolo = nullptr;
  float _scale = 1;
};
