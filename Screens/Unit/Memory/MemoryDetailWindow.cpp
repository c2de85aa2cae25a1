#include "Screens/Unit/Memory/MemoryDetailWindow.h"

#include "Screens/Unit/Memory/MemoryInfoPanel.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(MemoryDetailWindow)
FIELDS_IN(MemoryDetailWindow, VantorWindow, _textTitleMemoryName, _textRoute, _memoryInfoPanel, _btnRight,
          _btnLock)

void MemoryDetailWindow::Create(int memoryId) {
  if (auto* memory = MemoryDataModel().GetMstMemory(memoryId)) ShowWindow<MemoryDetailWindow>(memory);
}
void MemoryDetailWindow::Init(const MstMemory* memory) { _mstMemory = memory; }
Task<> MemoryDetailWindow::Prepare(Token token) {
  if (!_mstMemory) co_return;
  const int memoryId = _mstMemory->memory_id;
  auto reply = co_await Server::Ask("Memory", "getMemoryRoute", {{"memory_id", memoryId}}, token);
  _textTitleMemoryName->text = _mstMemory->name;
  _memoryInfoPanel->SetUI(memoryId);
  const MemoryDataModel model;
  if (auto* piece = model.GetMemoryPieceData(memoryId)) _textRoute->text = piece->route;
  if (!model.HasMemory(memoryId) && !model.HasMemoryItem(memoryId))
    SwitchRightButton(reply["memoryRoute"].Or(std::string()));
}
void MemoryDetailWindow::SwitchRightButton(const std::string& memoryRoute) {
  _textRoute->text = memoryRoute.empty() ? "現在入手できません" : memoryRoute;
  if (memoryRoute.empty()) return;
  const std::string& link = _mstMemory->scene_transition;
  const bool isReleased = TransitionSceneChanger::IsContentRelease(link);
  _btnRight->object()->SetActive(true);
  _btnRight->interactable = isReleased;
  _btnRight->OnlyOnClick(this, [this] { GoToObtain(); });
  _btnLock->object()->SetActive(!isReleased);
  _btnLock->OnlyOnClick(this, [link] { ContentLock::Explain(TransitionSceneChanger::GetContentId(link)); });
}
void MemoryDetailWindow::GoToObtain() {
  if (TransitionSceneChanger::FollowLink(_mstMemory->scene_transition) ==
      TransitionSceneChanger::ReturnType::SCENE)
    Close();
}
