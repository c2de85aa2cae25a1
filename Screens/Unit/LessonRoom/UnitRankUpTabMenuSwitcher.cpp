/*
 * Switches the lesson room between its tabs, building each view on first use and keeping it
 * afterwards. All changes go through SwitchView, where one running loop does the work and
 * overlapping calls merely leave their index in _wanted. Each round builds the view if needed,
 * then hides the others and shows it.
 */
#include "Screens/Unit/LessonRoom/UnitRankUpTabMenuSwitcher.h"

#include "Screens/Unit/LessonRoom/BaseLessonRoomTemplate.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Screens/Unit/TabMenuButton.h"

using namespace Engine;

COMPONENT(UnitRankUpTabMenuSwitcher)
FIELDS_IN(UnitRankUpTabMenuSwitcher, Component, _relations, _root)

void UnitRankUpTabMenuSwitcher::OnCreate() {
  for (int i = 0; i < int(_relations.size()); ++i) {
    auto& button = *_relations[size_t(i)].TabButton;
    button.Construct();
    button.Button()->OnlyOnClick(this, [this, i] { return SwitchView(i, _unitRankUpSceneManager); });
  }
}

Task<> UnitRankUpTabMenuSwitcher::SwitchView(int tabIndex, Ptr<UnitRankUpSceneManager> sceneManager) {
  _unitRankUpSceneManager = sceneManager;
  sceneManager->Parameters().SetValue(UnitRankUpSceneManager::PARAM_KEY_MODE, tabIndex);  // for the way back
  _wanted = size_t(tabIndex);
  // A call during a running switch ends here, before its tab is visible. If tabs 2 and 3 are
  // tapped while tab 1 is being built, the loop shows 1, then 3; tab 2 is passed over.
  if (std::exchange(_isSwitching, true)) co_return;
  Finally done([this] { _isSwitching = false; });
  // The wish is emptied before the awaits, so a tap made during them survives for the next round.
  // Tab 0 counts as a wish too, since the optional is tested, not the number.
  while (auto index = std::exchange(_wanted, {})) {
    if (!_relations.at(*index).View) co_await Build(*index);
    co_await Show(*index);
  }
}
Task<> UnitRankUpTabMenuSwitcher::Build(size_t index) {
  auto view = _relations[index].ViewTemplate->Clone(_root)->Get<BaseLessonRoomTemplate>();
  // Set before Construct, so the view can already reach its manager there.
  view->ParentManager = _unitRankUpSceneManager;
  // If Construct throws or is cancelled, View is still unset and the half-built clone is
  // destroyed; the next tap then builds a new one.
  Finally discard([&] {
    if (view && !_relations[index].View) view->object()->Destroy();
  });
  co_await view->Construct().With(token());
  _relations[index].View = view;
}
Task<> UnitRankUpTabMenuSwitcher::Show(size_t index) {
  for (size_t i = 0; i < _relations.size(); ++i) {
    if (auto view = _relations[i].View) {
      view->Hide();
      view->object()->SetActive(false);
    }
    _relations[i].TabButton->SetOn(i == index);
  }
  // The view becomes active only after its Show has finished, so its content isn't seen while it
  // is being prepared.
  co_await _relations[index].View->Show().With(token());
  _relations[index].View->object()->SetActive(true);
}

void UnitRankUpTabMenuSwitcher::SetBadgeActive(int tabIndex, bool isActive) {
  _relations.at(size_t(tabIndex)).TabButton->SetBadge(isActive);
}
void UnitRankUpTabMenuSwitcher::SetTabMenuButtonEvent(int index, std::function<void()> onClick,
                                                      std::string releaseCondition) {
  auto& relation = _relations.at(size_t(index));
  // Replaces the handler from OnCreate, so this must come after it.
  relation.TabButton->Button()->OnlyOnClick(this, std::move(onClick));
  relation.RootGrayout->SetActive(true);
  relation.TextReleaseCondition->text = std::move(releaseCondition);
}
