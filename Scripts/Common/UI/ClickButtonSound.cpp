#include "Scripts/Common/UI/ClickButtonSound.h"

#include "Engine/Ui/Clicks.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CustomButton.h"

using namespace Engine;
using SE = SoundData::SE;

COMPONENT(ClickButtonSound)

std::string ClickButtonSound::SoundOf(const Selectable& control) {
  if (auto* custom = dynamic_cast<const CustomButton*>(&control)) return custom->Sound();
  if (auto own = control.Get<ClickButtonSound>()) {
    if (own->_isOKButton) return SE::SE_COMMON_OK;
    if (own->_isReturnButton) return SE::SE_COMMON_RETURN_BUTTON;
    return own->_isButton ? SE::SE_COMMON_BUTTON : own->_se;
  }
  auto name = control.object()->name;
  for (auto& c : name) c = char(std::tolower(uint8_t(c)));
  auto has = [&](std::initializer_list<const char*> words) {
    return std::ranges::any_of(words, [&](auto* word) { return name.find(word) != name.npos; });
  };
  if (has({"close", "back", "cancel", "return", "buttonno"})) return SE::SE_COMMON_RETURN_BUTTON;
  return has({"yes", "ok", "decision", "decide", "confirm", "exec", "start"}) ? SE::SE_COMMON_OK
                                                                              : SE::SE_COMMON_BUTTON;
}
void ClickButtonSound::Listen() {
  heardClick = [](const Ptr<Selectable>& control) {
    if (!control->interactable || !SoundManager::HasInstance()) return;
    if (auto sound = SoundOf(*control); !sound.empty()) SoundManager::Inst()->PlayCommonSE(sound);
  };
}
