// A row of tabs, each with the objects that show while it is chosen.
#pragma once
#include "Screens/Unit/TabMenuButton.h"

class TabMenuSwitcher : public Engine::Component {
 public:
  struct Relation {
    FIELDS(_tabButton, _views)
    Engine::Ptr<TabMenuButton> _tabButton;  // may be none
    std::vector<Engine::Ptr<Engine::SceneObject>> _views;
  };
  HAS_FIELDS
  Engine::Event<int> OnActiveTabChanged;

  int TabCount() const { return int(_relations.size()); }
  Engine::Ptr<TabMenuButton> TabButton(int index) const { return _relations.at(size_t(index))._tabButton; }
  void SwitchView(int index);
  void SwitchViewSilently(int index);
  void SetButtonBadge(int index, bool isOn);
  // The tab then does nothing but this.
  void SetTabMenuButtonEvent(int index, Engine::Action<> onClick);

 protected:
  void OnCreate() override;

 private:
  int _defaultActiveTab = 0;
  std::vector<Relation> _relations;
};
