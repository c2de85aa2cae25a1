// A follower with the time that her follow still runs, or a free place.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PanelValueView;
class PvpGloryPlayerFavoriteIcon;

class PvpGloryFollowerListContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserPublicPvpGloryFollow* follow);

 private:
  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<Engine::SceneObject> _rootContent, _rootEmpty, _rootYourself;
  Engine::Ptr<PvpGloryPlayerFavoriteIcon> _icon;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::Label> _textName, _textTime;
};
