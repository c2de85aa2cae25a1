// A toast that tells of a cleared mission: it comes down from the edge of the screen, stays, and goes.
#pragma once
#include "Engine/Engine.h"

struct ClearMissionMessageData {
  ENUM_IN_CLASS(BannerType, Main = 1, Beginner)
  int Type = 0;
  std::string Text;
  FIELDS(Type, Text)
};

class ClearMissionMessage : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> ShowMsg(ClearMissionMessageData data);  // waits until toasts are allowed

 private:
  void ChoosePlace();
  void Slide(float distance);

  Engine::Ptr<Engine::Element> _trfClearMessage;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<Engine::Label> _textMission;
  Engine::Color _beginnerBgColor, _beginnerTextColor;
};
