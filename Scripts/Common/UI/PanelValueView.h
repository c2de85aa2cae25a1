// An icon and a value on a plate.
#pragma once
#include "Engine/Engine.h"

class PanelValueView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetStatus(int64_t value);
  void SetText(int value) { SetText(std::to_string(value)); }
  void SetText(std::string text) { _text->text = std::move(text); }
  void SetTextAlignment(Engine::Align alignment) { _text->align = alignment; }
  void SetTextColor(Engine::Color color) { _text->color = color; }
  void SetBgColor(Engine::Color color) { _imgBg->color = color; }
  void SetIcon(Engine::Picture picture) { _icon->sprite = std::move(picture); }
  void SetShowIcon(bool isShow) { _icon->SetEnabled(isShow); }

 private:
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::Image> _icon, _imgBg;
};
