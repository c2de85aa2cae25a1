// The odds of everything that a random box may bring.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstItemLot;

class BagItemProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int itemId);
  void Init(int itemId) { _itemId = itemId; }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void AddCampTables(const std::vector<MstItemLot>& lots);
  void AddTable(const std::vector<MstItemLot>& lots);  // its odds add up to the whole
  Engine::Ptr<Engine::Label> attentionText, _header;
  Engine::Ptr<Engine::SceneObject> _content, _table, _line;
  int _itemId = 0;
};
