/*
 * Writes the same text on each card and shows the one whose place matches the type.
 */
#include "Screens/Labyrinth/Window/LabyrinthEnemyDetailsWindow.h"

using namespace Engine;

COMPONENT(LabyrinthEnemyDetailsWindow)
FIELDS_IN(LabyrinthEnemyDetailsWindow, VantorWindow, _labyrinthEnemyDetails)

void LabyrinthEnemyDetailsWindow::Init(LabyrinthConst::EnemyInfoType infoType, const std::string& charName,
                                       int level, const std::string& camp, const std::string& mainRole) {
  // `type` counts up from TypeA along with the cards, so their order must follow the enum: TypeA
  // shows the first card.
  for (int type = int(LabyrinthConst::EnemyInfoType::TypeA); auto& card : _labyrinthEnemyDetails) {
    card->object()->SetActive(type++ == int(infoType));
    card->text = Format("{0}(Lv{1})\n陣営：{2}\n{3}", charName, level, camp, mainRole);
  }
}
