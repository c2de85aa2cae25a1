// The whole status of an idol. Where it is known what each source adds, a second tab tells that.
#pragma once
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ToggleTab;
class UnitStatusDetailPageView;

class UnitStatusDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Breakdown = Engine::Map<std::string, Status>;  // by the titles of the pages
  void Init(const Status& totalStatus, const Breakdown& breakdown = {});

 private:
  void ShowTab(int index);
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<UnitStatusDetailPageView> _totalStatusDetailPageView, _pageTemplate;
  Engine::Ptr<Engine::ScrollView> _detailScrollRect;
  Engine::Ptr<Engine::Button> _buttonClose;
};
