/*
 * Lists the emblems to choose from and saves the one selected. The choice lives in
 * _selectEmblemID, which taps change and Save reads.
 */
#include "Screens/Legion/LegionEmblemSettingWindow.h"

#include "Screens/Guild/Window/EmblemItem.h"
#include "Screens/Legion/LegionAPI.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionEmblemSettingWindow)
FIELDS_IN(LegionEmblemSettingWindow, VantorWindow, _btnOk, _content)

void LegionEmblemSettingWindow::Init(int currentEmblemId, std::vector<int> emblemIds,
                                     Action<APIResult> onExecute) {
  for (int id : emblemIds) AddEmblem(id);
  // Comes after the items are made, so that the current one can be marked. An id that is not among
  // them marks none, yet is still the choice.
  OnClickEmblem(currentEmblemId);
  OnAwaitedClick(_btnOk, this, [=, this] { return Save(onExecute); });
}
void LegionEmblemSettingWindow::AddEmblem(int emblemId) {
  auto item = _emblemItemList.emplace_back(Templates::Create<EmblemItem>("EmblemItem", _content));
  item->Init(emblemId);
  item->Btn()->OnlyOnClick(this, [this, emblemId] { OnClickEmblem(emblemId); });
}
void LegionEmblemSettingWindow::OnClickEmblem(int emblemId) {
  _selectEmblemID = emblemId;
  for (auto& item : _emblemItemList) item->SetSelected(item->EmblemID() == emblemId);
}
Task<> LegionEmblemSettingWindow::Save(Action<APIResult> onExecute) {
  // Ids start at 1, so 0 means that nothing is chosen; no request is sent and the window stays
  // open.
  if (_selectEmblemID < 1)
    co_return void(
        Tell(CHANGE_LEGION_EMBLEM_MESSAGE_TITLE, "ツアーコミュニティアイコンが指定されていません"));
  // A request that throws skips both the callback and the closing.
  onExecute(co_await LegionAPI::Inst()->SetLegionEmblem(_selectEmblemID).With(token()));
  Close();
}
