#include "Screens/Guild/Window/GuildSearchWindow.h"

#include "Screens/Guild/GuildRules.h"
#include "Screens/Guild/Window/GuildEstablishWindow.h"
#include "Screens/Guild/Window/GuildSearchItem.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace GuildRules;

COMPONENT(GuildSearchWindow)
FIELDS_IN(GuildSearchWindow, VantorWindow, _textTitle, _explainText, _btnSearch, _btnUpdate, _btnEstablish,
          _btnClose, _inputGuildName, _dropDownLevel, _dropDownJoinType, _dropDownJoinLevel, _verticalList,
          _itemTemplate, _goNotExistIndicator)

void GuildSearchWindow::Init(bool isInGuild) { _isInGuild = isInGuild; }
Task<> GuildSearchWindow::Prepare(Token) {
  _textTitle->text = Format("グループ{0}", _isInGuild ? "検索" : "加入");
  _explainText->text = _isInGuild ? "情報を見るグループを選んでください" : "加入するグループを選んでください";
  _btnEstablish->object()->SetActive(!_isInGuild);
  SetUI();
  Search({}).Forget();
  co_return;
}
void GuildSearchWindow::SetUI() {
  _dropDownLevel->ClearOptions();
  _dropDownLevel->AddOptions({"条件なし"});
  for (int level = 1; level <= GuildConst::LEVEL_UPPER; ++level)
    _dropDownLevel->AddOptions({std::to_string(level)});
  FillJoinTypes(*_dropDownJoinType, false);
  FillJoinLevels(*_dropDownJoinLevel);
  _verticalList->Init(_itemTemplate, _goNotExistIndicator);
  for (auto& button : {_btnSearch, _btnUpdate})
    button->OnlyOnClick(this, [this] {
      return Search({_dropDownLevel->value(), JoinTypeAt(_dropDownJoinType->value()),
                     JoinLevelAt(_dropDownJoinLevel->value())});
    });
  _btnEstablish->OnlyOnClick(this,
                             [this] { ShowWindow<GuildEstablishWindow>({this, &GuildSearchWindow::Close}); });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
Task<> GuildSearchWindow::Search(Filter filter) {
  const std::string name = _inputGuildName->text();
  if (const auto fault = NameLengthFault(name); !fault.empty()) co_return void(Tell("グループ検索", fault));
  _verticalList->SetItemCount(0);
  const APIResult reply = co_await Server::Change("Guild", "searchGuild",
                                                  {{"name", name},
                                                   {"level", filter.level},
                                                   {"join_type", filter.joinType},
                                                   {"join_level", filter.joinLevel}})
                              .With(token());
  _verticalList->Show<GuildSearchItem>(reply["GuildList"].Rows<Guild>(),
                                       [levels = reply["MstGuildLevel"].Rows<MstGuildLevel>()](
                                           auto& row, auto& guild) { row.Init(guild, levels); });
}
Task<> GuildSearchWindow::OnWindowClosed(Token) {
  if (!_isInGuild && UserData::Inst().USER_STATUS->IsInGuild()) ScreenFlows::Open(ScreenName::Guild).Forget();
  co_return;
}
