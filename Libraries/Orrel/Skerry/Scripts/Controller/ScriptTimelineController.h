// Plays a timeline at the pace of a script. While the script stays on a tab, the timeline loops between that
// tab's marker and the next loop point; when the script goes on, it runs on into the next tab.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/TimelineTracks/ScriptTimelineAsset.h"

class ScriptResourceManager;

class ScriptTimelineController : public ScriptStageEffectController {
 public:
  void Play(const ScriptResourceManager& resources, Engine::Ptr<ScriptCurtainController> curtain);
  void Stop();
  void NextTab();
  void MoveTab(const std::string& tabName);  // all that lies on the way to it still happens
  double Time() const { return _time; }
  void Clear() override;
  void UpdateProgress(float dt) override;
  void PassTime(float seconds) override;

 private:
  static constexpr int NO_TAB = -1;
  struct Playable {
    const ScriptClipAsset* Clip;
    ScriptClipTarget Target;
    bool IsPlaying = false;
  };
  void SetBinding(const ScriptResourceManager& resources, Engine::Ptr<ScriptCurtainController> curtain);
  void PushNotifications(double oldTime, double newTime);
  void OnLoopPoint(double markerTime);
  void Evaluate();

  std::shared_ptr<ScriptTimelineAsset> _timelineAsset;
  std::vector<Playable> _playables;
  std::vector<ScriptTimelineTabMarker> _tabList;    // by time
  std::optional<ScriptTimelineTabMarker> _lastTab;  // the one that was passed last
  int _currentTabIndex = NO_TAB;                    // the one that the script is on
  double _time = 0;
  bool _isPlaying = false;
};
