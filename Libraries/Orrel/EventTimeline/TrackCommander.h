// Performs the events of a track. Its operations are called by the names that timelines store.
#pragma once
#include "Libraries/Orrel/EventTimeline/EventParameters.h"
#include "Libraries/Orrel/EventTimeline/TrackEditHandle.h"

class EventTimeline;
class TrackCommander;
struct TimelineEvent;

struct TrackOperation {
  std::string Name;
  bool HasLength = false;  // called in every window that touches the event
  std::vector<TrackParameter> Parameters;
  std::vector<std::any> (*Decode)(const EventParameters& stored,
                                  const std::vector<TrackParameter>& parameters) = nullptr;
  std::function<void(TrackCommander&, const std::vector<std::any>&)> Call;
  std::optional<TrackEditHandle> EditHandle;

  TrackOperation WithHandle(TrackEditHandle handle) && {
    EditHandle = std::move(handle);
    return std::move(*this);
  }
  // The stored arguments, filled up with defaults.
  std::vector<std::any> Deserialize(const EventParameters& stored) const {
    return Decode(stored, Parameters);
  }
};

class TrackCommander : public Engine::Object {
 public:
  using Operations = std::vector<TrackOperation>;
  virtual void Start(EventTimeline& timeline) = 0;
  virtual void End(EventTimeline& timeline) = 0;
  virtual void Reset() = 0;
  virtual void ExecMethod(const TimelineEvent& event);
  virtual const Operations& GetOperations() const;  // with those of the bases

  const TrackOperation* GetMethod(const std::string& name) const;
  void ExecuteEvent(const TimelineEvent& event, float evDeltaTime, float rate, int eventID);
  int SameTrackNo() const { return _sameTrackNo; }
  void SetTimelineAndTrack(EventTimeline& timeline, int no) { _timeline = &timeline, _sameTrackNo = no; }
  void EmptyCommand() {}  // marks the end of a timeline's content
  bool IsForceEnable = false;

  // Commanders by the names that timelines store: `REGISTER TrackCommander::Kind<CameraTrack>("...");`
  using Factory = std::unique_ptr<TrackCommander> (*)();
  static std::map<std::string, Factory, std::less<>>& Kinds();
  template <class T>
  struct Kind {
    explicit Kind(const char* name) {
      Kinds()[name] = []() -> std::unique_ptr<TrackCommander> { return std::make_unique<T>(); };
    }
  };

 protected:
  template <class C, class... A>
  static TrackOperation Command(const char* name, void (C::*f)(A...), std::vector<TrackParameter> parameters,
                                bool hasLength = false) {
    TrackOperation op{name, hasLength, std::move(parameters)};
    op.Parameters.resize(sizeof...(A));
    op.Decode = [](const EventParameters& stored, const std::vector<TrackParameter>& p) {
      std::vector<std::any> out;
      (out.push_back(out.size() < stored.Values.size()
                         ? EventParameters::DeserializeValue<std::decay_t<A>>(stored.Values[out.size()])
                         : EventParameters::CreateDefaultParameter<std::decay_t<A>>(p[out.size()])),
       ...);
      return out;
    };
    op.Call = [f](TrackCommander& c, const std::vector<std::any>& a) {
      if (a.size() != sizeof...(A)) throw std::invalid_argument("wrong number of arguments");
      [&]<size_t... I>(std::index_sequence<I...>) {
        (dynamic_cast<C&>(c).*f)(std::any_cast<const std::decay_t<A>&>(a[I])...);
      }(std::index_sequence_for<A...>{});
    };
    return op;
  }
  static Operations With(const Operations& base, Operations own);

  EventTimeline* _timeline = nullptr;
  float _evDeltaTime = 0;  // how far the window's end is past the event's time
  const TimelineEvent* _executeEvent = nullptr;
  float _executeRate = 0;  // of the event's length, 0 to 1
  int _currentEventID = 0;
  // Ranged events are called at the end of their time more than once. True for each further such call.
  bool IsAfterEnd() const;

  // Step once a frame with the rate of the ranged event, until that reaches 1 or the commander is gone.
  template <class T>
  using Step = std::function<void(T)>;
  Engine::Routine RateCoroutine(CurveParam easing, Step<float> action);
  Engine::Routine FloatCoroutine(float from, float to, CurveParam easing, Step<float> action);
  Engine::Routine VectorCoroutine(Engine::Vector3 from, Engine::Vector3 to, CurveParam easing,
                                  Step<Engine::Vector3> action);
  Engine::Routine AngleCoroutine(Engine::Vector3 from, Engine::Vector3 to, CurveParam easing,
                                 Step<Engine::Vector3> action);

 private:
  int _sameTrackNo = 0;
};
