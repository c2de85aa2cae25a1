#include "Screens/Gacha/Window/GachaHistoryParts.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GachaHistoryParts)
FIELDS_IN(GachaHistoryParts, Component, _rootGachaName, _rootHistory, _imageHistoryBG, _textGachaName,
          _textTime, _textDressName, _textUnitName, _textAmount, _giftIcon)

void GachaHistoryParts::Init(const UserGachaHistory& history, int viewType, int historyIndexGacha) {
  _rootGachaName->SetActive(viewType == VIEW_TYPE_GACHA_NAME);
  _rootHistory->SetActive(viewType == VIEW_TYPE_HISTORY);
  _imageHistoryBG->SetActive(historyIndexGacha % 2 == 0);
  _textGachaName->text = history.gacha_name;
  _textTime->text = Format("{0:yyyy/MM/dd HH:mm}", history.create_time);
  if (viewType == VIEW_TYPE_HISTORY) ShowReward(history);
}
void GachaHistoryParts::ShowReward(const UserGachaHistory& history) {
  const auto type = GiftData::GiftType(history.reward_type);
  const bool isIdol = type == GiftData::GiftType::UNIT;
  auto* unit = isIdol ? MasterData::Inst().MASTER_UNIT_LIST.Find(history.reward_id) : nullptr;
  _giftIcon->Init(type, history.reward_id, 1, isIdol ? history.rank : 0, 0, IconSize::MARK);
  _textDressName->text = unit ? unit->dress_name : "";
  _textUnitName->text = unit ? unit->name : isIdol ? "" : GiftData::GetGiftName(type, history.reward_id);
  _textAmount->text = " × " + VantorTextFormat::ToRoundedItemAmountText(history.amount);
}
