// A tab of a row: it stands out while it is on, and can carry a badge.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/RichTextOffset.h"

class TabMenuButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct();  // remembers where it rests
  void SetOn(bool isOn);
  void SetText(std::string text) { _text->text = std::move(text); }
  void SetBadge(bool isOn) { _noticeBadge->SetActive(isOn); }
  Engine::Ptr<Engine::Button> Button() const { return _button; }

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Element> _tabView;
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::SceneObject> _onView, _offView, _noticeBadge;
  RichTextOffset _onTextOffset, _offTextOffset;
  Engine::Vector2 _onButtonPosition, _offButtonPosition;
};
