/*
 * Fills a window with one text block for each logged story, in the order of the model's log list.
 * Init passes the manager's model to SetView, which has DungeonScript turn each entry into text
 * and clones the template block to hold it.
 */
#include "Screens/Dungeon/Window/DungeonStoryLogWindow.h"

#include "Screens/Adv/AdvScriptText.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonModel.h"
#include "Screens/Dungeon/Event/DungeonScript.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonStoryLogWindow)
FIELDS_IN(DungeonStoryLogWindow, VantorWindow, _textLog)

void DungeonStoryLogWindow::Init(Ptr<DungeonMapManager> manager) {
  if (manager) SetView(manager->Model);
}
void DungeonStoryLogWindow::SetView(const DungeonModel& model) {
  for (auto& entry : model.UserDungeonAdvLogList.DataList) {
    std::string log = DungeonScript::GetLogStr(model.GetScript(entry.category, entry.id),
                                               UserData::Inst().USER_STATUS->name);
    // A story without text gets no block, and pop_back below needs at least one character.
    if (log.empty()) continue;
    log.pop_back();  // the last line break
    const auto block = _textLog->Clone(_textLog->parent());
    block->SetActive(true);
    block->GetInChildren<Label>()->text = AdvScriptText::ColourSpeakers(log);
  }
}
