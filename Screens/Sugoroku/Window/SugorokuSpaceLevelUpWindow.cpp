#include "Screens/Sugoroku/Window/SugorokuSpaceLevelUpWindow.h"

#include "Screens/Sugoroku/Board/SugorokuSpace.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuSpaceLevelUpWindow)
FIELDS_IN(SugorokuSpaceLevelUpWindow, VantorWindow, _preview, _textName, _textDetail, _textExp, _imageExp,
          _rootLevelUpConfirm, _buttonLevelUp)

Task<bool> SugorokuSpaceLevelUpWindow::Create(Sugoroku::SpaceType spaceType, SugorokuData::Shared data,
                                              Token flow) {
  auto window = co_await ShowWindow<SugorokuSpaceLevelUpWindow>(spaceType, data).With(flow);
  co_return window && window->_isLevelUp;
}
void SugorokuSpaceLevelUpWindow::Init(Sugoroku::SpaceType spaceType, const SugorokuData::Shared& data) {
  auto* record = data->FindSpaceLevel(spaceType);
  const UserSugorokuSpaceLevel now = record ? *record : UserSugorokuSpaceLevel{spaceType};
  if (auto* facility = data->FindSpaceType(spaceType)) {
    _textName->text = Format("{0} Lv{1}", facility->name, now.level);
    _textDetail->text = facility->detail;
  }
  _preview->Init(data, {}, true);
  _preview->SetHaveBeen(true);
  _preview->SetSprite(spaceType);

  auto* next = data->FindSpaceExp(spaceType, now.level + 1);
  const bool canLevelUp = next && now.exp >= next->exp;
  _textExp->text = next ? Format("{0}/{1}", now.exp, next->exp) : "最大レベル";
  _imageExp->fillAmount = next && now.exp < next->exp ? float(now.exp) / float(next->exp) : 1;
  _rootLevelUpConfirm->SetActive(canLevelUp);
  _buttonLevelUp->object()->SetActive(canLevelUp);
  _buttonLevelUp->OnlyOnClick(this, [this] {
    _isLevelUp = true;
    Close();
  });
}
