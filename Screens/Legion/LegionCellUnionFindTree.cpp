#include "Screens/Legion/LegionCellUnionFindTree.h"

#include <algorithm>
#include <utility>

using Node = LegionCellUnionFindTree::Node;

void Node::Init(bool isMyAdjacent) {
  _parent = this;
  _rank = 0;
  _isMyAdjacent = isMyAdjacent;
}
Node* Node::Find() { return _parent == this ? this : _parent = _parent->Find(); }
bool Node::Unite(Node& other) {
  Node *upper = Find(), *lower = other.Find();
  if (upper == lower) return true;
  if (upper->_rank < lower->_rank) std::swap(upper, lower);
  lower->_parent = upper;
  upper->_rank = std::max(upper->_rank, lower->_rank + 1);
  upper->_isMyAdjacent |= lower->_isMyAdjacent;
  return true;
}

void LegionCellUnionFindTree::SetCellList(int64_t ownerUserId, const Engine::Map<int, LegionCell>& cells) {
  _nodes.reserve(cells.size());
  for (auto& [key, cell] : cells) _nodes[key].Init(cell.userID() == ownerUserId);
}
Node* LegionCellUnionFindTree::Find(const LegionCell* cell) {
  auto node = cell ? _nodes.find(cell->GetHashCode()) : _nodes.end();
  return node == _nodes.end() ? nullptr : node->second.Find();
}
bool LegionCellUnionFindTree::Unite(const LegionCell* cell1, const LegionCell* cell2) {
  Node *first = Find(cell1), *second = Find(cell2);
  return first && second && first->Unite(*second);
}
bool LegionCellUnionFindTree::IsSame(const LegionCell* cell1, const LegionCell* cell2) {
  Node* first = Find(cell1);
  return first && first == Find(cell2);
}
