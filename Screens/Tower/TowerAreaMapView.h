// What lies behind the stages: the area's picture, the road in the colour of its label, and drifting lights.
#pragma once
#include "Engine/Engine.h"

class UIParticle;
struct MstTowerArea;

class TowerAreaMapView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void SetView(int campId, const MstTowerArea& mstTowerArea);
  void EndRoadAt(float top) { _road->position.y = -top; }
  bool IsLoadedAreaBg() const { return _isLoadedAreaBg; }  // also when it could not be loaded

 private:
  void SetRoadColor(int campId);
  Engine::Task<> SetAreaBg(std::string path);

  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<Engine::Element> _road;
  std::vector<Engine::Ptr<Engine::Image>> _imageRoadPartList;
  Engine::Ptr<UIParticle> _effect;
  std::vector<Engine::Color> _campColorList;  // by camp
  bool _isLoadedAreaBg = false;
  Engine::CancelSource _latestLoad;
};
