// One layer of the tour's map. It keeps no tiles: when it is painted, it asks for that of each cell in sight.
// Tiles are scaled once for each zoom, so that scrolling only copies pixels.
#pragma once
#include "Engine/Engine.h"

class LegionCameraController;
class LegionCell;

class LegionTileLayer : public Engine::Graphic {
 public:
  static constexpr float CELL_PIXELS = 200;  // the width of a cell in a tile's picture
  struct Tile {
    const Engine::Picture* picture = nullptr;
    float alpha = 1;
  };
  using Cells = std::vector<const LegionCell*>;  // from the back to the front
  using Source = std::function<Tile(const LegionCell&)>;

  void Init(Engine::Ptr<LegionCameraController> camera, std::shared_ptr<const Cells> cells, Source source);
  void Paint(Engine::Painter& painter, Engine::Size size) override;

 private:
  const Engine::Picture& Scaled(const Engine::Picture& picture);

  Engine::Ptr<LegionCameraController> _camera;
  std::shared_ptr<const Cells> _cells;
  Source _source;
  float _scale = 0;
  std::map<const Engine::Picture*, Engine::Picture> _scaled;
};
