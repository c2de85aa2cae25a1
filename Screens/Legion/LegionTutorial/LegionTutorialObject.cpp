/*
 * Gives the guided tutorial a table of names for the buttons it can point at. Each entry pairs a
 * function that finds the owner, such as the tour's screen, its cell menu or a window, with the
 * way to get from that owner to the button.
 */
#include "Screens/Legion/LegionTutorial/LegionTutorialObject.h"

#include "Screens/Legion/LegionEnemyDetailWindow.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/Tutorial/TutorialScreens.h"

using namespace Engine;

FIELDS_IN(LegionTutorialObject, Component, ButtonWeapon, ButtonUnitSlot, CellMenuController)
COMPONENT(LegionTutorialObject)

AdvObjectReferenceBase::Lookup LegionTutorialAdvObjectReference::GetReference(int) {
  // The pointer is copied into the lambda, so the finder does not depend on this reference object
  // staying alive.
  auto screen = [objects = _objects] { return objects; };
  // Passes null on when there is no tour screen instead of reading the menu through it.
  auto menu = [objects = _objects] { return objects ? objects->CellMenuController : nullptr; };
  auto partyEdit = [] { return TutorialScreens::Find<PartyEditSceneManager>(ScreenName::PartyEdit); };
  auto enemies = [] { return World::current->First<LegionEnemyDetailWindow>(); };
  Table table;
  table.Add("WeaponButton", screen, &LegionTutorialObject::ButtonWeapon);
  table.Add("UnitSlotButton", screen, &LegionTutorialObject::ButtonUnitSlot);
  table.Add("ButtonLeftCellMenu", menu, [](auto& shown) { return shown.LeftMenuItem()->Button(); });
  table.Add("ButtonRightCellMenu", menu, [](auto& shown) { return shown.RightMenuItem()->Button(); });
  table.Add("EnemyDetailWindowButtonYes", enemies, &LegionEnemyDetailWindow::ButtonBattle);
  table.Add("ButtonStartBattle", partyEdit, &PartyEditSceneManager::ButtonStart);
  return table;
}
