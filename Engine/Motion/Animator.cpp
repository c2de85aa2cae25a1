#include "Engine/Motion/Animator.h"

#include <cctype>
#include <fstream>
#include <set>
#include <sstream>

#include "Engine/Data/WordLine.h"
#include "Engine/Motion/AnimatorFiles.h"

namespace Engine {
int AnimatorHash(std::string_view name) {
  uint32_t h = 2166136261u;
  for (char c : name) h = (h ^ uint8_t(c)) * 16777619u;
  return int(h | 1);  // 0 is none
}

// ---------------------------------------------------------------- tables
namespace {
std::map<std::string, std::shared_ptr<AnimatorTable>, std::less<>> tables;
std::map<std::string, std::string> files;  // by path
bool areFilesRead = false, isFolderRead = false;
REGISTER OnReset([] {
  tables.clear();
  areFilesRead = isFolderRead = false;
});

Curve Through(const std::vector<float>& values, float length) {
  Curve c;
  const int n = int(values.size());
  for (int i = 0; i < n; ++i) {
    float slope = i > 0 && i + 1 < n && (values[i] - values[i - 1]) * (values[i + 1] - values[i]) > 0
                      ? (values[i + 1] - values[i - 1]) / 2 * float(n - 1) / length
                      : 0;
    c.keys.push_back({n > 1 ? length * float(i) / float(n - 1) : 0, values[i], slope, slope});
  }
  return c;
}
bool Contains(std::string_view name, std::initializer_list<std::string_view> words) {
  std::string low;
  for (char c : name) low += char(std::tolower(uint8_t(c)));
  for (auto w : words)
    if (low.find(w) != low.npos) return true;
  return false;
}
// What a state without a table shows follows from its name.
AnimatorTable::State Guess(std::string_view name) {
  AnimatorTable::State s;
  s.name = s.clip.name = name;
  auto alpha = [&](std::vector<float> values) {
    s.clip.length = .3f;
    s.clip.tracks.push_back({"", "alpha", Through(values, .3f)});
  };
  if (Contains(name, {"fadeout", "fade_out", "close", "hide", "disappear"}) || name.ends_with("Out") ||
      name.ends_with("_out") || name == "OUT")
    alpha({1, 0});
  else if (Contains(name, {"fadein", "fade_in", "open", "show", "appear"}) || name.ends_with("In") ||
           name.ends_with("_in") || name == "IN")
    alpha({0, 1});
  else
    s.clip.length = (s.clip.loop = Contains(name, {"loop", "idle", "wait"})) ? 1 : .5f;
  return s;
}
}  // namespace

void AddAnimatorFile(const std::string& path, std::string text) {
  files[path] = std::move(text);
  areFilesRead = false;
}

std::string AnimatorTable::folder;
void AnimatorTable::Read(const std::string& text) {
  std::shared_ptr<AnimatorTable> table;
  AnimatorTable::Layer* layer = nullptr;
  AnimatorTable::State* state = nullptr;
  EachWordLine(text, [&](const WordLine& w) {
    if (w[0] == "animator") {
      table = std::make_shared<AnimatorTable>();
      for (size_t i = 1; i < w.size(); ++i) tables[w[i]] = table;
      layer = &table->layers[0];
      state = nullptr;
    } else if (!table) {
      w.Fail("no animator yet");
    } else if (w[0] == "layer") {
      if (!layer->states.empty()) layer = &table->layers.emplace_back();
      layer->name = w[1];
      state = nullptr;
    } else if (w[0] == "state") {
      state = &layer->states.emplace_back();
      state->name = state->clip.name = w[1];
      state->clip.length = w.Number(2);
      state->clip.loop = w.size() > 3 && w[3] == "loop";
      if (auto speed = w.Option("speed"); !speed.empty()) state->speed = ToNumber(speed);
      if (layer->first.empty()) layer->first = w[1];
    } else if (!state) {
      w.Fail("no state yet");
    } else if (w[0] == "call") {
      state->clip.calls.push_back({w.Number(1), w[2], w.size() > 3 ? Value(w[3]) : Value()});
    } else if (w[0] == "to") {  // to STATE [PARAMETER [least]] [mix=seconds] [when=below]
      AnimatorTable::Step step{w[1], w.size() > 2 ? w[2] : "", w.size() > 3 ? w.Number(3) : .5f};
      step.mix = ToNumber(w.Option("mix"));
      step.below = w.Option("when") == "below";
      state->steps.push_back(step);
    } else {
      std::vector<float> values;
      for (size_t i = 1; i < w.size(); ++i) values.push_back(w.Number(i));
      size_t slash = w[0].rfind('/');
      bool path = slash != w[0].npos;
      state->clip.tracks.push_back({path ? w[0].substr(0, slash) : "", path ? w[0].substr(slash + 1) : w[0],
                                    Through(values, std::max(.001f, state->clip.length))});
    }
  });
}
std::shared_ptr<AnimatorTable> AnimatorTable::Load(const std::string& name) {
  if (!std::exchange(areFilesRead, true))
    for (auto& [path, text] : files) Read(text);
  if (!folder.empty() && !std::exchange(isFolderRead, true)) {
    std::ifstream in(folder + "/animators.txt");
    std::stringstream text;
    text << in.rdbuf();
    Read(text.str());
  }
  auto t = tables.find(name);
  return t != tables.end() ? t->second : std::make_shared<AnimatorTable>();
}

// ---------------------------------------------------------------- what a clip moves
std::vector<ClipPose::Target> ClipPose::Find(SceneObject& o, const std::string& property) {
  std::vector<Target> out;
  if (property == "active") return out;
  std::string field = property, part;
  if (size_t dot = property.find('.'); dot != property.npos)
    field = property.substr(0, dot), part = property.substr(dot + 1);
  auto how = field == "scale"                             ? Target::TIMES
             : field == "position" || field == "rotation" ? Target::ADD
                                                          : Target::SET;
  auto add = [&](Object* owner, float* values, int count) {
    for (int i = 0; i < count; ++i)
      if (part.empty() ? field != "position" || count == 1 : part[0] == "xyz"[i])
        out.push_back({owner, values + i, values[i], how});
  };
  o.EachComponent([&](Component& c) {
    if (!out.empty()) return;
    Fields fields = c.GetFields();
    for (auto& f : fields.table->fields) {
      if (f.name != field) continue;
      auto* at = reinterpret_cast<float*>(static_cast<char*>(fields.of) + f.offset);
      if (f.type == &FIELD_TYPE<float>)
        add(&c, at, 1);
      else if (f.type == &FIELD_TYPE<Vector2>)
        add(&c, at, 2);
    }
  });
  if (out.empty() && field == "scale") add(&o, &o.scale.x, 3);
  if (out.empty() && field == "position") add(&o, &o.position.x, 3);
  return out;
}

ClipPose::Bound& ClipPose::Bind(SceneObject& root, const AnimationClip::Track& t) {
  std::string key = t.path + "/" + t.property;
  for (auto& b : _bound)
    if (b.key == key) return b;
  auto o = t.path.empty() ? Ptr<SceneObject>(&root) : root.FindPath(t.path);
  if (!o && !t.path.empty()) o = root.Find(t.path);
  return _bound.emplace_back(key, o ? Find(*o, t.property) : std::vector<Target>(), o);
}
void ClipPose::Apply(SceneObject& root, const AnimationClip& clip, float time, float weight) {
  float t = clip.loop && clip.length > 0 ? std::fmod(time, clip.length) : std::min(time, clip.length);
  for (auto& track : clip.tracks) {
    Bound& b = Bind(root, track);
    float v = track.curve.Evaluate(std::max(0.f, t));
    if (track.property == "active") {
      if (b.object && weight >= .5f) b.object->SetActive(v >= .5f);
      continue;  // whoever heard of it may have asked for another pose
    }
    for (auto& target : b.targets) {
      if (!target.owner) continue;
      float to = target.how == Target::SET   ? v
                 : target.how == Target::ADD ? target.rest + v
                                             : target.rest * v;
      *target.at += (to - *target.at) * weight;
    }
  }
}

struct Animator::Machine {
  struct Playing {
    explicit Playing(const AnimatorTable::State& s, float at = 0)
        : state(std::make_shared<AnimatorTable::State>(s)), time(at) {}
    std::shared_ptr<const AnimatorTable::State> state;
    float time;         // seconds of its own
    bool fresh = true;  // calls at its very beginning are still due
  };
  struct Layer {
    std::vector<AnimatorTable::State> own;  // made, or with another clip
    std::optional<Playing> now, next;
    float mixed = 0, mix = 0, weight = 1;
    float Mixed() const { return mix > 0 ? std::clamp(mixed / mix, 0.f, 1.f) : 1; }  // how much of the next
  };
  std::shared_ptr<AnimatorTable> table;
  std::vector<Layer> layers;
  std::map<std::string, float, std::less<>> numbers;
  std::set<std::string, std::less<>> triggers;
  double seen = 0;
  bool isShown = false;  // the object is in the pose of what plays

  const AnimatorTable::State* Find(int layer, auto matches) {
    if (layer < 0 || layer >= int(layers.size())) return nullptr;
    for (auto& s : layers[layer].own)
      if (matches(s)) return &s;
    for (auto& s : table->layers[layer].states)
      if (matches(s)) return &s;
    return nullptr;
  }
  const AnimatorTable::State* Named(std::string_view name, int layer) {
    if (layer < 0 || layer >= int(layers.size())) return nullptr;
    const std::string& prefix = table->layers[layer].name;
    if (name.size() > prefix.size() && name.starts_with(prefix) && name[prefix.size()] == '.')
      name.remove_prefix(prefix.size() + 1);
    auto* found = Find(layer, [&](auto& s) { return s.name == name; });
    if (found || !table->open || name.empty() || !table->layers[layer].states.empty()) return found;
    return &layers[layer].own.emplace_back(Guess(name));
  }
  const AnimatorTable::State* Hashed(int hash, int layer) {
    return Find(layer, [&](auto& s) {
      return AnimatorHash(s.name) == hash || AnimatorHash(table->layers[layer].name + "." + s.name) == hash;
    });
  }
  ClipPose pose;
  void Apply(SceneObject& root, const Playing& p, float weight) {
    const auto state = p.state;  // it may hide the animator, which then plays nothing
    pose.Apply(root, state->clip, p.time, weight);
  }
  void Show(SceneObject& root, const Layer& l) {
    if (l.now) Apply(root, *l.now, l.weight);
    if (l.next) Apply(root, *l.next, l.weight * l.Mixed());
  }
};

// ---------------------------------------------------------------- the component
static std::vector<Ptr<Animator>> shown;
REGISTER OnReset([] { shown.clear(); });
REGISTER OnStage(Stage::ANIMATORS, [] {
  for (size_t i = 0; i < shown.size(); ++i)
    if (shown[i]) shown[i]->Follow();
  std::erase_if(shown, [](auto& a) { return !a; });
});
REGISTER OnStage(Stage::LAST, [] {
  for (size_t i = 0; i < shown.size(); ++i)
    if (shown[i]) shown[i]->ShowBeginning();
});

Animator::Animator() : _m(std::make_unique<Machine>()) {}
Animator::~Animator() = default;
void Animator::OnEnable() {
  shown.push_back(this);
  Rebind();
}
void Animator::OnDisable() {
  std::erase_if(shown, [this](auto& a) { return a.get() == this || !a; });
  for (auto& l : _m->layers) l.now.reset(), l.next.reset();
}
void Animator::Rebind() {
  auto& m = *_m;
  if (!m.table) m.table = AnimatorTable::Load(states.empty() ? object()->name : states);
  m.layers.resize(m.table->layers.size());
  m.numbers.clear();
  m.triggers.clear();
  m.isShown = false;
  m.seen = World::current->now[int(unscaled ? Clock::UNSCALED : Clock::GAME)];
  for (size_t i = 0; i < m.layers.size(); ++i) {
    m.layers[i].now.reset();
    m.layers[i].next.reset();
    if (auto* first = m.Named(m.table->layers[i].first, int(i))) m.layers[i].now = Machine::Playing(*first);
  }
}
void Animator::Follow() {
  double now = World::current->now[int(unscaled ? Clock::UNSCALED : Clock::GAME)];
  double by = std::max(0., now - std::exchange(_m->seen, now));
  if (!manual) Step(float(by));
}

void Animator::ShowBeginning() {
  if (manual || _m->isShown || !running()) return;
  _m->isShown = true;
  for (size_t i = 0; i < _m->layers.size() && running(); ++i) _m->Show(*object(), _m->layers[i]);
}

static Animator::Now Tell(const Animator&, const AnimatorTable& table, int layer, const auto& playing) {
  if (!playing) return {};
  const auto& s = *playing->state;
  float length = s.clip.length / std::max(.0001f, std::fabs(s.speed));
  return {s.name,
          AnimatorHash(s.name),
          AnimatorHash(table.layers[layer].name + "." + s.name),
          s.clip.length > 0 ? playing->time / s.clip.length : 1,
          length,
          s.clip.loop};
}
Animator::Now Animator::Current(int layer) const {
  if (!running() || layer < 0 || layer >= int(_m->layers.size())) return {};
  return Tell(*this, *_m->table, layer, _m->layers[layer].now);
}
Animator::Now Animator::Next(int layer) const {
  if (!running() || layer < 0 || layer >= int(_m->layers.size())) return {};
  return Tell(*this, *_m->table, layer, _m->layers[layer].next);
}

void Animator::Begin(int layer, const AnimatorTable::State* s, float time, float mix) {
  if (!s || !running()) return;
  _m->isShown = false;
  auto& l = _m->layers[layer];
  Machine::Playing p(*s, time);
  if (mix > 0 && l.now) {
    l.next = std::move(p);
    l.mixed = 0;
    l.mix = mix;
  } else {
    l.now = std::move(p);
    l.next.reset();
  }
}
void Animator::Play(std::string_view state, int layer, float normalized) {
  if (auto* s = _m->Named(state, layer)) Begin(layer, s, normalized * s->clip.length, 0);
}
void Animator::Play(int hash, int layer, float normalized) {
  if (auto* s = _m->Hashed(hash, layer)) Begin(layer, s, normalized * s->clip.length, 0);
}
void Animator::CrossFade(std::string_view state, float part, int layer, float normalized) {
  auto now = Current(layer);
  if (auto* s = _m->Named(state, layer))
    Begin(layer, s, normalized * s->clip.length, part * (now ? now.length : s->clip.length));
}
void Animator::CrossFadeInSeconds(std::string_view state, float seconds, int layer, float offset) {
  Begin(layer, _m->Named(state, layer), offset, seconds);
}
bool Animator::HasState(std::string_view state, int layer) const {
  auto& m = *_m;
  if (layer < 0 || layer >= int(m.layers.size())) return false;
  return m.table->layers[layer].states.empty() ? m.table->open : m.Named(state, layer) != nullptr;
}

void Animator::SetFloat(std::string_view name, float value) {
  auto& n = _m->numbers;
  if (auto it = n.find(name); it != n.end())
    it->second = value;
  else
    n.emplace(name, value);
}
void Animator::SetBool(std::string_view name, bool on) { SetFloat(name, on); }
void Animator::SetInteger(std::string_view name, int value) { SetFloat(name, float(value)); }
float Animator::GetFloat(std::string_view name) const {
  auto it = _m->numbers.find(name);
  return it == _m->numbers.end() ? 0 : it->second;
}
void Animator::SetTrigger(std::string_view name) {
  SetFloat(name, 1);
  _m->triggers.emplace(name);
  if (!running()) return;
  // Whoever waits for "played through" next must already see the new state. One without a table is named like
  // it.
  for (int i = 0; i < int(_m->layers.size()); ++i)
    if (!Advance(i) && _m->table->layers[i].states.empty()) Play(name, i);
  if (_m->table->layers[0].states.empty()) ResetTrigger(name);
}
void Animator::ResetTrigger(std::string_view name) {
  if (_m->triggers.erase(std::string(name))) SetFloat(name, 0);
}

int Animator::LayerCount() const { return int(_m->layers.size()); }
void Animator::SetLayerWeight(int layer, float weight) {
  if (layer >= 0 && layer < LayerCount()) _m->layers[layer].weight = std::clamp(weight, 0.f, 1.f);
}
std::vector<const AnimationClip*> Animator::Clips() const {
  std::vector<const AnimationClip*> out;
  for (size_t i = 0; i < _m->layers.size(); ++i) {
    for (auto& s : _m->table->layers[i].states) {
      auto& own = _m->layers[i].own;
      auto replaced = std::ranges::find(own, s.name, &AnimatorTable::State::name);
      out.push_back(replaced == own.end() ? &s.clip : &replaced->clip);
    }
    if (_m->table->layers[i].states.empty())
      for (auto& s : _m->layers[i].own) out.push_back(&s.clip);
  }
  return out;
}
void Animator::ReplaceClip(std::string_view state, AnimationClip clip) {
  for (int i = 0; i < LayerCount(); ++i)
    if (auto* s = _m->Named(state, i)) {
      AnimatorTable::State copy = *s;
      copy.clip = clip;
      auto& own = _m->layers[i].own;
      std::erase_if(own, [&](auto& x) { return x.name == copy.name; });
      own.push_back(std::move(copy));
    }
}

bool Animator::Advance(int layer) {  // takes the first way out that is open
  auto& l = _m->layers[layer];
  auto* from = l.next ? &*l.next : l.now ? &*l.now : nullptr;
  if (!from) return false;
  for (auto& s : from->state->steps) {
    bool through = from->time >= from->state->clip.length;
    bool open = s.parameter.empty() ? through : (GetFloat(s.parameter) >= s.least) != s.below;
    auto* to = open ? _m->Named(s.to, layer) : nullptr;
    if (!to) continue;
    if (_m->triggers.erase(s.parameter)) SetFloat(s.parameter, 0);
    Begin(layer, to, 0, s.mix);
    return true;
  }
  return false;
}
void Animator::Step(float seconds) {
  if (!running()) return;
  for (int i = 0; i < int(_m->layers.size()) && running(); ++i) {
    auto& l = _m->layers[i];
    auto move = [&](std::optional<Machine::Playing>& p) {
      if (!p) return;
      const float was = p->time;
      const auto state = p->state;
      const AnimationClip& clip = state->clip;
      p->time += seconds * speed * state->speed;
      if (clip.calls.empty()) return;
      const bool fresh = std::exchange(p->fresh, false);
      const float now = p->time, length = clip.length;
      for (float base = clip.loop && length > 0 ? std::floor(was / length) * length : 0; base <= now;
           base += length) {
        for (auto& c : clip.calls)
          if ((base + c.at > was || (fresh && base + c.at >= was)) && base + c.at <= now) Call(c);
        if (!clip.loop || length <= 0) break;
      }
    };
    move(l.now);
    move(l.next);
    if (!running()) return;
    l.mixed += seconds;
    _m->Show(*object(), l);
    if (l.next && l.Mixed() >= 1) {
      l.now = std::move(l.next);
      l.next.reset();
    }
    Advance(i);
  }
  _m->isShown = true;
}
void Animator::Call(const AnimationClip::Call& call) {
  if (!running()) return;  // the call before it has closed or hidden the object
  std::vector<AnimationCalls*> receivers;
  object()->EachComponent([&](Component& c) {
    if (auto* r = dynamic_cast<AnimationCalls*>(&c)) receivers.push_back(r);
  });
  for (auto* r : receivers) try {
      r->OnAnimationCall(call.name, call.argument);
    } catch (...) {
      Errors::Report(std::current_exception());
    }
  called(call.name);
}
Task<> Animator::Played(int layer, Token token) {
  const int state = Current(layer).hash;
  co_await Until(
      [this, layer, state] {
        auto now = Current(layer);
        return !now || now.hash != state || (now.normalized >= 1 && !now.loop);
      },
      std::move(token));
}
}  // namespace Engine
