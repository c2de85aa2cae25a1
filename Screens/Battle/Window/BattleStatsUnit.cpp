#include "Screens/Battle/Window/BattleStatsUnit.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(BattleStatsUnit)
FIELDS_IN(BattleStatsUnit, Component, _unitListIcon, _textAttack, _textDamaged, _textHeal, _textCC,
          _imageGaugeAttack, _imageGaugeDamaged, _imageGaugeHeal, _rootMVP)

static void ShowShare(Label& text, Image& gauge, int64_t value, int64_t total) {
  text.text = VantorTextFormat::ToRoundedStatusText(value);
  gauge.fillAmount = total < 1 ? 0 : float(double(value) / double(total));
}

void BattleStatsUnit::Set(const BattleStatsUnitStatus& unit, const BattleStatsUnitStatus& total, bool isMVP) {
  _unitListIcon->Set(unit.UnitId, unit.Rank, unit.Level);
  ShowShare(*_textAttack, *_imageGaugeAttack, unit.FireTotalDamage, total.FireTotalDamage);
  ShowShare(*_textDamaged, *_imageGaugeDamaged, unit.TargetTotalDamage, total.TargetTotalDamage);
  ShowShare(*_textHeal, *_imageGaugeHeal, unit.TotalRecovery, total.TotalRecovery);
  _textCC->text = Format("{0}<color=#6E647DBF><size=20>回</color>", unit.TotalCc);
  _rootMVP->SetActive(isMVP);
}
