// One entry of the fire log: a row of its list, or the box that tells all of it.
#pragma once
#include "Screens/Battle/Debug/DebugBattleFireLog.h"

class DebugBattleFireLogItemUI : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float ITEM_INDENT_WIDTH = 50;
  void Set(const DebugBattleFireLog::Log& log, int indent);
  // Each replaces what was there.
  void SetOnDetail(Engine::Action<> action) { _buttonDetail->OnlyOnClick(this, std::move(action)); }
  void SetOnEvent(Engine::Action<> action) { _buttonEvent->OnlyOnClick(this, std::move(action)); }

 private:
  static void LoadIcon(Engine::Ptr<Engine::Image> image,
                       const std::optional<DebugBattleFireLog::BattleLogUnit>& unit);

  Engine::Ptr<Engine::Element> _body;
  Engine::Ptr<Engine::Label> _txtUpTime, _txtParentChainKey, _txtChainKey, _txtEvent, _txtTitle, _txtSubTitle;
  Engine::Ptr<Engine::Image> _imgEvent, _imgFireUnit, _imgTargetUnit;
  Engine::Ptr<Engine::Button> _buttonDetail, _buttonEvent;
  std::vector<Engine::Color> _eventColors;  // by type
  int _shownId = 0;
  bool _isWholeDetail = false;  // else its first line
};
