// A page that opens the windows about idols which the screens reach only after some play.
#include "Engine/Ui/Make.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"
#include "Screens/Unit/RankUp/GrowthSyncSelectPartnerWindow.h"
#include "Screens/Unit/RankUp/RankUpSelectMaterialWindow.h"
#include "Screens/Unit/Status/CampCompatibilityInfoWindow.h"
#include "Screens/UnitPotential/UnitPotentialResetWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;

// Gives null for an idol that the player doesn't own. OpenRankUp() and OpenReset() dereference the
// result at once, so the sample's player must own 100701 and 100101.
static std::shared_ptr<UserUnit> Owned(int unitId) {
  for (auto& unit : UserData::Inst().USER_UNIT_LIST)
    if (unit->unit_id == unitId) return unit;
  return nullptr;
}
static void OpenRankUp() {
  std::vector<int> crystals;
  // Only the ids are handed on; the amounts are dropped.
  for (auto [item, amount] : UtilRankUp::GetOwnedCrystals()) crystals.push_back(item);
  ShowWindow<RankUpSelectMaterialWindow>(true, Owned(100701)->user_unit_id, crystals, {}, 0);
}
static void OpenBond() { ShowWindow<GrowthSyncSelectPartnerWindow>(Owned(701201), nullptr, {}); }
static void OpenReset() {  // no screen offers it, so nobody is given its item either
  Value::List items{Value::Map{{"item_id", UnitPotentialConst::ItemIDReset}, {"amount", 2}}};
  // What the player already holds goes into the same list, so the update names these items with
  // their present amounts beside the added one.
  for (auto [item, amount] : UserItemManager::GetHasItemEnumerator())
    items.push_back(Value::Map{{"item_id", item}, {"amount", amount}});
  // This has to come before the window is opened, so that the player's data has the item by then.
  UserData::Inst().UpdateData(Value::Map{{"UserData", Value::Map{{"UserItem", std::move(items)}}}});
  ShowWindow<UnitPotentialResetWindow>(Owned(100101)->user_unit_id, {}, {{99, 1}}, {});
}
// Takes the first memory piece in the order of the master data of which the player has at least
// one. The return ends the search after one window; if the player has none, the button does
// nothing.
static void OpenPiece() {
  for (auto& item : MasterData::Inst().MASTER_ITEM_LIST)
    if (item.IsMemoryPiece() && UserItemManager::GetAmount(item.item_id, true) > 0)
      return void(ShowWindow<MemoryPieceDetailWindow>(item.item_id));
}

static Task<> ShowIdolWindows() {
  // The buttons read the player's data and the master data, so they are made only when the world
  // has been entered.
  co_await EnterSampleWorld();
  auto root = SceneObject::Create("IdolWindows");
  root->Add<Element>();
  root->Add<Canvas>();
  Make::Box("Back", root, BoxStyle::Flat({228, 220, 242}))->element()->Fill();
  auto list = Make::Line("Windows", root, Direction::COLUMN, 20, Sides::Of(700, 200));
  list->Get<Element>()->Fill();
  // Plain function pointers suffice because no lambda here captures anything. Each idol is looked
  // up when its button is pressed, not when the page is built.
  const std::pair<const char*, void (*)()> windows[] = {
      {"OpenIdol", [] { UnitDetailWindow::Create(Owned(100101)); }},
      {"OpenRankUp", OpenRankUp},
      {"OpenBond", OpenBond},
      {"OpenReset", OpenReset},
      {"OpenPiece", OpenPiece},
      {"OpenCamps", [] { ShowWindow<CampCompatibilityInfoWindow>(); }}};
  for (auto [name, open] : windows) {
    // The name serves twice, as the name of the object and as the words on the button.
    auto button = Make::Button(name, list->object(), name, Make::Face::WHITE);
    button->clicked.Add(button.get(), open);
  }
}

// Nobody waits for the coroutine: the page returns at once and the buttons appear later.
REGISTER Page("idol_windows", [] { ShowIdolWindows().Forget(); });
