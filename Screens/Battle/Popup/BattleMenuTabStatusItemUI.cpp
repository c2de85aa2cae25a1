/*
 * Writes a value as text and compares it with its unbuffed one; if they differ, a badge shows the
 * amount and direction. The setters end in SetWhole or SetFraction, which draw the badge before
 * the text. Settings such as UsePercent must come before the value, because the text is made at
 * once and not updated later.
 */
#include "Screens/Battle/Popup/BattleMenuTabStatusItemUI.h"

#include "Screens/Battle/UI/Colored.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;
using Item = BattleMenuTabStatusItemUI;

COMPONENT(BattleMenuTabStatusItemUI)
FIELDS_IN(BattleMenuTabStatusItemUI, Component, _txtName, _txtValue, _txtDeltaValue, _objDeltaValue, _objUp,
          _objDown, _imgDeltaValueBg, _line, _colorUp, _colorDown)

// Rounded to one place first, so that 9499.99 is 9500.
static int64_t Whole(double value) { return int64_t(std::round(value * 10) / 10); }
// At a rate of 10000, a ratio of 0.05 becomes 500 points.
static int64_t Points(double ratio) { return Whole(ratio * UnitConst::RATE_PER_TEN_THOUSAND); }

void Item::Init(bool isLongWidth) {
  // An anchor of 2 stretches the line over twice the item's width, for an item that has a whole
  // row.
  _line->anchorMax.x = isLongWidth ? 2 : 1;
  _objDeltaValue->SetActive(false);
}
bool Item::TryApplyStatusId(int statusId, const std::string& prefix) {
  auto* row = MasterData::Inst().UnitStatusDescriptionDict.Find(statusId);
  if (!row) return false;
  SetName(prefix + row->status);
  // Overwrites the flag, so UsePercent has to be called after this.
  _isPercent = row->IsShowPercent();
  return true;
}
Item& Item::UsePercent() {
  _isPercent = true;
  return *this;
}
Item& Item::UseMaxDeltaColor() {
  _isMaxDeltaColor = true;
  return *this;
}
std::string Item::ToText(double value) const {
  return Format(_isPercent ? STRING_FORMAT_VALUE_PERCENT : STRING_FORMAT_VALUE, value);
}

// ---------------------------------------------------------------- values
void Item::SetValueWithMax(int64_t value, int64_t max) {
  // Reads the type that SetDelta left behind, so SetDelta must run first or the maximum stays
  // plain.
  const bool isColored = _isMaxDeltaColor && _deltaType != DeltaType::NONE;
  const std::string maxText = std::to_string(max);
  SetText(Format("{0}<size=20> /{1}</size>", value, isColored ? Colored(maxText, DeltaColor()) : maxText));
}
void Item::SetValue(const BattleValue::BuffDouble& buff, double base) {
  // The base is in both numbers and cancels out in the badge: 0.5 against 0.3 with a base of 1
  // shows 150.00% and a change of 20.00%.
  SetFraction(buff.GetCurrent() + base, buff.Org + base);
}
void Item::SetValue(const BattleValue::CachedValueDouble& cached, double base) {
  SetFraction(cached.Value() + base, cached.Org() + base);
}
void Item::SetValue(const BattleValue::BuffLong& buff, const BattleValue::BuffDouble& ratio) {
  // The ratio is an increase: 1000 with a ratio of 0.2 shows 1200. Compared with Org, the badge
  // takes in the changes of both the number and the ratio.
  SetWhole(Whole((1 + ratio.GetCurrent()) * double(buff.GetCurrent())), buff.Org);
}
void Item::SetValue(const BattleValue::BuffSpeed& speed) {
  // Speed is shown as its distance from the normal 1: at a rate of 10000, 1.1 shows as 1000 and
  // 0.9 as -1000.
  SetWhole(Points(speed.GetCurrent()) - Points(1), Points(speed.Org()) - Points(1));
}
void Item::SetPoints(const BattleValue::BuffDouble& ratio) {
  SetWhole(Points(ratio.GetCurrent()), Points(ratio.Org));
}

void Item::SetWhole(int64_t current, int64_t base) {
  SetDelta(current, base).SetText(std::to_string(current));
}
void Item::SetFraction(double current, double base) { SetDelta(current, base).SetNumber(current); }

// ---------------------------------------------------------------- changes
Item& Item::SetDelta(int64_t current, int64_t base) {
  // Equal values leave the badge hidden, as Init set it. The amount has no sign; the arrow objects
  // carry the direction.
  if (current != base) ShowDelta(current > base, std::to_string(std::abs(current - base)));
  return *this;
}
Item& Item::SetDelta(double current, double base) {
  if (current != base) ShowDelta(current > base, ToText(std::abs(current - base)));
  return *this;
}
void Item::ShowDelta(bool isUp, const std::string& text) {
  // Has to be set before DeltaColor is asked, which chooses by this type.
  _deltaType = isUp ? DeltaType::UP : DeltaType::DOWN;
  _objDeltaValue->SetActive(true);
  _objUp->SetActive(isUp);
  _objDown->SetActive(!isUp);
  _imgDeltaValueBg->color = DeltaColor();
  _txtDeltaValue->text = text;
  // With the maximum's colouring on, the value keeps its colour and SetValueWithMax colours the
  // maximum.
  if (!_isMaxDeltaColor) _txtValue->color = DeltaColor();
}
