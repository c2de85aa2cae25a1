// The favourite idols of the player and of four other members, drawn anew at each visit, with their name
// plates.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Guild/Unit/MstGuildUnit.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/Guild.h"

class GuildUnitManager : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Init(std::vector<MstGuildUnit> patterns);  // ends when the figures are shown

 private:
  struct Place {
    Engine::Ptr<Engine::Element> root;
    Engine::Ptr<SimpleUiSkeletonView> figure;
    Engine::Ptr<Engine::Label> name;
    Engine::Ptr<Engine::SceneObject> leaderMark, subLeaderMark;
    FIELDS(root, figure, name, leaderMark, subLeaderMark)
  };
  Engine::Task<> Show(Place place, GuildMember member, MstGuildUnit row);
  std::vector<Place> _places;
};
