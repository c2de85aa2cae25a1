/*
 * Makes one item for each choice of the pass and lets the player move between them before
 * confirming. Each selection goes through SetupUI, which keeps the id, the marks, the texts and
 * the button in step. The caller hears of it only when the confirm button is pressed.
 */
#include "Screens/GiftPack/Reward/GiftPackRewardSelectWindow.h"

#include "Screens/GiftPack/Reward/GiftPackRewardSelectItem.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;
using enum GiftData::GiftType;

COMPONENT(GiftPackRewardSelectWindow)
FIELDS_IN(GiftPackRewardSelectWindow, VantorWindow, textInfo, textSelectName, textDetail, _itemTemplate,
          buttonOnSelect)

void GiftPackRewardSelectWindow::Init(const MstGiftPack& pass, Action<int> onSelect) {
  auto& detail = pass.GetRewardDetailData();
  textInfo->text = Format("{0}が更新されました\n新しい報酬を選択してください", pass.name);
  for (auto& choice : detail.selectData) {
    const auto type = GiftData::GiftType(choice.gift_type);
    // Choices of other gift types get no item in the list.
    if (type != UNIT && type != EQUIP && type != ITEM && type != ARTIFACT) continue;
    auto item = _selectItemDict.Set(choice.select_id, CopyView(_itemTemplate));
    item->object()->name = Format("Choice{0}", choice.select_id);
    item->Init({type, choice.gift_id, 0}, {this, [this, choice] { SetupUI(choice); }});
  }
  // Must come before the preselection at the end, since SetupUI enables the button again.
  buttonOnSelect->interactable = false;
  buttonOnSelect->OnlyOnClick(this, [this, onSelect] {
    onSelect(_selectId);
    Close();
  });
  if (auto* chosen = RewardPass::ChosenReward(detail)) SetupUI(*chosen);
}

void GiftPackRewardSelectWindow::SetupUI(const MstGiftPackRewardSelect& choice) {
  _selectId = choice.select_id;
  // Going through all items also clears the mark of the one selected before.
  for (auto& [id, item] : _selectItemDict) item->SetSelect(id == _selectId);
  const auto type = GiftData::GiftType(choice.gift_type);
  textSelectName->text = GiftData::GetGiftName(type, choice.gift_id);
  textDetail->text = WithLineBreaks(GiftData::GetGiftDescription(type, choice.gift_id));
  buttonOnSelect->interactable = true;
}
