/*
 * Keeps two lists of cloned entries: all the catalysts on offer and those chosen. Init builds the
 * first and then calls Load, which restores the choice from the preferences; OnButton adds to the
 * choice, removes from it or clears it. PrepareSave writes the chosen ids back, and nothing here
 * calls it on a change.
 */
#include "Screens/Battle/Debug/DebugBattleStarterCatalystBoxUI.h"

#include "Engine/Device/Preferences.h"
#include "Screens/Battle/Debug/DebugBattleStarterCatalystUI.h"

using namespace Engine;

COMPONENT(DebugBattleStarterCatalystUI)
COMPONENT(DebugBattleStarterCatalystBoxUI)
FIELDS_IN(DebugBattleStarterCatalystBoxUI, BaseUIBehaviour, _orgMstCatalystUi, _orgUsrCatalystUi)

DebugBattleStarterCatalystBoxUI::Entry DebugBattleStarterCatalystBoxUI::AddEntry(const Entry& original,
                                                                                 std::string objectName,
                                                                                 int catalystId) {
  // Clones beside the original under the same parent, and has to activate the copy because the
  // original is hidden. The object name matters, as OnButton finds entries by it.
  const auto copy = original->object()->Clone(original->object()->parent());
  copy->name = std::move(objectName);
  copy->SetActive(true);
  const auto entry = copy->Get<DebugBattleStarterCatalystUI>();
  entry->Id = catalystId;
  return entry;
}
void DebugBattleStarterCatalystBoxUI::Init(const std::vector<APIResult>& mstCatalystList) {
  for (auto& catalyst : mstCatalystList) {
    const int id = catalyst["catalyst_id"].Or(0);
    const Entry entry = AddEntry(_orgMstCatalystUi, Format("ItemMstCatalystUI{0:D3}", id), id);
    // Must be set before the name is built, since RankWord reads it.
    entry->Rank = CatalystConst::CatalystRank(catalyst["catalyst_rank"].Or(1));
    entry->Name() = Format("[{0:D3}] {1}{2}", id, catalyst["name"].Or("（不明）"), entry->RankWord());
    _mstCatalystDic.Set(id, entry);
  }
  Load();
}
void DebugBattleStarterCatalystBoxUI::Load() {
  // Without the master list each saved id would be dropped as unknown.
  if (_mstCatalystDic.empty()) return;
  ClearUsrCatalyst(false);
  // A saved "12,12,7" gives three entries, the repeated id included. Pieces that convert to 0 are
  // skipped, and the layout is reloaded once after the loop.
  for (auto& piece : Split(Preferences::Find(SAVE_KEY).value_or(""), ","))
    if (const int id = ToInt(piece)) AddUsrCatalyst(id, false);
  Reload();
}
void DebugBattleStarterCatalystBoxUI::PrepareSave() const {
  Preferences::Set(SAVE_KEY, Join(",", GetUsrCatalystIdList()));
}

void DebugBattleStarterCatalystBoxUI::OnButton(std::string name) {
  // The two kinds of entry have different name prefixes, so a press matches either an offer to add
  // or a choice to remove.
  auto isPressed = [&](const Entry& entry) { return entry->object()->name == name; };
  if (name == "ButtonClearCatalyst") return ClearUsrCatalyst(true);
  for (auto& [id, entry] : _mstCatalystDic)
    if (isPressed(entry)) return AddUsrCatalyst(id, true);
  if (auto chosen = std::ranges::find_if(_usrCatalystList, isPressed); chosen != _usrCatalystList.end()) {
    (*chosen)->object()->Destroy();
    _usrCatalystList.erase(chosen);
    Reload();
  }
}
void DebugBattleStarterCatalystBoxUI::AddUsrCatalyst(int catalystId, bool isReload) {
  auto* master = _mstCatalystDic.Find(catalystId);
  if (!master) return;
  // Not lowered on removal, which keeps object names unique: after 001 to 003, removing 002 makes
  // the next one 004. Only clearing starts again at 001.
  const int number = ++_catalystNumber;
  _usrCatalystList.push_back(
      AddEntry(_orgUsrCatalystUi, Format("ItemUsrCatalystUI{0:D3}", number), catalystId));
  _usrCatalystList.back()->Name() = Format("{0:D3}. {1}", number, (*master)->Name());
  if (isReload) Reload();
}
void DebugBattleStarterCatalystBoxUI::ClearUsrCatalyst(bool isReload) {
  for (auto& entry : std::exchange(_usrCatalystList, {})) entry->object()->Destroy();
  _catalystNumber = 0;
  if (isReload) Reload();
}

std::vector<int> DebugBattleStarterCatalystBoxUI::GetUsrCatalystIdList() const {
  std::vector<int> ids;
  for (auto& entry : _usrCatalystList) ids.push_back(entry->Id);
  return ids;
}
// Counts repeated choices: 12, 12 and 7 give 2 for id 12 and 1 for id 7.
Map<int, int> DebugBattleStarterCatalystBoxUI::GetUsrCatalsytAmountDic() const {
  Map<int, int> amounts;
  for (auto& entry : _usrCatalystList) ++amounts[entry->Id];
  return amounts;
}
