#include "Screens/Unit/RankUp/SelectableRankUpItemIcon.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(SelectableRankUpItemIcon)
FIELDS_IN(SelectableRankUpItemIcon, Component, _rankUpItemIcon, _rootSelectedUnder, _useTextBg, _textAmount,
          _textUseAmount, _buttonAdd, _buttonSub)

void SelectableRankUpItemIcon::Init(int itemId, int64_t hasAmount, Action<int> onClickAdd,
                                    Action<int> onClickSub) {
  _itemId = itemId;
  _hasAmount = hasAmount;
  _rankUpItemIcon->Init(itemId, 0);
  _rankUpItemIcon->SetDescriptionEvent();
  _textAmount->text = std::to_string(hasAmount);
  Bind(*_buttonAdd, std::move(onClickAdd));
  Bind(*_buttonSub, std::move(onClickSub));
  SetUseAmount(0);
}
void SelectableRankUpItemIcon::Bind(Button& button, Action<int> onClick) {
  button.OnlyOnClick(this, [this, onClick] {
    onClick(_itemId);
    SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
  });
}
void SelectableRankUpItemIcon::SetUseAmount(int64_t useAmount) {
  _rootSelectedUnder->SetActive(useAmount > 0);
  _useTextBg->SetActive(useAmount > 0);
  _textUseAmount->text = std::to_string(useAmount);
  _buttonAdd->interactable = useAmount < _hasAmount;
  _buttonSub->interactable = useAmount > 0;
}
void SelectableRankUpItemIcon::SetActiveSelectBtn(bool isActiveAdd, bool isActiveSub) {
  _buttonAdd->object()->SetActive(isActiveAdd);
  _buttonSub->object()->SetActive(isActiveSub);
}
void SelectableRankUpItemIcon::ShowGrayOut(bool isShow) { _rankUpItemIcon->ShowGrayoutView(isShow); }
