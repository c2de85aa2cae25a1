// Plays named states of an object: fades, pops, slides, and calls at given times.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Motion/Ease.h"

namespace Engine {
// What one state shows over its length.
struct AnimationClip {
  struct Track {       // one property of an object below the animator; an empty path is the animator's own
    std::string path;  // object name
    std::string property;  // alpha, scale, position.x, rotation …: a field of a component there; or active
    Curve curve;
  };
  struct Call {  // calls an operation of a component of the object
    float at = 0;
    std::string name;
    Value argument;
  };
  std::string name;
  float length = 0;
  bool loop = false;
  std::vector<Track> tracks;
  std::vector<Call> calls;
};

// Puts an object and those below it into the pose of a clip.
class ClipPose {
 public:
  void Apply(SceneObject& root, const AnimationClip& clip, float time, float weight);

 private:
  struct Target {  // one number of an object
    Ptr<Object> owner;
    float* at = nullptr;
    float rest = 0;  // the value that it had before
    enum { SET, ADD, TIMES } how = SET;
  };
  struct Bound {
    std::string key;
    std::vector<Target> targets;
    Ptr<SceneObject> object;
  };
  static std::vector<Target> Find(SceneObject& o, const std::string& property);
  Bound& Bind(SceneObject& root, const AnimationClip::Track& track);
  std::vector<Bound> _bound;
};

// The states of an animator. Built from the lines of a table; what no table names gets states by the meaning
// of their words (in, out, open, close, loop …) as soon as they are asked for.
struct AnimatorTable {
  struct Step {  // from a state to another when its condition holds; a trigger is used up by it
    std::string to;
    std::string parameter;  // empty: when the state has played through
    float least = 0.5f;     // holds when the parameter is at least this
    bool below = false;     // ... or when it is below it
    float mix = 0;          // seconds
  };
  struct State {
    std::string name;
    AnimationClip clip;
    float speed = 1;
    std::vector<Step> steps;
  };
  struct Layer {
    std::string name = "Base Layer";
    std::string first;
    std::vector<State> states;
  };
  std::vector<Layer> layers{1};
  bool open = true;  // states that are asked for and missing are made

  // From the tables of program and content; an open one if it is not there.
  static std::shared_ptr<AnimatorTable> Load(const std::string& name);
  static void Read(const std::string& text);
  static std::string folder;
};

// Components whose operations a clip may call.
struct AnimationCalls {
  virtual void OnAnimationCall(std::string_view name, const Value& argument) = 0;

 protected:
  ~AnimationCalls() = default;
};

int AnimatorHash(std::string_view name);  // of "State" or "Layer.State": the same number everywhere

class Animator : public Component {
 public:
  FIELDS(states, speed, unscaled)
  std::string states;  // name of the table of its states; empty: the object's own name
  float speed = 1;
  bool unscaled = false, manual = false;  // manual: only Step moves it
  Event<std::string> called;              // every timed call, after the components had it

  struct Now {  // none (empty name, hash 0) while the object is inactive
    std::string_view name;
    int hash = 0;          // of the state's name
    int path = 0;          // of "Layer.State"
    float normalized = 0;  // rounds played: 1 is the end, and it goes on past it
    float length = 0;
    bool loop = false;
    bool Is(std::string_view state) const { return name == state; }
    explicit operator bool() const { return hash != 0; }
  };
  Now Current(int layer = 0) const;
  Now Next(int layer = 0) const;  // the one it is fading to, else none
  bool InTransition(int layer = 0) const { return bool(Next(layer)); }

  // A state begins at once: reading it in the same moment gives it at its start.
  void Play(std::string_view state, int layer = 0, float normalized = 0);
  void Play(int hash, int layer = 0, float normalized = 0);
  void CrossFade(std::string_view state, float part, int layer = 0,
                 float normalized = 0);  // part of its length
  void CrossFadeInSeconds(std::string_view state, float seconds, int layer = 0, float offset = 0);
  bool HasState(std::string_view state, int layer = 0) const;  // also as "Layer.State"

  void SetTrigger(std::string_view name), ResetTrigger(std::string_view name);
  void SetBool(std::string_view name, bool on);
  void SetInteger(std::string_view name, int value);
  void SetFloat(std::string_view name, float value);
  float GetFloat(std::string_view name) const;

  int LayerCount() const;
  void SetLayerWeight(int layer, float weight);
  std::vector<const AnimationClip*> Clips() const;
  void ReplaceClip(std::string_view state, AnimationClip clip);  // in this animator only

  void Step(float seconds);  // 0 shows the present moment now
  void Rebind();             // first states, no parameters, as when the object is switched on
  void Follow();             // for the engine: moves on with its clock
  void ShowBeginning();      // ... and shows what has begun since
  // Ends when the state has played through, another one has taken over, or the object is inactive.
  Task<> Played(int layer = 0, Token token = {});

  ~Animator() override;
  Animator();

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  struct Machine;
  void Begin(int layer, const AnimatorTable::State* state, float time, float mix);
  bool Advance(int layer);
  void Call(const AnimationClip::Call& call);
  std::unique_ptr<Machine> _m;
};
}  // namespace Engine
