// The lock over the button of one content: grey pictures, a lock, and the condition. It bursts when the
// content is released.
#pragma once
#include "Engine/Engine.h"

class ContentReleaseLockImageSet : public Engine::Object {
 public:
  using Picture = Engine::Ptr<Engine::Image>;
  static constexpr const char* UnlockEffectKey = "Effect/eff_ui_unlock/eff_ui_unlock.template";
  Engine::Ptr<Engine::SceneObject> RootImage;  // may be none, as the condition
  std::vector<Picture> ImageGrayoutList;
  Picture ImageLock;
  Engine::Ptr<Engine::Label> TextCondition;

  ContentReleaseLockImageSet(Picture imageGrayout, Picture imageLock,
                             Engine::Ptr<Engine::Label> textCondition)
      : ContentReleaseLockImageSet(nullptr, {imageGrayout}, imageLock, textCondition) {}
  ContentReleaseLockImageSet(Engine::Ptr<Engine::SceneObject> rootImage,
                             std::vector<Picture> imageGrayoutList, Picture imageLock,
                             Engine::Ptr<Engine::Label> textCondition)
      : RootImage(rootImage),
        ImageGrayoutList(std::move(imageGrayoutList)),
        ImageLock(imageLock),
        TextCondition(textCondition) {}
  void SetRootActive(bool on) {
    if (RootImage) RootImage->SetActive(on);
  }
  Engine::Task<> PlayContentReleaseAnim(float duration);
};
