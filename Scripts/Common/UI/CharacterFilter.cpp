#include "Scripts/Common/UI/CharacterFilter.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UI/ScrollBannerUI.h"

using namespace Engine;

COMPONENT(CharacterFilter)
COMPONENT(BuffStatusView)
FIELDS_IN(CharacterFilter, Component, _scrollSelectUI)
FIELDS_IN(BuffStatusView, Component, _statusTitle, _statusValueText, _plusValueText)

void CharacterFilter::Build(const std::string&) {
  _scrollSelectUI = object()->Add<ScrollSelectUI>();
  _scrollSelectUI->Build("");
}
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

void BuffStatusView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {14, 0};
  row->padding = Sides::Of(20, 0);
  object()->GetOrAdd<Element>()->wish.y = 52;
  object()->GetOrAdd<Image>()->look = BoxStyle::Flat(Palette::PAPER, 12);
  auto text = [&](const char* name, Align align, float width) {
    auto label = Make::Text(name, object(), "",
                            {.size = 26, .weight = Weight::BOLD, .color = Palette::DEEP, .align = align});
    label->Get<Element>()->least.x = width;
    return label;
  };
  _statusTitle = text("StatusTitle", Align::LEFT, 200);
  _statusTitle->Get<Element>()->grow = 1;
  _statusValueText = text("StatusValue", Align::RIGHT, 120);
  Make::Icon("Arrow", object(), "double_arrow", 28);
  _plusValueText = text("PlusValue", Align::RIGHT, 120);
}
void BuffStatusView::Show(std::string title, double value, double plusValue, bool isPercentageValue) {
  auto written = [&](double v) { return isPercentageValue ? Format("{0:f2}%", v) : Format("{0}", v); };
  _statusTitle->text = std::move(title);
  _statusValueText->text = written(value);
  _plusValueText->text = (plusValue - value > 0 ? "<color=#ff8228>" : "<color=#6e647d>") + written(plusValue);
}
