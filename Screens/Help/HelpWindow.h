// The manual: its categories and their pages at the left, the chosen page at the right.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class HelpItem;
class TextTagObjectGenerator;
struct MstHelp;
class HelpWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void ResetSelectTab();

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void OpenSubItem(const MstHelp& page);

  Engine::Ptr<HelpItem> _mainItem;
  Engine::Ptr<Engine::SceneObject> _defaultBg;
  Engine::Ptr<Engine::Button> _closeButton;
  Engine::Ptr<Engine::ScrollView> _tabView, _mainView;
  Engine::Ptr<Engine::Label> _mainViewTitle;
  Engine::Ptr<TextTagObjectGenerator> _textTagObjectGenerator;
  std::vector<Engine::Ptr<HelpItem>> _mainItemList;
};
