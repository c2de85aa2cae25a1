// The effects that lead a puppet along several places, angles and sizes.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/BaseScriptStageEffect.h"

class ScriptResourcePuppetChara;

class ScriptStageEffectPuppetPath : public BaseScriptStageEffect {
 public:
  struct Path {  // a list without entries leaves that aspect as it is
    std::string Align;
    std::vector<Engine::Vector3> Points;  // offsets from that point
    std::vector<float> Angles;
    std::vector<Engine::Vector3> Scales;
  };
  ScriptStageEffectPuppetPath(const Timing& timing, Path path);
  void Start(Controller& controller) override;
  void Update(Controller& controller, float progress) override;
  void End(Controller& controller) override;

 protected:
  // Each list begins with what the puppet had at the start.
  virtual Engine::Vector3 At(const std::vector<Engine::Vector3>& values, float progress) const = 0;
  virtual Engine::Quaternion At(const std::vector<Engine::Quaternion>& values, float progress) const = 0;

 private:
  Path _path;
  std::vector<Engine::Quaternion> _rotations;
};

// Straight from one to the next; each piece takes the same time and is eased on its own.
class ScriptStageEffectPuppetSequentialMove : public ScriptStageEffectPuppetPath {
 public:
  using ScriptStageEffectPuppetPath::ScriptStageEffectPuppetPath;

 protected:
  Engine::Vector3 At(const std::vector<Engine::Vector3>& values, float progress) const override;
  Engine::Quaternion At(const std::vector<Engine::Quaternion>& values, float progress) const override;

 private:
  template <class T>
  T OnSegment(const std::vector<T>& values, float progress) const;
};

// In one curve to the last; those between only pull at it.
class ScriptStageEffectPuppetTweening : public ScriptStageEffectPuppetPath {
 public:
  using ScriptStageEffectPuppetPath::ScriptStageEffectPuppetPath;

 protected:
  Engine::Vector3 At(const std::vector<Engine::Vector3>& values, float progress) const override;
  Engine::Quaternion At(const std::vector<Engine::Quaternion>& values, float progress) const override;
};
