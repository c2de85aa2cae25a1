#include "Screens/Unit/Status/CampCompatibilityInfoWindow.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;
using AppConstData::Unit::Camp;

COMPONENT(CampCompatibilityInfoWindow)
FIELDS_IN(CampCompatibilityInfoWindow, VantorWindow, _campBonusText, _equipTypeViews, _jobViews, _buttonClose)

static constexpr double THOUSANDTHS_PER_PERCENT = 10;

void CampCompatibilityInfoWindow::Init() {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  auto& master = MasterData::Inst();
  // One pair stands for all: every advantage is of the same size.
  if (auto* camp = master.MASTER_CAMP_LIST.Find(int(Camp::VESTRAL)))
    _campBonusText->text = Format("レーベルの相性有利で<color=#ff8228>{0:F2}%</color>の追加ダメージ",
                                  camp->GetDamageUpRatio(int(Camp::GANNOT)) / THOUSANDTHS_PER_PERCENT);
  for (int number = 1; auto& view : _equipTypeViews)
    if (auto* type = master.MASTER_UNIT_EQUIP_TYPE_DICT.Find(number++)) view->text = type->name;
  for (int number = 1; auto& view : _jobViews)
    if (auto* job = master.MASTER_UNIT_JOB_DICT.Find(number++))
      view->text = "<b>" + job->name + "</b>\n" + job->description;
}
