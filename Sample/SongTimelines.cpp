// The timelines of the songs: written on their beat from a short table of what each part of a song shows.
#include "Engine/Data/WordLine.h"
#include "Engine/Device/Files.h"
#include "Engine/Sound/Recording.h"
#include "Engine/Sound/Song.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Libraries/Orrel/EventTimeline/Param/CameraParam.h"
#include "Screens/Battle/Stage/Tracks/LiveStageParam.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

namespace {
constexpr float SONG_DELAY = 2;  // songs start so much after they are ordered

struct Line {
  float beat;
  WordLine words;
};
using Parts = std::map<char, std::vector<Line>>;

class Writer {
 public:
  explicit Writer(float secondsPerBeat) : _beat(secondsPerBeat) {}
  void Write(const Line& line, float partBegin, float partEnd) {
    const auto& w = line.words;
    const std::string& what = w[1];
    _time = partBegin + line.beat * _beat;
    if (_time >= partEnd) return;
    const float fade = ToNumber(w.Option("fade")) * _beat;
    if (what == "light" || what == "laser" || what == "effect" || what == "oneshot" || what == "spot" ||
        what == "idols")
      return Objects(w, what, fade);
    if (what == "movie") {
      LiveStageParam::AllInOneMonitorParam p;
      auto& item = p.ItemParam1;
      item.Enabled = item.EnabledMovie = item.EnabledTrigger = true;
      item.GroupID = LiveStageParam::GroupID::ALL;
      item.MovieID = int(w.Number(2));
      return Add("LiveStageMonitorTrack", "SetAllInOneMonitor", {ToJson(p)});
    }
    if (what == "pens")
      return Add("FanPenlightTrack", "PlayFanAll", {ToJson(Colour(w[2])), ToJson(Colour(w[3])), Text(fade)});
    if (what == "fans") return Add("FanUnitTrack", "PlayFanAll", {w[2], w[3]});
    if (what == "form") {
      FormationParam p;
      int i = 1;
      for (auto* unit : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5}) {
        const Vector2 cell = ToPoint(w[size_t(++i)]);
        unit->Enabled = true;
        unit->Pos = {int(cell.x), int(cell.y)};
        unit->Duration = fade;
      }
      return Add("FormationStatusTrack", "SetFormation", {ToJson(p)});
    }
    if (what == "rows")  // so far apart, for both teams
      return Add("FormationStatusTrack", "PlayFanAll", {"0", w[2], "0", "0", "3", "true"});
    if (what == "focus") {  // each idol has a lamp of her own
      LiveStageParam::SpotLightFocusParam p;
      using enum SpotLightFocusType;
      const std::pair<LiveStageParam::GroupID, SpotLightFocusType> places[] = {
          {LiveStageParam::GroupID::RIGHT2, UNIT_1},
          {LiveStageParam::GroupID::RIGHT, UNIT_2},
          {LiveStageParam::GroupID::CENTER, UNIT_3},
          {LiveStageParam::GroupID::LEFT, UNIT_4},
          {LiveStageParam::GroupID::LEFT2, UNIT_5}};
      int i = 0;
      for (auto* item : {&p.ItemParam1, &p.ItemParam2, &p.ItemParam3, &p.ItemParam4, &p.ItemParam5})
        *item = {true, places[i].first, places[i].second}, ++i;
      return Add("LiveStageSpotLightTrack", "SetForcus", {ToJson(p)});
    }
    if (what == "unit" || what == "face") return Units(w, what == "face");
    if (what == "camera") return Camera(w, partEnd);
    if (what == "over") return Over(w);
    w.Fail("nothing of that name happens on a stage");
  }
  void Add(const std::string& track, const std::string& method, std::vector<std::string> values,
           float length = 0) {
    auto& events = _tracks[track];
    TimelineEvent e;
    e.Method = method;
    e.Time = _time;
    e.Length = length;
    e._eventParams.Values = std::move(values);
    events.push_back(std::move(e));
  }
  void At(float time) { _time = time; }
  std::string Timeline(double length) {
    EventTimeline timeline;
    timeline._length = length;
    for (auto& address : _effects) timeline._assets.emplace_back().GUID = address;
    for (auto& [name, events] : _tracks) {
      auto& track = timeline._tracks.emplace_back();
      track._trackCommanderClassName = "Brackwell.Orrel.EVTL." + name;
      track._events = events;
    }
    return ToJson(timeline);
  }

 private:
  static std::string Text(float v) { return Format("{0}", v); }
  static ColorValueParam Colour(const std::string& hex) {
    const int v = std::stoi(hex, nullptr, 16);
    return {float(v >> 16 & 255) / 255, float(v >> 8 & 255) / 255, float(v & 255) / 255, 1};
  }
  static LiveStageParam::GroupID Group(const std::string& names) {
    int group = 0;
    for (auto& name : SplitWords(names, '+'))
      group |= int(NamesOf(LiveStageParam::GroupID{}).Parse(ToUpper(name)));
    return LiveStageParam::GroupID(group);
  }
  void Objects(const WordLine& w, const std::string& what, float fade) {
    LiveStageParam::AllInOneParam p;
    auto& item = p.ItemParam1;
    item.Enabled = true;
    item.GroupID = Group(w[2]);
    if (auto play = w.Option("play"); !play.empty()) {
      item.EnabledTrigger = true;
      item.Trigger = LiveStageParam::Trigger(NamesOf(item.Trigger).Parse(play));
    }
    if (auto color = w.Option("color"); !color.empty())
      item.EnabledColor = true, item.Color = Colour(color), item.ColorFadeTime = fade;
    if (auto light = w.Option("light"); !light.empty())
      item.EnabledLightIntensity = true, item.LightIntensityValue = ToNumber(light),
      item.LightIntensityFadeTime = fade;
    if (what == "idols") {
      ColorParam color;
      color.Skeleton = {true, item.Color, item.GroupID, fade};
      return Add("ColorTrack", "SetColor", {ToJson(color)});
    }
    static const std::map<std::string, const char*> tracks{{"light", "LiveStageLightTrack"},
                                                           {"laser", "LiveStageLaserTrack"},
                                                           {"effect", "LiveStageEffectTrack"},
                                                           {"oneshot", "LiveStageOneShotTrack"},
                                                           {"spot", "LiveStageSpotLightTrack"}};
    Add(tracks.at(what), "SetAllInOne", {ToJson(p)});
  }
  void Units(const WordLine& w, bool isFace) {
    SDMotionParam p;
    p.ByUnit = true;
    int slot = 0;
    for (auto* unit : {&p.Unit1, &p.Unit2, &p.Unit3, &p.Unit4, &p.Unit5}) {
      if (++slot; w[2] != "all" && int(w.Number(2)) != slot) continue;
      unit->Enabled = true;
      if (isFace) {
        unit->FacialUp.Enabled = true;
        unit->FacialUp.AnimationName =
            SDMotionConst::FacialUpName(NamesOf(unit->FacialUp.AnimationName).Parse(w[3]));
      } else {
        unit->Motion.Enabled = unit->Motion.IsLoop = true;
        unit->Motion.AnimationName =
            SDMotionConst::MotionName(NamesOf(unit->Motion.AnimationName).Parse(w[3]));
      }
    }
    Add("UnitMotionTrack", "SetMotion", {ToJson(p)});
  }
  void Camera(const WordLine& w, float partEnd) {
    CameraParam p;
    auto set = [](CameraPointParam& point, const std::string& text) {
      if (text.empty()) return;
      auto n = SplitWords(text, ',');
      n.resize(7);
      point.Enabled = point.EnabledPosition = point.EnabledEulerAngles = point.EnabledFov = true;
      point.Position = {ToNumber(n[0]), ToNumber(n[1]), ToNumber(n[2])};
      point.EulerAngles = {ToNumber(n[3]), ToNumber(n[4]), ToNumber(n[5])};
      point.Fov = ToNumber(n[6]);
    };
    set(p.StartPoint, w.Option("from"));
    set(p.EndPoint, w.Option("to"));
    p.EasingCurve.keys = {{0, 0, 0, 0}, {1, 1, 0, 0}};
    Add("CameraTrack", "SetCameraWork", {ToJson(p)}, std::min(w.Number(2) * _beat, partEnd - _time - .01f));
  }
  void Over(const WordLine& w) {
    EffectParam effect;
    effect.AssetRef.GUID = *_effects.insert("Effect/song/" + w[2] + ".prefab").first;
    Add("Effect2DTrack", "InvokeEffect2D", {ToJson(effect), Text(w.Number(3) * _beat)});
  }
  const float _beat;
  float _time = 0;
  std::set<std::string> _effects;
  std::map<std::string, std::vector<TimelineEvent>> _tracks;
};

const Parts& PartTable() {
  static const Parts parts = [] {
    Parts all;
    char part = 0;
    EachWordLine(ReadFile(ProgramFolder() + "Sample/Content/live.txt"), [&](const WordLine& w) {
      if (w[0] == "part")
        part = w[1][0];
      else
        all[part].push_back({w.Number(0), w});
    });
    return all;
  }();
  return parts;
}
// "Song/song_000001/song_000001_150_evtl.asset"
std::string MakeTimeline(std::string address) {
  int song = 0, bpm = 0;
  const size_t name = address.rfind('/');
  if (name == address.npos || std::sscanf(address.c_str() + name, "/song_%d_%d_evtl", &song, &bpm) != 2)
    return {};
  const auto piece = Synth::Compose("song", song, bpm);
  const float beat = 60.f / float(piece.bpm);
  Writer writer(beat);
  LiveSongPlayParam play{piece.LoopStart(), piece.LoopEnd(), 0};
  if (!FindRecording(Format(VantorSoundService::ADDRESS_STATIC_SONG, song)).empty())
    play = {};  // a real song is repeated whole
  writer.Add("LiveSongPlayTrack", "Play", {ToJson(play)}, SONG_DELAY);
  writer.At(SONG_DELAY + 4 * beat);
  writer.Add("LiveControlTrack", "CallBattleStart", {});
  const float length = SONG_DELAY + float(piece.bars * 4) * beat;
  for (size_t i = 0; i < piece.parts.size(); ++i) {
    const auto& part = piece.parts[i];
    auto begin = [&](int bar) { return SONG_DELAY + float(bar * 4) * beat; };
    const float end = i + 1 < piece.parts.size() ? begin(piece.parts[i + 1].bar) : length;
    if (auto lines = PartTable().find(part.kind); lines != PartTable().end())
      for (auto& line : lines->second)
        writer.Write(line, i == 0 && line.beat == 0 ? 0 : begin(part.bar),
                     end);  // the stage is lit before the song
  }
  return writer.Timeline(length);
}
}  // namespace

REGISTER MadeContent("Song/", MakeTimeline);
REGISTER MadeTemplate("Effect/song/sparks.prefab", [](Ptr<SceneObject> root) {
  root->Add<Element>()->size = {1700, 560};
  auto sparks = root->Add<UIParticle>();
  sparks->Count = 40;
  sparks->SparkSize = 54;
  sparks->Rise = 260;
  sparks->Duration = 2.4f;
  sparks->raycastTarget = false;
});
