/*
 * Shows one combatant at a time, and the selected panel is the one piece of state that tells
 * whether the view is open. TryShow selects first, since the frame takes its place and size from
 * the selected panel, then fills the texts and tabs and starts loading the picture without waiting
 * for it. Hiding is a selection of nothing, so opening and closing both run through Select.
 */
#include "Screens/Battle/Popup/BattleMenuUnitDetailUI.h"

#include "Screens/Battle/Popup/BattleMenuTabBuffUI.h"
#include "Screens/Battle/Popup/BattleMenuTabGroupUI.h"
#include "Screens/Battle/Popup/BattleMenuTabSkillUI.h"
#include "Screens/Battle/Popup/BattleMenuTabStatusUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

using namespace Engine;

FIELDS_IN(BattleMenuUnitDetailUI, Component, _imgIllust, _txtUnitName, _txtDressName, _rtfFocusInDark,
          _rtfMessageArea, _rtfIllustArea, _rtfTabArea, TabGroupUI, TabStatusUI, TabSkillUI, TabBuffUI,
          _offset, _movingDuration)

constexpr float OTHERS_ALPHA = .8f;

// The list must be stored before Hide, whose Select resets the alpha of each panel in it.
void BattleMenuUnitDetailUI::Init(std::vector<Ptr<BattleUnitUI>> uiList) {
  _uiList = std::move(uiList);
  TabGroupUI->Init();
  TabSkillUI->Init();
  TabBuffUI->Init();
  Hide();
}

bool BattleMenuUnitDetailUI::TryShow(Ptr<BattleUnitUI> unitUi) {
  if (unitUi == _selectedUi) return false;
  // Read before Select, which turns IsDisplay true: the frame jumps to the first panel and glides
  // to later ones.
  const bool isFirst = !IsDisplay();
  Select(unitUi);
  MoveFocus(isFirst);
  auto& unit = unitUi->Unit();
  const std::string& dress = unit.Status.Data.DressName;
  _txtUnitName->text = unit.Status.Data.Name;
  _txtDressName->text = dress.empty() ? "" : Format("【{0}】", dress);
  TabStatusUI->Set(unit);
  TabSkillUI->Set(unit);
  TabBuffUI->Set(*unitUi);
  LoadIllust(unit.Status.UnitId).Forget();
  return true;
}

void BattleMenuUnitDetailUI::Select(Ptr<BattleUnitUI> unitUi) {
  _selectedUi = unitUi;
  // With nothing selected, all panels return to full alpha.
  for (auto& panel : _uiList) panel->SetAlpha(!unitUi || panel == unitUi ? 1 : OTHERS_ALPHA);
  _rtfFocusInDark->Get<Animator>()->SetBool("ON", IsDisplay());
  _rtfMessageArea->SetActive(!IsDisplay());
  _rtfIllustArea->SetActive(IsDisplay());
  _rtfTabArea->SetActive(IsDisplay());
}

void BattleMenuUnitDetailUI::MoveFocus(bool isAtOnce) {
  auto frame = _rtfFocusInDark;
  auto panel = _selectedUi->Get<Element>();
  const Vector2 goal = panel->worldPosition() + _offset;
  // A panel 300 wide that covers 150 on screen gives the frame a scale of 0.5.
  const float scale = panel->OnScreen().w / panel->width();  // the rivals' panels are smaller
  frame->scale = {scale, scale};
  // Stopped before either way of placing, or the old glide would go on writing its own positions.
  _focusMove.Kill();
  if (isAtOnce) return frame->SetWorldPosition(goal);
  _focusMove = Animate(this, frame->worldPosition(), goal, _movingDuration,
                       [frame](Vector2 at) { frame->SetWorldPosition(at); });
  // Unscaled time lets the frame move even while game time stands still.
  _focusMove.SetEase(Ease::LINEAR).SetClock(Clock::UNSCALED);
}

Task<> BattleMenuUnitDetailUI::LoadIllust(int unitId) {
  const Token latest = _loading.Renew(token());
  // Hidden during the wait, so the previous picture is not seen beside the new name; without a
  // sprite it stays hidden.
  _imgIllust->SetEnabled(false);
  _imgIllust->sprite = co_await UnitIllustLoader().LoadIllustAsync(unitId, latest);
  _imgIllust->SetEnabled(bool(_imgIllust->sprite));
}
