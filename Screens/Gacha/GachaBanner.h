// One tab of the recruiting screen.
#pragma once
#include "Engine/Engine.h"

// A tab that knows its page but not whether it is selected: its owner passes that to
// UpdateSelectedUI for each banner.
class GachaBanner : public Engine::Component {
 public:
  HAS_FIELDS
  int PageID = 0;
  void Init(int pageID, std::function<void()> onClick);
  void SetCaption(std::string caption) { _textCaption->text = std::move(caption); }
  void UpdateSprite(Engine::Picture sprite) { _imageBanner->sprite = std::move(sprite); }
  // Only switches the picture; the button still takes taps.
  void ShowLockImage(bool isLock) { _objLock->SetActive(isLock); }
  void UpdateSelectedUI(bool selected);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imageBanner;
  Engine::Ptr<Engine::Label> _textCaption;
  Engine::Ptr<Engine::SceneObject> _objLock, _objOn, _objOff;
};
