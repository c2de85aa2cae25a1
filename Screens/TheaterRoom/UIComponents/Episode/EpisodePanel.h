// One episode in a list, in one of two looks, with its first reward and what locks it.
#pragma once
#include "Engine/Engine.h"

class GiftIcon;
class IVisualizeInEpisodeButton;

class EpisodePanel : public Engine::Component {
 public:
  struct Look {
    FIELDS(Root, Title, SubTitle)
    Engine::Ptr<Engine::SceneObject> Root;
    Engine::Ptr<Engine::Label> Title, SubTitle;
  };
  HAS_FIELDS
  void Show(const IVisualizeInEpisodeButton& element, bool isTrustEpisode);
  void ShowByUnit(const IVisualizeInEpisodeButton& element);  // also marks the reward as received
  Engine::Ptr<Engine::Button> PlayButton() const { return _btnSelf; }

 private:
  void ShowLook(const IVisualizeInEpisodeButton& element, bool isUnitLook);

  Look _normal, _unit;
  Engine::Ptr<Engine::Image> _imgThumbnailUnit;
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::SceneObject> _objBadge, _objRootGiftIcon, _objLock;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Label> _txtLockReason;
};
