// Lets a new member choose where on the map to begin.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionSelectStartAreaMap;

// The button of one area, with how many have chosen it.
class LegionSelectStartAreaItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnSelect;  // its start point
  void Init(int startPoint, int currentCount, int maxCount);
  void SetSelectButton(bool isOn) { _objSelected->SetActive(isOn); }

 private:
  Engine::Ptr<Engine::Label> _txtButton, _txtCurrentParticipants, _txtMaxParticipants;
  Engine::Ptr<Engine::Button> button;
  Engine::Ptr<Engine::SceneObject> _objSelected;
  Engine::Color _colorWarningText{255, 75, 120}, _colorNormalText{110, 100, 125};
};

class LegionSelectStartAreaWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Showing<std::optional<int>> Ask();  // the start point; none when it is closed without a choice

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void CreateSelectAreaButtons(int startAreaCount);
  void OnSelectAction(int startPoint);

  Engine::Ptr<Engine::Button> _btnExecute, _btnClose;
  Engine::Ptr<LegionSelectStartAreaItem> _selectAreaItem;
  Engine::Ptr<LegionSelectStartAreaMap> _startAreaMap;
  std::vector<Engine::Ptr<LegionSelectStartAreaItem>> _selectAreaItemList;
  int _currentSelectStartPoint = 0;
  bool _isDecided = false;
};
