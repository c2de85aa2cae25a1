#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextBalloon.h"

using namespace Engine;

bool ScriptTextBalloon::Select(const Styles& styles, int index, std::string_view componentName) {
  if (index >= int(styles.size())) {
    Errors::Report(
        Format("Error in {0}#SetWindowType. Received unknwon window type. => {1}", componentName, index));
    return false;
  }
  for (auto& style : styles)
    for (auto& frame : {style.BodyFrame, style.OwnerFrame})
      if (frame) frame->SetActive(&style == &styles[std::max(0, index)]);
  return true;
}

void ScriptTextBalloon::ShowOwnerFrame(const Styles& styles, bool isShown) {
  for (auto& style : styles)
    if (style.BodyFrame && style.BodyFrame->active() && style.OwnerFrame)
      style.OwnerFrame->SetActive(isShown);
}
