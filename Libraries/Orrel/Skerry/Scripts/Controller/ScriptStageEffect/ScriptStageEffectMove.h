// The effects that carry a picture, a puppet or a particle effect across the stage.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"

class BaseScriptResourcePlaced;

struct ScriptDestination {
  std::string Align;  // none: `To` is a position on the stage, else an offset from that point
  Engine::Vector3 To;
  std::optional<Engine::Vector3> Scale;  // none: it keeps its size
};

// Names the point that the target belongs to, and may put it there.
class ScriptStageEffectAlign : public BaseScriptStageEffect {
 public:
  ScriptStageEffectAlign(std::string align, bool isMove);
  void End(Controller& controller) override;

 private:
  std::string _align;
  bool _isMove;
};

// Goes straight to a place that is settled when it starts.
class ScriptStageEffectStageMove : public BaseScriptStageEffect {
 public:
  ScriptStageEffectStageMove(const Timing& timing, std::optional<Engine::Vector3> toScale);
  void Start(Controller& controller) override;
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 protected:
  virtual Engine::Vector3 Destination(const BaseScriptResourcePlaced& target) const = 0;

 private:
  Engine::Vector3 _from, _to, _fromScale;
  std::optional<Engine::Vector3> _toScale;
};

class ScriptStageEffectMove : public ScriptStageEffectStageMove {
 public:
  ScriptStageEffectMove(const Timing& timing, ScriptDestination destination);

 protected:
  Engine::Vector3 Destination(const BaseScriptResourcePlaced& target) const override;

 private:
  ScriptDestination _destination;
};

// `dir` is the way it moves: "left" comes in from the right edge.
class ScriptStageEffectSlideIn : public ScriptStageEffectStageMove {
 public:
  ScriptStageEffectSlideIn(const Timing& timing, const std::string& dir,
                           const ScriptDestination& destination);

 protected:
  Engine::Vector3 Destination(const BaseScriptResourcePlaced& target) const override;

 private:
  std::string _comesFrom;
  Engine::Vector3 _offset;
};

// Leaves by an edge and is parked.
class ScriptStageEffectSlideOut : public ScriptStageEffectStageMove {
 public:
  ScriptStageEffectSlideOut(const Timing& timing, std::string dir, std::optional<Engine::Vector3> toScale);

 protected:
  Engine::Vector3 Destination(const BaseScriptResourcePlaced& target) const override;

 private:
  std::string _dir;
};
