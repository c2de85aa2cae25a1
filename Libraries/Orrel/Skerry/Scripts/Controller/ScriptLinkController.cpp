/*
 * Gathers choices by index, turns them into buttons and reports the label of the one taken to the
 * engine. A tap and the automatic choice both end in OnLinkTrigger, which forgets all choices
 * first.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptLinkController.h"

#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"

using namespace Engine;

FIELDS_IN(ScriptLinkController, Component, _templateButtonLink)

void ScriptLinkController::Add(int index, std::string label, std::string text) {
  // Choices without an index come after those with smaller ones, in the order they were added: the
  // first two get 10000000 and 10000001.
  constexpr int FIRST_AUTOMATIC_INDEX = 10'000'000;
  if (index == NO_INDEX)
    for (index = FIRST_AUTOMATIC_INDEX; _linkDict.contains(index);) ++index;
  _linkDict[index] = {std::move(text), std::move(label)};
}

void ScriptLinkController::Prepare() {
  // Removes earlier buttons, so a second call doesn't show the choices twice.
  Clear();
  for (auto& [index, link] : _linkDict) {
    auto button = _templateButtonLink->Clone(object());
    button->SetActive(true);
    button->GetInChildren<Label>()->text = link.Text;
    button->GetInChildren<Button>()->clicked.Add(this, [this, index] { OnLinkTrigger(index); });
  }
}
void ScriptLinkController::Refresh() {
  Clear();
  _linkDict.clear();
}

void ScriptLinkController::OnLinkTrigger(int index) {
  // Copied, because Refresh empties the map it lies in. Refresh goes before the engine is told, so
  // that choices added in answer aren't wiped.
  const std::string label = _linkDict.at(index).Label;
  Refresh();
  if (_engine) _engine->OnLinkTrigger(label);
}
void ScriptLinkController::OnAutoSelect() {
  if (!HasLink()) return;
  // Prefers index 1; otherwise the smallest index, as the map is sorted.
  OnLinkTrigger(_linkDict.contains(DEFAULT_AUTO_SELECT_ID) ? DEFAULT_AUTO_SELECT_ID
                                                           : _linkDict.begin()->first);
}
