#include "Screens/Guild/Window/GuildEstablishWindow.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildRules.h"
#include "Screens/Guild/Window/GuildCommentWindow.h"
#include "Screens/Guild/Window/GuildEmblemSettingWindow.h"
#include "Screens/Guild/Window/GuildNameWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/Network/RegisterUserText.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace GuildRules;

COMPONENT(GuildEstablishWindow)
FIELDS_IN(GuildEstablishWindow, VantorWindow, _btnChangeEmblem, _btnEstablish, _btnCancel, _buttonEditName,
          _buttonEditJoinDescription, _txtCost, _textName, _textJoinDescription, _imgEmblem,
          _dropDownJoinType, _dropDownJoinLevel)

static constexpr auto TITLE = "グループ結成";

static std::string FoundingFault(const std::string& name) {
  if (name.empty()) return "グループ名が空白です";
  if (UserItemManager::GetTotalGemAmount() < GuildConst::ESTABLISH_NEED_CURRENCY) return "ジェムが足りません";
  return NameLengthFault(name);
}

void GuildEstablishWindow::Init(Action<> onEstablished) {
  _txtCost->text = Format("{0}ジェムを消費してグループを結成します", GuildConst::ESTABLISH_NEED_CURRENCY);
  SetEmblemID(_emblemID);
  FillJoinTypes(*_dropDownJoinType, false);
  FillJoinLevels(*_dropDownJoinLevel);
  auto writeInto = [](Ptr<Label> field) {
    return Action<std::string>(field, [field](std::string text) { field->text = Written(text); });
  };
  _buttonEditName->OnlyOnClick(this, [=, this] {
    ShowWindow<GuildNameWindow>(_textName->text, GUILDNAME_MIN_LENGTH, GUILDNAME_MAX_LENGTH,
                                writeInto(_textName));
  });
  _buttonEditJoinDescription->OnlyOnClick(this, [=, this] {
    GuildCommentWindow::CreateGuildEditJoinDescriptionWindow(_textJoinDescription->text,
                                                             writeInto(_textJoinDescription));
  });
  _btnChangeEmblem->OnlyOnClick(this, [this] {
    ShowWindow<GuildEmblemSettingWindow>(_emblemID, {this, &GuildEstablishWindow::SetEmblemID});
  });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnEstablish->OnlyOnClick(this, [=, this] { return EstablishGuild(onEstablished); });
}
void GuildEstablishWindow::SetEmblemID(int emblemId) {
  _emblemID = emblemId;
  LoadEmblem(_imgEmblem, emblemId);
}

Task<> GuildEstablishWindow::EstablishGuild(Action<> onEstablished) {
  _textName->text = Trim(_textName->text);
  if (const auto fault = FoundingFault(_textName->text); !fault.empty()) co_return void(Tell(TITLE, fault));
  _textJoinDescription->text = Cut(_textJoinDescription->text, 0, JOIN_DESCRIPTION_MAX_LENGTH);

  TouchGuardScope guard;  // one founding at a time
  const auto nameId = co_await Register(_textName, true);
  if (!nameId) co_return;
  const auto descriptionId = co_await Register(_textJoinDescription, false);
  if (!descriptionId) co_return;
  const APIResult reply = co_await Server::Change("Guild", "establishGuild",
                                                  {{"name_txt_id", *nameId},
                                                   {"desc_txt_id", *descriptionId},
                                                   {"emblem_id", _emblemID},
                                                   {"type", JoinTypeAt(_dropDownJoinType->value())},
                                                   {"level", JoinLevelAt(_dropDownJoinLevel->value())}})
                              .With(token());
  if (!GuildAPI::Confirm(reply, TITLE)) co_return;
  onEstablished();
  Close();
}
Task<std::optional<std::string>> GuildEstablishWindow::Register(Ptr<Label> field, bool isStrict) {
  const std::string text = field->text;
  if (text.empty()) co_return "";
  if (co_await NGWordCheckAPI::CheckAsync(isStrict, {text}, token()))
    co_return co_await RegisterUserText(text).With(token());
  field->text.clear();
  co_return std::nullopt;
}
