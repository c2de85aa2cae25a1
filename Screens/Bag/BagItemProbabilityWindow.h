// The odds of everything that a random box may bring.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstItem;
struct MstItemLot;

class BagItemProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int itemId);
  Engine::Task<> Init(MstItem mstItem);

 private:
  void AddCampTables(const std::vector<MstItemLot>& lots);
  void AddTable(const std::vector<MstItemLot>& lots);  // its odds add up to the whole
  Engine::Ptr<Engine::Label> attentionText, _header;
  Engine::Ptr<Engine::SceneObject> _content, _table, _line;
};
