// One timed change of something on the stage: it notes where it starts from, writes the way, and writes its
// end. A chain of further effects may follow it, which is how the compound ones are built.
#pragma once
#include "Engine/Engine.h"

class ScriptStageEffectController;

class BaseScriptStageEffect {
 public:
  using Ref = std::shared_ptr<BaseScriptStageEffect>;
  using Controller = ScriptStageEffectController;
  ENUM_IN_CLASS(EasingType, linear, quadIn, quadOut, quadInOut)
  ENUM_IN_CLASS(LoopType, restart, yoyo)
  enum class TypeName { pos, align, color, rotate };  // the aspects of a thing that effects change
  struct Timing {
    float StartTime = 0, Duration = 0;  // seconds; without a duration it is done at once, whatever its start
    EasingType Easing = EasingType::linear;
    LoopType Loop = LoopType::restart;
    int LoopEndCount = 1;  // passes; negative: without end
  };

  BaseScriptStageEffect(const Timing& timing, std::vector<TypeName> typeNames);
  BaseScriptStageEffect(const BaseScriptStageEffect&) = delete;
  virtual ~BaseScriptStageEffect();
  virtual void Start(Controller&) {}
  virtual void Update(Controller&, [[maybe_unused]] float progress) {}  // not eased yet, and never 1
  virtual void End(Controller& controller) = 0;

  static float GetEasingRatio(float progress, EasingType easingType);
  void Init(float uptime) { StartUptime = StartTime + uptime; }
  void ResetTime(float uptime) { StartUptime = uptime; }
  void AddLoopCount() { ++_loopCount; }
  bool IsLoopEnd() const { return LoopEndCount >= 0 && _loopCount >= LoopEndCount; }
  float GetLoopProgress(float progress) const;

  static void AddChainNext(BaseScriptStageEffect& effect, Ref next);  // at the end of its chain
  void CutFromPrevious();
  const BaseScriptStageEffect& GetChainRoot() const;
  bool HasChain(const BaseScriptStageEffect& needle) const;  // this one, or one that follows it
  std::vector<TypeName> TypeNamesInChildren() const;

  const float StartTime, Duration;
  const EasingType Easing;
  const LoopType Loop;
  const int LoopEndCount;
  float StartUptime = 0;  // when the present pass begins, on the controller's clock
  bool IsRunning = false, IsEnded = false;
  Ref ChainNext;

 protected:
  float Eased(float progress) const { return GetEasingRatio(progress, Easing); }
  template <class T, class... A>
  void Then(A&&... arguments) {
    AddChainNext(*this, std::make_shared<T>(std::forward<A>(arguments)...));
  }

 private:
  std::vector<TypeName> _typeName;
  BaseScriptStageEffect* _chainPrev = nullptr;
  int _loopCount = 0;
};
