// Where the positions of each story lie on its map, and how they look. Its template is the data.
#pragma once
#include "Engine/Engine.h"

struct GalgePosAssetData {
  int PosId = 0;
  Engine::Vector2 Position;  // of its marker, from the middle of the map
  std::string PosName;       // empty for scenery, which has no marker
  std::string MapTipAssetPath;
  Engine::Vector2 MapTipPos;
  FIELDS(PosId, Position, PosName, MapTipAssetPath, MapTipPos)
};
struct GalgeMapAssetDataRecord {
  int GalgeId = 0;
  std::vector<GalgePosAssetData> DataList;  // from the back to the front
  FIELDS(GalgeId, DataList)
};

class GalgeMapAssetDataTable : public Engine::Component {
 public:
  FIELDS(DataList)
  std::vector<GalgeMapAssetDataRecord> DataList;
};
