// The row of a daily or weekly mission: under way with a link to where it is done, receivable, or done.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Mission/MissionBoard.h"

class MissionWindow;

class RepeatMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int FONT_SIZE = 32, MULTILINE_FONT_SIZE = 24;
  void Init(Engine::Ptr<MissionWindow> parent, const MissionRecord& mission, bool isReceivedAnim);
  Engine::Task<> PlayReceived(Engine::Token cancel);  // swells, then shrinks away

 protected:
  virtual void ShowContent(bool isReceivedAnim);
  virtual void FollowLink();
  void ShowGoal(const std::string& detail, int missionType);

  MissionRecord _mission;

 private:
  Engine::Ptr<Engine::Label> _textMission, _textProgress, _textMissionPoint;
  Engine::Ptr<Engine::Image> _imageGaugeProgress, _imgPointIcon;
  Engine::Ptr<Engine::Button> _buttonReceive, _buttonTransition;
  Engine::Ptr<Engine::SceneObject> _objClear;
  Engine::Ptr<Engine::CanvasGroup> _group;
  Engine::Ptr<MissionWindow> _parent;
};
