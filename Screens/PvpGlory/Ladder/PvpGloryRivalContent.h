// A player of the star stage on a pedestal, as her favourite idol.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PanelValueView;
class PvpRankPlate;
class SimpleUiSkeletonView;

class PvpGloryRivalContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const PvpGloryRival& rival);

 protected:
  // Runs in place of the profile when a computer player is tapped; override it to answer
  // differently.
  virtual void OnNpcTapped();

  // Open to subclasses together with the background, while the fields further down are filled by
  // Set alone.
  Engine::Ptr<SimpleUiSkeletonView> _simpleSkeletonView;
  Engine::Ptr<Engine::Image> _imageNameBg;

 private:
  Engine::Ptr<Engine::Label> _textUserName, _textServerId;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<PvpRankPlate> _rankPlate;
  Engine::Ptr<Engine::SceneObject> _rootYourself;
  Engine::Ptr<Engine::Button> _btnPlayerInfo;
  // Passed to the figure at each Set.
  float _skeletonScaleValue = 2.4f;
};
