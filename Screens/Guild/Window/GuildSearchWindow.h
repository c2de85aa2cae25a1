// Finds groups: to join one or found another, or for a member only to look at them. A player who has come
// into a group by the time it closes is led to its home.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class GuildSearchWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(bool isInGuild = false);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  Engine::Task<> OnWindowClosed(Engine::Token token) override;

 private:
  struct Filter {
    int level = 0, joinType = 0, joinLevel = 0;  // 0: any
  };
  void SetUI();
  Engine::Task<> Search(Filter filter);

  Engine::Ptr<Engine::Label> _textTitle, _explainText;
  Engine::Ptr<Engine::Button> _btnSearch, _btnUpdate, _btnEstablish, _btnClose;
  Engine::Ptr<Engine::InputField> _inputGuildName;
  Engine::Ptr<Engine::Dropdown> _dropDownLevel, _dropDownJoinType, _dropDownJoinLevel;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _itemTemplate, _goNotExistIndicator;

  bool _isInGuild = false;
};
