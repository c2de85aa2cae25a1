#include "Screens/Legion/MapTool/TilemapPathfinder.h"

#include "Engine/Engine.h"

using namespace Engine;

// A cell that could be several things is the first of them: starts go before goals.
TilemapPathfinder::Positions* TilemapPathfinder::ListFor(const Tilemap& tilemap, LegionCellPos position) {
  for (auto& group : groups)
    if (tilemap.Holds(position, group.startTiles)) return &group.startPositions;
  for (auto& group : groups)
    if (tilemap.Holds(position, group.goalTiles)) return &group.goalPositions;
  return nullptr;
}
void TilemapPathfinder::SearchTilePositions() {
  for (auto& group : groups) group.startPositions = group.goalPositions = {};
  for (auto* tilemap : tilemapObjects)
    for (auto position : tilemap->bounds().ByRows())
      if (auto* list = ListFor(*tilemap, position)) list->push_back(position);
  auto tell = [this](const char* what, Positions Group::* list) {
    Log::Write(LogType::LOG, Format("{0} Positions - A: {1}, B: {2}, C: {3}", what, (groups[0].*list).size(),
                                    (groups[1].*list).size(), (groups[2].*list).size()));
  };
  tell("Start", &Group::startPositions);
  tell("Goal", &Group::goalPositions);
  for (std::string letter = "A"; auto& group : groups) {
    if (group.enablePathfinding) ExecutePathfinding("startPos" + letter + "[0]", "goalPos" + letter, group);
    ++letter[0];
  }
}
void TilemapPathfinder::ExecutePathfinding(const std::string& startName, const std::string& goalName,
                                           const Group& group) const {
  auto &starts = group.startPositions, &goals = group.goalPositions;
  if (starts.empty() || goals.empty())
    return Log::Write(LogType::WARNING, startName + "または" + goalName + "が設定されていません。");
  for (size_t i = 0; i < starts.size(); ++i)
    for (size_t k = 0; k < goals.size(); ++k) {
      const LegionCellPos from = k ? goals[k - 1] : starts[i];
      const std::string leg =
          Format("{0}[{1}] ({2}) -> {3}[{4}] ({5})", k ? goalName : startName, k ? k - 1 : i,
                 Tilemap::ToText(from), goalName, k, Tilemap::ToText(goals[k]));
      const Positions path = AStarPathfinding(from, goals[k]);
      if (path.empty())
        Log::Write(LogType::WARNING, leg + " の経路が見つかりませんでした。");
      else
        Log::Write(LogType::LOG, Format("{0} | Steps: {1}", leg, path.size()));
      PlacePathTiles(path, group);
    }
}

// ---------------------------------------------------------------- the search
std::array<LegionCellPos, 6> TilemapPathfinder::GetNeighbors(LegionCellPos position) {
  const auto [x, y] = position;
  const int aside = y & 1 ? x + 1 : x - 1;
  return {{{x - 1, y}, {x + 1, y}, {x, y + 1}, {x, y - 1}, {aside, y + 1}, {aside, y - 1}}};
}
int TilemapPathfinder::HeuristicCostEstimate(LegionCellPos start, LegionCellPos goal) {
  const int dx = std::abs(start.x - goal.x), dy = std::abs(start.y - goal.y);
  return dx + std::max(0, dy - (dx + (start.y & 1)) / 2);
}
bool TilemapPathfinder::IsExcludedTile(LegionCellPos position) const {
  return std::ranges::any_of(tilemapObjects, [&](auto* tilemap) {
    return !tilemap->GetTile(position).empty() && tilemap->Holds(position, excludeTiles);
  });
}
TilemapPathfinder::Positions TilemapPathfinder::AStarPathfinding(LegionCellPos start,
                                                                 LegionCellPos goal) const {
  struct Node {
    LegionCellPos position;
    const Node* cameFrom = nullptr;
    int cost = 0, estimate = 0;
    bool isClosed = false;
  };
  Tilemap::Bounds bounds;
  for (auto* tilemap : tilemapObjects) bounds.Include(tilemap->bounds());
  Map<int, Node> nodes;
  std::vector<Node*> open{&nodes.Add(Tilemap::KeyOf(start), {start})};
  while (!open.empty()) {
    const auto lowest = std::ranges::min_element(open, {}, &Node::estimate);
    Node* current = *lowest;
    if (current->position == goal) {
      Positions path;
      for (const Node* node = current; node; node = node->cameFrom) path.insert(path.begin(), node->position);
      return path;
    }
    open.erase(lowest);
    current->isClosed = true;
    for (auto position : GetNeighbors(current->position)) {
      if (!bounds.Contains(position) || IsExcludedTile(position)) continue;
      const int cost = current->cost + 1;
      const Node reached{position, current, cost, cost + HeuristicCostEstimate(position, goal)};
      if (Node* known = nodes.Find(Tilemap::KeyOf(position)); !known)
        open.push_back(&nodes.Add(Tilemap::KeyOf(position), reached));
      else if (!known->isClosed && cost < known->cost)
        *known = reached;
    }
  }
  return {};
}

// ---------------------------------------------------------------- the marks
void TilemapPathfinder::PlacePathTiles(const Positions& path, const Group& group) const {
  if (!outputTilemap) return;
  for (auto position : path)
    if (!std::ranges::count(group.startPositions, position) &&
        !std::ranges::count(group.goalPositions, position))
      outputTilemap->SetTile(position, pathTile);
}
void TilemapPathfinder::ClearPathTiles() const {
  if (!outputTilemap)
    return Log::Write(LogType::ERROR, "Tilemapが設定されていません。タイルを削除できません。");
  for (auto position : outputTilemap->bounds().ByRows())
    if (outputTilemap->GetTile(position) == pathTile) outputTilemap->SetTile(position, {});
  Log::Write(LogType::LOG, "経路タイルを削除しました。");
}
