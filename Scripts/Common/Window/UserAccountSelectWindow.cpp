#include "Scripts/Common/Window/UserAccountSelectWindow.h"

#include "Engine/Ui/Make.h"
#include "Screens/Home/PlayerInfo/FavoriteIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(ServerSelectItem)
static const Kinds::Entry<UserAccountSelectWindow> kind("AccountSelectWindow");  // the name of its template
FIELDS_IN(ServerSelectItem, Component, _serverText, _selectButton, _selectBg, _new, _use, _icon,
          _userNameText, _userLevelText)
FIELDS_IN(UserAccountSelectWindow, VantorWindow, _buttonClose, _tab, _scrollRect, _verticalList,
          _itemNonTemplate)

// ---------------------------------------------------------------- a row
void ServerSelectItem::Build(const std::string&) {
  auto root = object();
  auto row = root->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {18, 0};
  row->padding = Sides::Of(24, 10);
  root->GetOrAdd<Element>()->size = {700, 124};
  _selectBg = root->GetOrAdd<Image>();
  _selectBg->look = Make::CardLook();
  _selectButton = root->Add<Button>();
  _serverText = Make::Text("Server", root, "", {.size = 40, .weight = Weight::EXTRA, .color = Palette::PINK});
  _serverText->Get<Element>()->least.x = 104;
  _icon = SceneObject::Create("Icon", root)->Add<FavoriteIcon>();
  _icon->Build("");
  auto texts = Make::Line("Texts", root, Direction::COLUMN, 0);
  texts->Get<Element>()->grow = 1;
  texts->Get<Element>()->across = Place::CENTRE;
  _userNameText = Make::Text("UserName", texts->object(), "",
                             {.size = 29, .weight = Weight::BOLD, .color = Palette::DEEP});
  _userLevelText = Make::Text("UserLevel", texts->object(), "",
                              {.size = 27, .weight = Weight::BOLD, .color = Palette::DEEP});
  auto mark = [&](const char* name, const char* text, Color color) {
    auto box = Make::Line(name, root, Direction::ROW, 0, Sides::Of(18, 2));
    box->Get<Element>()->across = Place::CENTRE;
    box->object()->Add<Image>()->look = BoxStyle::Flat(color, 18);
    Make::Text("Text", box->object(), text, {.size = 23, .weight = Weight::BOLD, .color = Palette::WHITE});
    return box->object();
  };
  _new = mark("New", "NEW", {255, 130, 40});
  _use = mark("Use", "使用中", {40, 150, 145});
}
void ServerSelectItem::Init(int serverID, std::string name, bool isNew, bool hasUser, bool isUseServer,
                            std::function<void(int)> onSelectServer) {
  _serverText->text = std::move(name);
  _new->SetActive(isNew && !hasUser);
  _use->SetActive(isUseServer);
  _selectBg->color = isUseServer ? ConstUIColor::SQUARE_BUTTON_SELECTED : Color{};
  _icon->object()->SetActive(false);
  _selectButton->OnlyOnClick(this, [=] {
    if (onSelectServer) onSelectServer(serverID);
  });
}
void ServerSelectItem::SetUserData(int level, const std::string& userName, const UserFriendParts* iconData) {
  bool isShown = iconData && iconData->favorite_unit_id > 0;
  _userNameText->text = isShown ? userName : "";
  _userLevelText->text = isShown ? Format("<size=24><color=#6e647dbf>Lv</color></size>{0}", level) : "";
  _icon->object()->SetActive(isShown);
  if (!isShown) return;
  _icon->Init(iconData->favorite_unit_id, iconData->favorite_frame_id, iconData->extra_frame_id,
              iconData->favorite_skin_id);
  _icon->SetButtonEnabled(false);
}

// ---------------------------------------------------------------- the window
static UserAccount& Account() { return *Common::Inst()->AccountManager; }

void UserAccountSelectWindow::Create() {
  Common::Inst()->WindowManager->Open<UserAccountSelectWindow>(
      LayerName::MAIN, WindowName::ACCOUNT_SERVER_LIST_WINDOW,
      [](Ptr<UserAccountSelectWindow> w) { w->SetMode(Mode::Option); });
}
Task<> UserAccountSelectWindow::Init(Token) {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  ListModule();
  LoadData();
  _tab->OnChangeTab = [this](int index) { OnChangeTab(index); };
  co_return;
}
void UserAccountSelectWindow::ListModule() {
  _verticalList->Init(Templates::Get("ServerSelectItem"), {0, 124}, {16, 14}, 2, 4);
  _verticalList->SetPadding(4, 4, 6, 12);
  _verticalList->OnShowItem.Clear();
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) { ShowList(row, index); });
}
void UserAccountSelectWindow::LoadData() {
  auto& account = Account();
  if (account.HasPaymentData) {
    MessageWindow::Create("エラー", "処理中の決済データがあるため\nサーバーの変更が制限されています",
                          [this] { Close(); });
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
  _filteredList.clear();
  for (auto& server : _serverList)
    if (index == TAB_USER ? server.hasUser || server.isNewest
                          : (server.serverID - 1) / SERVERS_PER_TAB + 1 == index)
      _filteredList.push_back(server);
  _itemNonTemplate->SetActive(_filteredList.empty());
  _verticalList->IsPlayingAnimation = true;
  _verticalList->SetItemCount(int(_filteredList.size()));
}
void UserAccountSelectWindow::ShowList(Ptr<Element> row, int index) {
  auto& server = _filteredList[size_t(index)];
  auto& account = Account();
  auto item = row->Get<ServerSelectItem>();
  item->Init(server.serverID, account.GetServerNameAndPrefix(server.serverID), server.isNewest,
             server.hasUser, server.hasUser && server.serverID == account.UseServerID, [this](int id) {
               if (id == Account().UseServerID)
                 MiniMessageWindow::Create("今利用しているサーバーです");
               else
                 OnSelectServer(id);
             });
  item->SetUserData(server.userLevel, server.userName,
                    server.userFriendParts ? &*server.userFriendParts : nullptr);
}
void UserAccountSelectWindow::OnSelectServer(int serverID) {
  if (_mode == Mode::Title) return ChangeServer(serverID).Forget();
  YesNoWindow::Create(
      {.Title = "確認",
       .Message = Format("サーバーをS{0}に切り替えます。\nタイトルに戻りますがよろしいですか？", serverID),
       .OnResultYes = [this, serverID] { ChangeServer(serverID).Forget(); }});
}
Task<> UserAccountSelectWindow::ChangeServer(int serverID) {
  auto content = _scrollRect->content->object();
  content->SetActive(false);
  struct ShowAgain {  // however the request ends: after a success the window goes
    Ptr<SceneObject> content;
    ~ShowAgain() {
      if (content) content->SetActive(true);
    }
  } showAgain{content};
  co_await Account().ChangeServer(Common::Inst()->NetManager, serverID);
  if (_mode == Mode::Title)
    Close();
  else
    Common::Inst()->ResetApp();
}
void UserAccountSelectWindow::OnCloseRevert() {
  if (Account().UseServerID > 0) return;
  Common::Inst()->WindowManager->Open<UserAccountSelectWindow>(LayerName::MAIN,
                                                               WindowName::ACCOUNT_SERVER_LIST_WINDOW, {},
                                                               [](Ptr<UserAccountSelectWindow>) -> Task<> {
                                                                 OnCloseRevert();
                                                                 co_return;
                                                               });
}
