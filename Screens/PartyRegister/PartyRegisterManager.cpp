#include "Screens/PartyRegister/PartyRegisterManager.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/PartyRegister/PartyDeleteConfirmWindow.h"
#include "Screens/PartyRegister/PartyStock.h"
#include "Screens/PartyRegister/PartyStockExchangeWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/InputNameWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;
using Stocks = PartyEditAPI::Stocks;

FIELDS_IN(PartyRegisterManager, Component, _content, _btnChangePartyOrder, _userText)
REGISTER ScreenTemplate<PartyRegisterManager>(ScreenName::PartyRegister);

namespace {
constexpr int LONGEST_ACCEPTED_NAME = 12;  // a little more than the field takes

void TellOfRemovedUnits(const Stocks& stocks) {
  auto hasLostSomebody = [](auto& stock) { return stock.settings_json.contains("is_removed_sync_unit"); };
  if (std::ranges::none_of(stocks, hasLostSomebody)) return;
  Tell("編成変更",
       "保存されていたユニットに\r\n同時編成できないアイドルたちが含まれていたため\r\n"
       "対象のアイドルを編成からはずしました");
}
}  // namespace

void PartyRegisterManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr) {
  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("PartyRegister"); });
  _userText->SdkHandler = Common::Inst()->VuvirNativeSdkHandler;
  StartProc(hostScene).Forget();
}
Task<> PartyRegisterManager::StartProc(Ptr<ScreenInstance> hostScene) {
  _btnChangePartyOrder->interactable = false;
  Stocks stocks;
  try {
    stocks = co_await PartyEditAPI::Index(true).With(token());
  } catch (const Cancelled&) {  // without its parties the page stays empty
    if (!destroyed()) Common::Inst()->OnScreenFailed(hostScene, std::current_exception());
    throw;
  }
  TellOfRemovedUnits(stocks);
  _btnChangePartyOrder->OnlyOnClick(this, [this] {
    PartyStockExchangeWindow::Create(_userPartyList, Action<Stocks>(this, &PartyRegisterManager::UpdateView));
  });
  for (int place = 1; place <= REGISTER_PARTY_COUNT; ++place) {
    _partyStockList.push_back(Templates::Create<PartyStock>("PartyStock", _content));
    _partyStockList.back()->object()->name = Format("PartyStock{0}", place);
  }
  UpdateView(std::move(stocks));
}

std::vector<int> PartyRegisterManager::AssignPartyIds(const Stocks& stocks) {
  std::vector<int> ids;
  for (auto& stock : stocks) ids.push_back(stock.party_id);
  for (int id = 1; id <= REGISTER_PARTY_COUNT; ++id)
    if (!std::ranges::count(ids, id)) ids.push_back(id);
  ids.resize(REGISTER_PARTY_COUNT);
  return ids;
}
void PartyRegisterManager::UpdateView(Stocks stocks) {
  _userPartyList = std::move(stocks);
  for (size_t place = 0; int id : AssignPartyIds(_userPartyList)) {
    auto& plate = *_partyStockList[place];
    plate.Set(FindStock(id), place++ <= _userPartyList.size());
    plate.BtnEdit()->OnlyOnClick(this, [this, id] { OnClickPartyEdit(id); });
    plate.BtnChangePartyName()->OnlyOnClick(this, [this, id] { OnClickChangePartyName(id); });
    plate.BtnDelete()->OnlyOnClick(this, [this, id] { OnClickDeleteParty(id); });
  }
  _btnChangePartyOrder->interactable = _userPartyList.size() > 1;
}
const UserPartyStockVantor* PartyRegisterManager::FindStock(int partyId) const {
  return FindBy(_userPartyList, &UserPartyStockVantor::party_id, partyId);
}

// ---------------------------------------------------------------- editing
void PartyRegisterManager::OnClickPartyEdit(int partyId) {
  UserPartyVantor party;
  party.user_id = UserData::Inst().USER_STATUS->user_id;
  party.party_id = partyId;
  party.array_follow_index = "0,0,0,0,0,";
  if (auto* stock = FindStock(partyId)) party = *stock;

  const Action<APIResult> onSave(
      this, [this](const APIResult& reply) { UpdateView(PartyEditAPI::StocksOf(reply)); });
  OpenPartyEdit({.battle = {.mode = BattleConst::StageMode::PARTY_REGISTER},
                 .parties = {party},
                 .title = "ユニット編成",
                 .partyId = partyId,
                 .onEnd = onSave})
      .Forget();
}

// ---------------------------------------------------------------- naming
void PartyRegisterManager::OnClickChangePartyName(int partyId) {
  auto* stock = FindStock(partyId);
  if (!stock) return;
  const Action<std::string> onYes(
      this, [this, partyId](const std::string& name) { return ChangePartyName(partyId, name); });
  ShowWindow<InputNameWindow>("ユニット名変更", "ユニット名を入力してください", "ユニット名",
                              stock->party_name, MAX_PARTY_NAME_LENGTH, onYes);
}
std::string PartyRegisterManager::ValidatePartyName(const std::string& partyName) {
  if (partyName.empty()) return "ユニット名を入力してください";
  return LengthOf(partyName) > LONGEST_ACCEPTED_NAME ? "ユニット名の文字数上限を超えています" : "";
}
Task<> PartyRegisterManager::ChangePartyName(int partyId, std::string inputName) {
  const std::string name = WithoutWideCharacters(inputName);
  if (auto fault = ValidatePartyName(name); !fault.empty()) co_return void(Tell(fault));
  if (auto* stock = FindStock(partyId); !stock || stock->party_name == name) co_return;
  if (!co_await NGWordCheckAPI::CheckAsync(false, {name}, token())) co_return;
  try {
    // Always as a new text: the one that is registered already is the player's own name.
    co_await _userText->CreateUserTextAsync(name).With(token());
  } catch (const PlatformError& error) {
    Log::Write(LogType::WARNING, error.what());
    co_return;
  }
  auto renamed = co_await PartyEditAPI::ChangePartyName(partyId, name).With(token());
  if (!renamed.NgMessage.empty()) Tell("入力エラ－", renamed.NgMessage);
  UpdateView(std::move(renamed.List));
}

// ---------------------------------------------------------------- deleting
void PartyRegisterManager::OnClickDeleteParty(int partyId) {
  if (auto* stock = FindStock(partyId))
    ShowWindow<PartyDeleteConfirmWindow>(*stock,
                                         Action<>(this, [this, partyId] { return DeleteParty(partyId); }));
}
Task<> PartyRegisterManager::DeleteParty(int partyId) {
  UpdateView(co_await PartyEditAPI::DeletePartyStock(partyId).With(token()));
}
