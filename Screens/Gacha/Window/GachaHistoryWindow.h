// What the last draws have given, draw by draw.
#pragma once
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GachaHistoryWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct HistoryView {
    UserGachaHistory History;
    int ViewType = 0, IndexInGacha = 0;
  };
  void Init(const std::vector<UserGachaHistory>& userGachaHistoryList);
  static std::vector<HistoryView> ToRows(const std::vector<UserGachaHistory>& userGachaHistoryList);

 private:
  Engine::Ptr<Engine::RowList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _objectTextNone;
  Engine::Ptr<Engine::Button> _buttonClose;
  std::vector<float> _rowHeights;  // by kind
  std::vector<HistoryView> _rows;
};
