// The map on show: its spaces, the player's figure, and the visitors, guards and clerks who stand about.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"

class SugorokuImageHuman;
class SugorokuMapScroller;
class SugorokuSpace;
class SugorokuUiSkeletonView;

class SugorokuBoard : public Engine::Component {
 public:
  HAS_FIELDS
  using SpaceType = Sugoroku::SpaceType;
  Engine::Event<SpaceType> OnClickSpace;  // with the type that it shows

  void Init(SugorokuData::Shared data, Engine::Ptr<SugorokuMapScroller> scroller);
  Engine::Task<> SetupMap();
  Engine::Task<> LoadUserSkeletonModel(int unitId);
  Engine::Task<> Rebuild();  // another map, with the player on her space in the middle of the screen

  // ---- spaces
  Engine::Ptr<SugorokuSpace> Space(int spaceId) const { return _dictionarySpace.Get(spaceId); }
  int SpaceIDMax() const { return int(_dictionarySpace.size()); }
  void SetSprite(int spaceId, SpaceType type);
  Engine::Task<> SetAllSpaceSprite();  // for a new lap: all as their records say, and only the start passed
  void ShowRepaired(SpaceType type);
  void ShowSpaceLevels();
  Engine::Task<> BreakSpace(int spaceId);

  // ---- guards and clerks
  Engine::Task<> ShowPlacedUnit();
  void RemoveImageHuman(int spaceId);

  // ---- the player
  Engine::Task<> StepTo(int spaceId);
  Engine::Task<> JumpToPlayer();  // the server has put her elsewhere
  void StandStill();
  void ShowPlayer(bool isShown);
  Engine::Task<> CentreOnPlayer();

  // ---- what she picks up
  Engine::Task<> PlayGetEffect(int spaceId, bool forcedSugorokuCoin);
  Engine::Task<> FlyToPlayer(std::vector<int> spaceIds, SpaceType icon);

 protected:
  void OnLateUpdate() override;

 private:
  void AddSpace(size_t index);
  void FitGround();
  void ShowGuests();
  Engine::Task<> ShowSkeletonModel(int spaceId, int unitId, std::string visitorName);
  Engine::Task<> ShowImageHuman(int spaceId, int type);
  void PlacePlayer();
  void SetAllSpaceSibling();
  Engine::Task<> HideSmoke(Engine::Token cancel);
  Engine::Task<> Fly(int spaceId, Engine::Picture icon);

  Engine::Ptr<Engine::Element> _ground, _rootSkeletonView, _rootSmoke;
  Engine::Vector2 _groundMargin;  // by how much it is larger than the loop of spaces
  Engine::Ptr<Engine::SceneObject> _rootMap, _rootMapFront, _rootEffect;
  Engine::Ptr<SugorokuUiSkeletonView> _skeletonView, _templateVisitor;
  Engine::Ptr<SugorokuSpace> _templateSpace;
  Engine::Ptr<SugorokuImageHuman> _templateImageHuman;
  Engine::Ptr<Engine::Image> _templateImageObject;

  SugorokuData::Shared _data;
  Engine::Ptr<SugorokuMapScroller> _scroller;
  Engine::Map<int, Engine::Ptr<SugorokuSpace>> _dictionarySpace;
  Engine::PtrList<SugorokuUiSkeletonView> _skeletonViewList;
  Engine::PtrList<SugorokuImageHuman> _imageHumanList;
  Engine::CancelSource _latestMap, _latestPlacing, _latestSmoke;
};
