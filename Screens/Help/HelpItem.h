// A category of the manual, which folds out into its pages.
#pragma once
#include "Screens/Help/HelpAPI.h"

class HelpSubItemButton;
class HelpItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstHelp& itemData, Engine::Action<MstHelp> openSubItem);
  void ResetSubItemSelect();

 private:
  Engine::Task<> Open(int helpIndex);
  void SetOpen(bool isOpen);
  void CreateSubItems(const HelpAPI::Items& pages);

  Engine::Ptr<Engine::Label> _title;
  Engine::Ptr<Engine::Button> _openButton, _closeButton;
  Engine::Ptr<Engine::SceneObject> _subItemLayout;
  Engine::Ptr<HelpSubItemButton> _template;
  std::vector<Engine::Ptr<HelpSubItemButton>> SubItemButtonList;
  Engine::Action<MstHelp> _openSubItem;
};
