#include "Scripts/Common/UI/CharacterFilter.h"

#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UI/ScrollSelectUI.h"

using namespace Engine;

COMPONENT(CharacterFilter)
FIELDS_IN(CharacterFilter, Component, _scrollSelectUI)

void CharacterFilter::SetCharaFilter() {
  _charaIDList = {0};
  std::vector<std::string> names{"All"};
  for (auto* character : MstCharacter::GetMstCharacterDictOnlyPlayable()) {
    _charaIDList.push_back(character->character_id);
    names.push_back(character->short_name);
  }
  _scrollSelectUI->OnChangedValueByIndex = [this](int) {
    if (auto tell = OnChangeChara) tell();
  };
  _scrollSelectUI->ConstructByStringList(names);
  _scrollSelectUI->ResetSelectedIndex();
  _scrollSelectUI->SetItemSelected(FILTER_ALL_INDEX);
}

int CharacterFilter::SelectedCharaId() const {
  int i = _scrollSelectUI->SelectedIndex;
  return i >= 0 && i < int(_charaIDList.size()) ? _charaIDList[size_t(i)] : 0;
}

bool CharacterFilter::IsAllSelected() const { return _scrollSelectUI->SelectedIndex == FILTER_ALL_INDEX; }
