// One tab of the recruiting screen.
#pragma once
#include "Engine/Engine.h"

class GachaBanner : public Engine::Component {
 public:
  int PageID = 0;
  void Init(Engine::Picture banner, std::string title, int pageID, std::function<void()> onClick);
  void UpdateSprite(Engine::Picture banner) { _imageBanner->sprite = std::move(banner); }
  void ShowLockImage(bool isLock) { _imageLockBanner->object()->SetActive(isLock); }
  void UpdateSelectedUI(bool selected);
  static Engine::Ptr<GachaBanner> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imageBanner, _imageLockBanner, _imageButton;
  Engine::Ptr<Engine::Label> _title;
};
