// The featured idol as a small figure with her name, and the story that introduces her.
#pragma once
#include "Screens/EventTop/Featuring/EventFeaturingInfo.h"
#include "Scripts/Common/MasterData/MstUnit.h"

class EventIdolTalk;
class SimpleUiSkeletonView;

class EventIdolIntroduction : public Engine::Component {
 public:
  HAS_FIELDS
  // `talk` is silent while the story plays.
  void Show(int eventId, const MstEventInfo& info, Engine::Ptr<EventIdolTalk> talk);

 private:
  void SetSkeletonView(const MstUnit& unit);
  Engine::Task<> PlayAdv(int eventId, Engine::Ptr<EventIdolTalk> talk);

  Engine::Ptr<Engine::Image> _imageSimpleBg, _sampleAdvImage;
  Engine::Ptr<SimpleUiSkeletonView> _simpleSkeletonView;
  Engine::Ptr<Engine::Label> _simpleUnitName, _simpleDressName, _sampleAdvDescription;
  Engine::Ptr<Engine::Button> _btnUnitDetail, _btnPlaySampleAdv;
  float _modelScale = 1.3f;
};
