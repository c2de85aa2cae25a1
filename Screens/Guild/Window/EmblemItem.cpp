#include "Screens/Guild/Window/EmblemItem.h"

#include "Screens/Guild/GuildRules.h"

using namespace Engine;

COMPONENT(EmblemItem)
FIELDS_IN(EmblemItem, Component, _btn, _imgEmblem, _objSelect, _objLock)

void EmblemItem::Init(int emblemId) {
  _emblemId = emblemId;
  object()->name = Format("Emblem{0}", emblemId);
  SetSelected(false);
  SetLockActive(false);
  GuildRules::LoadEmblem(_imgEmblem, emblemId);
}
