// The lines between the cells. Their look tells where the route has been and where it may go.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthEventLocation;
class LabyrinthObjFactory;
class LabyrinthRecords;

// Holds the lines of one floor as records that pair two cells with a scene object, so a refresh
// can go by the records.
class LabyrinthLineFactory : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<LabyrinthObjFactory> labyrinthObjFactory) {
    // The map manager calls Construct at the start of Initialize, before CreateLines asks for the
    // first line.
    _labyrinthObjFactory = labyrinthObjFactory;
  }
  void CreateLine(const LabyrinthEventLocation& root, const LabyrinthEventLocation& next);
  void UpdateLineObject(const LabyrinthRecords& run);
  // Static: it works from the run and two cell ids, the same pair that a stored line keeps.
  static LabyrinthConst::ObjectType GetLineStatus(const LabyrinthRecords& run, int rootCellId,
                                                  int nextCellId);

 private:
  struct LabyrinthLineRootData {
    int RootCellId, NextCellId;
    Engine::Vector2 From, To;
    Engine::Ptr<Engine::SceneObject> LineObject;
    LabyrinthConst::ObjectType LineType{};
  };
  void Place(const LabyrinthLineRootData& line) const;

  Engine::Vector2 LineOffsetPos;
  float _endMargin = 0;
  Engine::Ptr<LabyrinthObjFactory> _labyrinthObjFactory;
  std::vector<LabyrinthLineRootData> _lineObjectDict;
};
