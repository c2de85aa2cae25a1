#include "Screens/Guild/Window/GuildEmblemSettingWindow.h"

#include "Screens/Guild/GuildSceneManager.h"
#include "Screens/Guild/Window/EmblemItem.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GuildEmblemSettingWindow)
FIELDS_IN(GuildEmblemSettingWindow, VantorWindow, _btnOk, _btnClose, _content)

void GuildEmblemSettingWindow::Init(int currentEmblemId, Action<int> onButtonOK) {
  _selectedEmblemID = currentEmblemId;
  _onButtonOK = onButtonOK;
}
Task<> GuildEmblemSettingWindow::Prepare(Token token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnOk->OnlyOnClick(this, [this] {
    _onButtonOK(_selectedEmblemID);
    Close();
  });
  if (auto home = GuildSceneManager::Inst()) co_return SetupEmblem(home->Emblems());
  const APIResult reply = co_await Server::Change("Guild", "getEmblemDataOnEstablish").With(token);
  SetupEmblem({.all = ReadRecords<MstGuildEmblem>(reply["MasterData"]["MstGuildEmblem"])});
}
void GuildEmblemSettingWindow::SetupEmblem(const GuildEmblems& emblems) {
  for (auto& emblem : emblems.Listed()) {
    const bool isLocked = !emblems.IsUnlockEmblem(emblem);
    auto item = _emblemItemList.emplace_back(Templates::Create<EmblemItem>("EmblemItem", _content));
    item->Init(emblem.emblem_id);
    item->SetLockActive(isLocked);
    item->Btn()->OnlyOnClick(this, [this, emblem, isLocked] {
      if (!isLocked) return OnClickEmblem(emblem.emblem_id);
      if (!emblem.unlock_message.empty()) Tell(WithLineBreaks(emblem.unlock_message));
    });
  }
  OnClickEmblem(_selectedEmblemID);
}
void GuildEmblemSettingWindow::OnClickEmblem(int emblemId) {
  _selectedEmblemID = emblemId;
  for (auto& item : _emblemItemList) item->SetSelected(item->EmblemID() == emblemId);
}
