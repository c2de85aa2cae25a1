#include "Screens/UserRanking/UserRankingValueView.h"

using namespace Engine;

COMPONENT(UserRankingValueView)
FIELDS_IN(UserRankingValueView, Component, _signs, _text)

void UserRankingValueView::SetValue(UserRankingConst::MenuEnum menu, std::string text) {
  for (int index = 0; auto& sign : _signs) sign->SetActive(index++ == int(menu));
  _text->text = std::move(text);
}
