// Groups the cells of the map into territories, and knows of each whether it holds a venue of the player.
#pragma once
#include <cstdint>
#include <unordered_map>

#include "Scripts/Common/MasterData/MstLegionMap.h"

class LegionCellUnionFindTree {
 public:
  class Node {
   public:
    void Init(bool isMyAdjacent);
    Node* Find();  // the root of its group
    bool Unite(Node& other);
    bool isMyAdjacent() const { return _isMyAdjacent; }  // on a root: of the whole group

   private:
    Node* _parent = this;
    int _rank = 0;
    bool _isMyAdjacent = false;
  };

  // Every cell becomes a group of its own.
  void SetCellList(int64_t ownerUserId, const Engine::Map<int, LegionCell>& cells);
  bool Unite(const LegionCell* cell1, const LegionCell* cell2);  // false unless both are there
  Node* Find(const LegionCell* cell);
  bool IsSame(const LegionCell* cell1, const LegionCell* cell2);

 private:
  std::unordered_map<int, Node> _nodes;  // by the keys of cells
};
