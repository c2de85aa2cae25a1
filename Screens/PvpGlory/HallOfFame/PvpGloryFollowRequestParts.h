// A request for a mutual follow, to be accepted or denied.
#pragma once
#include "Screens/PvpGlory/PvpGloryRecords.h"

class PanelValueView;
class PvpGloryPlayerFavoriteIcon;

class PvpGloryFollowRequestParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserPvpGloryFollowerRequest& request, bool canAccept, Engine::Action<> onAccept,
           Engine::Action<> onDeny);

 private:
  Engine::Ptr<PvpGloryPlayerFavoriteIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textLevel;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::Button> _buttonAccept, _buttonDeny;
};
