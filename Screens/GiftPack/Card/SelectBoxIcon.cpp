#include "Screens/GiftPack/Card/SelectBoxIcon.h"

#include "Screens/GiftPack/Card/GiftPackSelectWindow.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(SelectBoxIcon)
FIELDS_IN(SelectBoxIcon, Component, _buttonPlus, _buttonExchange, _imgBadge, _unitSilhouetteIcon, _body,
          _giftIcon)

Ptr<SelectBoxIcon> SelectBoxIcon::Create(Ptr<SceneObject> parent) {
  return Templates::Create<SelectBoxIcon>("GiftPack/SelectBoxIcon.template", parent);
}

std::optional<MstGiftPackGiftSet::SelectDict> SelectBoxIcon::ChoicesOrComplain(
    const std::vector<Ptr<SelectBoxIcon>>& boxes) {
  std::vector<std::pair<int, int>> choices;
  for (auto& box : boxes) choices.push_back(box->SelectId());
  if (auto [isValid, dict] = MstGiftPackGiftSet::ValidateSelectBox(choices); isValid) return dict;
  Tell("商品を選択してください");
  return {};
}

void SelectBoxIcon::Init(const MstGiftPackGiftSet& row, float iconScale) {
  InitReward(row,
             {this, [this, row] { GiftPackSelectWindow::Create(row, {this, &SelectBoxIcon::OnSelect}); }},
             iconScale);
}

void SelectBoxIcon::InitReward(const MstGiftPackGiftSet& row, Action<> onSelect, float iconScale) {
  _selectId = {};
  _body->scale = {iconScale, iconScale};
  _unitSilhouetteIcon->SetActive(row.IsExistUnitData());
  _buttonPlus->object()->SetActive(true);
  _buttonExchange->object()->SetActive(false);
  _giftIcon->object()->SetActive(false);
  SetActivateBadge(false);
  _buttonPlus->OnlyOnClick(this, onSelect);
  _buttonExchange->OnlyOnClick(this, onSelect);
}

void SelectBoxIcon::OnSelect(int rowId, int selectId) {
  auto* choice = MasterData::Inst().MASTER_GIFT_SELECT.Find(selectId);
  if (rowId == 0 || !choice) return;
  _selectId = {rowId, selectId};
  ShowChosen(choice->ToGiftData());
}

void SelectBoxIcon::ShowChosen(const GiftData& gift) {
  _buttonPlus->object()->SetActive(false);
  _buttonExchange->object()->SetActive(true);
  _giftIcon->object()->SetActive(true);
  _giftIcon->InitSpecifyUnitDetailRankAndLevel(gift, 1);
}
