// A row of tabs of which exactly one is selected. Each may own an object that shows only then.
#pragma once
#include "Engine/Engine.h"

class ToggleTab : public Engine::Component {
 public:
  struct TabElement {
    FIELDS(Tab, Content)
    Engine::Ptr<Engine::Toggle> Tab;
    Engine::Ptr<Engine::SceneObject> Content;
    void ChangeSelect(bool isSelect);
    Engine::Ptr<Engine::Image> Background() const {
      return Part("Background");
    }  // of the tab that is not selected
    Engine::Ptr<Engine::Image> EnableImage() const { return Part("ImageEnable"); }
    void SetBackgroundImage(Engine::Picture picture) const { Background()->sprite = std::move(picture); }
    void SetEnableImage(Engine::Picture picture) const { EnableImage()->sprite = std::move(picture); }

   private:
    Engine::Ptr<Engine::Image> Part(const char* name) const;
  };
  FIELDS(_tabElements, _currentTabIndex)
  std::function<void(int)> OnChangeTab;  // after a press or ChangeTabIndex

  void Initialize(bool force = false);
  void AddToggleElement(Engine::Ptr<Engine::Toggle> toggle, Engine::Ptr<Engine::SceneObject> content = {});
  // In the order of the tabs.
  void SetContents(const std::vector<Engine::Ptr<Engine::SceneObject>>& contents);
  void SetTabSelect(int index);  // silently
  void ChangeTabIndex(int index);
  void ChangeTabIndexWithoutEvent(int index);
  void OfferAgain();  // lets the selected tab be pressed once more, as when its request was dropped
  void SetTabGrayout(int index);
  void ResetTab() { _tabElements.clear(); }
  TabElement* GetTabElement(int index);
  std::vector<TabElement>& TabElements() { return _tabElements; }
  std::vector<Engine::Ptr<Engine::Toggle>> Tabs() const;
  std::vector<Engine::Ptr<Engine::SceneObject>> Contents() const;
  Engine::Ptr<Engine::SceneObject> CurrentContent();
  int CurrentTabIndex() const { return _currentTabIndex; }
  void SetCurrentTabIndex(int index) { _currentTabIndex = Clamp(index); }
  bool IsInitialized() const { return _isInitialized; }

 protected:
  void OnStart() override { Initialize(); }
  void OnDestroy() override { OnChangeTab = {}; }

 private:
  int Clamp(int index) const { return std::clamp(index, 0, std::max(0, int(_tabElements.size()) - 1)); }
  void SetupToggle(int index);
  void Show(int index);
  std::vector<TabElement> _tabElements;
  int _currentTabIndex = 0;
  bool _isInitialized = false;
};
