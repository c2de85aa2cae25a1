#include "Scripts/Common/Window/UserAccountSelectWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ServerSelectItem.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
REGISTER Kinds::Entry<UserAccountSelectWindow>(UserAccountSelectWindow::TEMPLATE);  // as its address names it
FIELDS_IN(UserAccountSelectWindow, VantorWindow, _buttonClose, _tab, _scrollRect, _verticalList,
          _itemNonTemplate, _itemListTemplate)

static UserAccount& Account() { return *Common::Inst()->AccountManager; }

Task<> UserAccountSelectWindow::Prepare(Token) {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  ListModule();
  LoadData();
  _tab->OnChangeTab = [this](int index) { OnChangeTab(index); };
  co_return;
}

void UserAccountSelectWindow::ListModule() {
  const Flow& grid = *_scrollRect->content->Get<Flow>();
  const Sides padding = grid.padding;
  _verticalList->Init(_itemListTemplate->object(), grid.cellSize, grid.spacing, grid.columns, SHOW_ROWS);
  _verticalList->SetPadding(padding);
  _verticalList->NotExist = _itemNonTemplate;
}

void UserAccountSelectWindow::LoadData() {
  auto& account = Account();
  if (account.HasPaymentData) {
    Tell("エラー", "処理中の決済データがあるため\nサーバーの変更が制限されています").Then([self = Ptr(this)] {
      if (self) self->Close();
    });
    return;
  }
  _serverList.clear();
  for (int id = 1; id <= account.MaxServerID; ++id) {
    ServerData server{.serverID = id, .isNewest = id == account.MaxServerID};
    if (auto* player = account.AccountDataList.Find(id)) {
      server.hasUser = true;
      server.userName = player->UserName;
      server.userLevel = player->UserLevel;
      server.userFriendParts = player->IconData;
    }
    _serverList.push_back(std::move(server));
  }
  SetupTab();
  OnChangeTab(TAB_USER);
}

void UserAccountSelectWindow::SetupTab() {
  int wanted = (int(_serverList.size()) + SERVERS_PER_TAB - 1) / SERVERS_PER_TAB + 1;
  for (int k = int(_tab->TabElements().size()); k < wanted; ++k) {
    auto copy = _tab->TabElements()[1].Tab->object()->Clone(_tab->object());
    auto toggle = copy->Get<Toggle>();
    for (auto& label : copy->GetAll<Label>(true))
      label->text = Format("S{0} - S{1}", SERVERS_PER_TAB * (k - 1) + 1, SERVERS_PER_TAB * k);
    copy->SetActive(true);
    _tab->AddToggleElement(toggle);
  }
  _tab->Initialize();
  _tab->SetTabSelect(TAB_USER);
}

void UserAccountSelectWindow::OnChangeTab(int index) {
  std::vector<ServerData> servers;
  for (auto& server : _serverList)
    if (index == TAB_USER ? server.hasUser || server.isNewest
                          : (server.serverID - 1) / SERVERS_PER_TAB + 1 == index)
      servers.push_back(server);
  _verticalList->IsPlayingAnimation = true;
  _verticalList->Show(std::move(servers), this, &UserAccountSelectWindow::ShowServer);
}

void UserAccountSelectWindow::ShowServer(ServerSelectItem& item, const ServerData& server) {
  auto& account = Account();
  item.Init(server.serverID, account.GetServerNameAndPrefix(server.serverID), server.isNewest, server.hasUser,
            server.hasUser && server.serverID == account.UseServerID, [this](int id) {
              if (id == Account().UseServerID)
                Tell("今利用しているサーバーです");
              else
                OnSelectServer(id);
            });
  item.SetUserData(server.userLevel, server.userName,
                   server.userFriendParts ? &*server.userFriendParts : nullptr);
}

void UserAccountSelectWindow::OnSelectServer(int serverID) {
  if (_mode == Mode::Title) return ChangeServer(serverID).Forget();
  AskYesNo(
      {.Title = "確認",
       .Message = Format("サーバーをS{0}に切り替えます。\nタイトルに戻りますがよろしいですか？", serverID)})
      .IfYes([self = Ptr(this), serverID] {
        if (self) self->ChangeServer(serverID).Forget();
      });
}

Task<> UserAccountSelectWindow::ChangeServer(int serverID) {
  auto content = _scrollRect->content->object();
  content->SetActive(false);
  Finally showAgain([content] {  // however the request ends: after a success the window goes
    if (content) content->SetActive(true);
  });
  co_await Account().ChangeServer(Common::Inst()->NetManager, serverID);
  if (_mode == Mode::Title)
    Close();
  else
    Common::Inst()->ResetApp();
}

Showing<> UserAccountSelectWindow::OnCloseRevert() {
  while (Account().UseServerID <= 0)
    if (!co_await ShowWindow<UserAccountSelectWindow>(Mode::Option)) co_return;
}
