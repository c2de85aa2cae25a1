// A member of a tour community.
#pragma once
#include "Engine/Engine.h"

// Declares the row that shows one member. Init spreads a record over the parts, and the row has no
// field that keeps the record itself.
class FavoriteIcon;
class LastActiveView;
struct LegionMember;

class LegionMemberItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const LegionMember& member);

 private:
  Engine::Ptr<FavoriteIcon> _icon;
  Engine::Ptr<Engine::SceneObject> _objRootImageLeader, _objRootImageSubLeader;
  Engine::Ptr<Engine::Label> _txtLevel, _txtUserName, _txtTotalPower, _txtGuildName;
  Engine::Ptr<Engine::Image> _imgClassRankIcon;
  Engine::Ptr<LastActiveView> _activeTime;
};
