// Founds a group, for gems.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildEstablishWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onEstablished);

 private:
  void SetEmblemID(int emblemId);
  Engine::Task<> EstablishGuild(Engine::Action<> onEstablished);
  // The id under which the text was registered. None when it holds a forbidden word: its field is then
  // emptied.
  Engine::Task<std::optional<std::string>> Register(Engine::Ptr<Engine::Label> field, bool isStrict);

  Engine::Ptr<Engine::Button> _btnChangeEmblem, _btnEstablish, _btnCancel, _buttonEditName,
      _buttonEditJoinDescription;
  Engine::Ptr<Engine::Label> _txtCost, _textName, _textJoinDescription;
  Engine::Ptr<Engine::Image> _imgEmblem;
  Engine::Ptr<Engine::Dropdown> _dropDownJoinType, _dropDownJoinLevel;
  int _emblemID = 1;
};
