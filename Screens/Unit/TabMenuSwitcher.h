// A row of tabs, each with the objects that show while it is chosen.
#pragma once
#include "Engine/Engine.h"

class TabMenuButton : public Engine::Component {
 public:
  HAS_FIELDS
  void SetOn(bool isOn);
  void SetText(std::string text) { _text->text = std::move(text); }
  void SetBadge(bool isOn) { _noticeBadge->SetActive(isOn); }
  Engine::Ptr<Engine::Button> Button() const { return _button; }
  static Engine::Ptr<TabMenuButton> Build(Engine::Ptr<Engine::SceneObject> parent, std::string name,
                                          std::string text);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _tabView;
  Engine::Ptr<Engine::Label> _text;
  Engine::Ptr<Engine::SceneObject> _noticeBadge;
};

class TabMenuSwitcher : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnActiveTabChanged;
  int TabCount() const { return int(_tabButtons.size()); }
  void SwitchView(int index);
  void SetButtonBadge(int index, bool isOn);
  Engine::Ptr<TabMenuButton> Tab(int index) const { return _tabButtons.at(size_t(index)); }
  void AddTab(Engine::Ptr<TabMenuButton> tab, Engine::Ptr<Engine::SceneObject> view) {  // of the template
    _tabButtons.push_back(tab);
    _views.push_back(view);
  }

 protected:
  void OnCreate() override;

 private:
  int _defaultActiveTab = 0;
  std::vector<Engine::Ptr<TabMenuButton>> _tabButtons;
  std::vector<Engine::Ptr<Engine::SceneObject>> _views;  // none: the tab only tells
};
