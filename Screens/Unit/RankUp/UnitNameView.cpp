#include "Screens/Unit/RankUp/UnitNameView.h"

#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UnitRarityView.h"

using namespace Engine;

COMPONENT(UnitNameView)
FIELDS_IN(UnitNameView, Component, _rarityView, _textDressName, _textMainName)

void UnitNameView::Show(const MstUnit& unit, int rank, int interiorSkillLevel) {
  object()->SetActive(true);
  _textDressName->text = "【" + unit.dress_name + "】";
  _textMainName->text = unit.name;
  _rarityView
      ->Show(rank, UnitRarityView::FrameType::LEFT, true, UnitRarityView::SCALE_DETAIL, interiorSkillLevel)
      .Forget();
}
