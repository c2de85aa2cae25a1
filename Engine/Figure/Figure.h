// A figure that moves: it turns "which motions play" into a list of triangles. It knows nothing of who it
// shows.
#pragma once
#include <functional>

#include "Engine/Figure/FigureMotions.h"

namespace Engine {
class Figure;

struct FigureEntry {  // one motion playing on one track
  using Notice = std::function<void(FigureEntry&)>;
  using CueNotice = std::function<void(FigureEntry&, const FigureMotion::Cue&)>;
  int track = 0;
  const FigureMotion* motion = nullptr;  // none: the empty one, which lets the tracks below show
  bool loop = false;
  float time = 0, scale = 1, alpha = 1, mix = 0, mixed = 0;
  float last = 1e30f;  // when an empty one leaves its track
  bool begun = false;
  std::vector<Notice> started, completed, ended;  // completed: each time it has played through
  std::vector<CueNotice> cue;
  std::vector<float> from;  // the pose shown when it took over
  const FigureMotion* before = nullptr;
};
using FigureEntryPtr = std::shared_ptr<FigureEntry>;

class Figure {
 public:
  Figure(std::shared_ptr<const FigureModel> model, std::shared_ptr<FigureMotions> motions);
  // A new motion mixes from the pose that is shown, so the figure never snaps.
  FigureEntryPtr Play(int track, const FigureMotion* motion, bool loop, float mix);
  FigureEntryPtr Play(int track, const std::string& motion, bool loop, float mix) {
    return Play(track, Find(motion), loop, mix);
  }
  const FigureMotion* Find(const std::string& motion) const;  // as she does it
  FigureEntryPtr Clear(int track, float mix);
  FigureEntryPtr Now(int track) const { return track < int(_tracks.size()) ? _tracks[track] : nullptr; }
  void Update(float seconds);                        // tracks, drives, bones, springs
  void Settle();                                     // springs at rest, after a jump in time or place
  void Carry(Vector2 by);                            // the figure's place moved: hair and skirt stay behind
  void Wear(const std::vector<std::string>& skins);  // of parts with one name the last skin's shows

  void Triangles(std::vector<Vertex>& out, const Affine& place, Color tint = {}) const;
  Vector2 BonePoint(int bone) const { return _world[bone].t; }
  std::vector<std::string> HitsAt(Vector2 p) const;
  Rect HitArea(std::string_view name) const;  // where it is now; empty when there is none

  std::shared_ptr<const FigureModel> model;
  std::shared_ptr<FigureMotions> motions;
  std::vector<float> pose, shown;                 // after the tracks; after `late` and the drives
  std::function<void(std::vector<float>&)> late;  // blinking, lips, parameters set by hand
  float timeScale = 1;

 private:
  struct Spring {
    Vector2 at, speed;
  };
  void Step(int track, float seconds);
  void Mix();
  void Bones(int steps);
  float Product(const FigureModel::Factors& factors) const;
  void Points(const FigureModel::Line& line, std::vector<Vector2>& out) const;
  std::vector<FigureEntryPtr> _tracks;
  std::vector<Affine> _world;
  std::vector<Spring> _springs;
  std::vector<bool> _worn;
  std::vector<float> _target;
  float _rest = 0;
  bool _fresh = true;
};
}  // namespace Engine
