// One place for a saved party, with the buttons that edit, name and delete it.
#pragma once
#include "Engine/Engine.h"

class PartyIconRow;
struct UserPartyStockVantor;

class PartyStock : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const UserPartyStockVantor* stock, bool isActivate);  // an empty place is offered only when active
  Engine::Ptr<Engine::Button> BtnEdit() const { return _btnEdit; }
  Engine::Ptr<Engine::Button> BtnChangePartyName() const { return _btnChangePartyName; }
  Engine::Ptr<Engine::Button> BtnDelete() const { return _btnDelete; }

 private:
  Engine::Ptr<Engine::Button> _btnEdit, _btnChangePartyName, _btnDelete;
  Engine::Ptr<Engine::Label> _textPartyName, _textTotalPower;
  Engine::Ptr<Engine::SceneObject> _rootTotalPower;
  Engine::Ptr<PartyIconRow> _editCharaIcons;
};
