#include "Screens/Labyrinth/LabyrinthLineFactory.h"

#include "Screens/Labyrinth/LabyrinthRecords.h"
#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"
#include "Screens/Labyrinth/Object/LabyrinthObjFactory.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthLineFactory, Component, LineOffsetPos, _endMargin)

void LabyrinthLineFactory::CreateLine(const LabyrinthEventLocation& root,
                                      const LabyrinthEventLocation& next) {
  _lineObjectDict.push_back({root.EventCellId, next.EventCellId, root.EventPos, next.EventPos});
}
void LabyrinthLineFactory::UpdateLineObject(const LabyrinthRecords& run) {
  for (auto& line : _lineObjectDict) {
    const auto type = GetLineStatus(run, line.RootCellId, line.NextCellId);
    if (line.LineObject && type == line.LineType) continue;
    if (line.LineObject) line.LineObject->Destroy();
    line.LineType = type;
    line.LineObject = _labyrinthObjFactory->Create(type, object());
    Place(line);
  }
}
void LabyrinthLineFactory::Place(const LabyrinthLineRootData& line) const {
  const Vector2 way = line.To - line.From;
  auto place = line.LineObject->Get<Element>();
  place->SetAnchors(0, .5f, 0, .5f);
  place->position = line.From + way * .5f + LineOffsetPos;
  place->size.x = std::hypot(way.x, way.y) - 2 * _endMargin;
  place->rotation = std::atan2(way.y, way.x) / DEGREE;
}
ObjectType LabyrinthLineFactory::GetLineStatus(const LabyrinthRecords& run, int rootCellId, int nextCellId) {
  auto& progress = run.USER_LABYRINTH_PROGRESS;
  const bool isRootDone = run.StatusOf(rootCellId) > CellStatus::UNEXECUTED;
  if (ColumnOf(progress.event_cell_id) > ColumnOf(rootCellId)) {
    const bool isEntered =
        run.StatusOf(nextCellId) > CellStatus::UNEXECUTED ||
        (progress.status == int(StatusEnum::IN_PROGRESS) && progress.event_cell_id == nextCellId);
    return isRootDone && isEntered ? ObjectType::LINE_ON_01 : ObjectType::LINE_ON_02;
  }
  auto next = run.GetCell(nextCellId);
  return isRootDone && next && run.IsNextEventCell(*next) ? ObjectType::LINE_OFF_01 : ObjectType::LINE_OFF_02;
}
