#include "Scripts/Common/UI/ToggleTabContent.h"

using namespace Engine;

COMPONENT(ToggleTabContent)
FIELDS_IN(ToggleTabContent, Component, _textComponents, _toggle, _content)

void ToggleTabContent::SetText(const std::string& text) {
  for (auto& label : _textComponents) label->text = text;
}
