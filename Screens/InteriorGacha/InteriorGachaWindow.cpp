/*
 * Runs the interior gacha from the price check to the reward notice, switching one window between
 * the draw view and the result. Prepare loads the prices and gauge and gives both views the same
 * draw callback, so a draw can start from either. A draw updates the player's data, stores gauge
 * steps and bonus gifts, and shows the boxes. The gauge and the bonus wait until the result is
 * closed, when HideGachaResult plays them out.
 */
#include "Screens/InteriorGacha/InteriorGachaWindow.h"

#include "Screens/Gacha/Window/GachaHistoryWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/InteriorGacha/InteriorGachaBonusGauge.h"
#include "Screens/InteriorGacha/InteriorGachaBonusWindow.h"
#include "Screens/InteriorGacha/InteriorGachaConfirmWindow.h"
#include "Screens/InteriorGacha/InteriorGachaProbabilityWindow.h"
#include "Screens/InteriorGacha/InteriorGachaResultCanvas.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using HotelConst::InteriorGacha;

COMPONENT(InteriorGachaWindow)
FIELDS_IN(InteriorGachaWindow, VantorWindow, _textTitle, _rootWindow, _imageBg, _controls, _bonusGauge,
          _interiorGachaResultCanvas, _btnBonusDetail, _btnProbability, _btnHistory, _btnInfo, _btnClose)

namespace {
// Both the index reply and the later status reply carry the bonus under this key.
auto BonusStatusOf(const APIResult& reply) {
  return FromReply<InteriorGachaBonusGauge::CurrentGachaBonusStatus>(reply["InteriorGachaBonus"]);
}
void Append(std::vector<GiftData>& gifts, const Value& more) {
  std::ranges::copy(GiftData::SetGiftDataListFromAPIResultList(more), std::back_inserter(gifts));
}
}  // namespace

// Has to come before the first draw, which calls this callback without testing it.
void InteriorGachaWindow::Init(Action<> onDrawgacha) { _onDrawgacha = onDrawgacha; }
Task<> InteriorGachaWindow::Prepare(Token token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("InteriorGacha"); });
  _btnProbability->OnlyOnClick(this, &InteriorGachaWindow::OpenProbabilityWindow);
  _btnHistory->OnlyOnClick(this, &InteriorGachaWindow::OpenGachaHistoryWindow);
  // Laps and the current lap are read at the press, so the window shows the status of that moment.
  // It numbers the rewards by their position in this list.
  _btnBonusDetail->OnlyOnClick(this, [this] {
    std::vector<int> rewardIds;
    for (auto& lap : _bonusGauge->Laps()) rewardIds.push_back(lap.reward_id);
    ShowWindow<InteriorGachaBonusWindow>(std::move(rewardIds), _bonusGauge->CurrentLap());
  });

  const auto reply = co_await Server::Change("InteriorGacha", "index").With(token);
  _prices = FromReply<InteriorGachaPrices>(reply["InteriorGacha"]);
  const Action<InteriorGacha> drawGacha(this, &InteriorGachaWindow::DrawGacha);
  _controls->Init(_prices, drawGacha);
  _interiorGachaResultCanvas->Init(_prices, drawGacha, {this, &InteriorGachaWindow::HideGachaResult});
  _bonusGauge->Init(ReadRecords<InteriorGachaBonusGauge::MstGachaBonus>(reply["MstInteriorGachaBonus"]),
                    BonusStatusOf(reply));
  // An empty path keeps the background of the layout. The parameter hides the method of the same
  // name, so the window's own token is reached through this.
  if (const auto path = reply["InteriorGacha"]["image_path"].ToText(); !path.empty())
    _imageBg->overrideSprite = co_await TryLoadSprite(path, this->token());
}
void InteriorGachaWindow::OnBackgroundPressed() {
  // While the result is shown, the root is inactive and a press leads back to the draw view
  // instead of closing the window.
  if (_rootWindow->active()) return Close();
  HideGachaResult().Forget();
}
// Each view has its own counters and prices, so both are refreshed, whichever is on show.
void InteriorGachaWindow::UpdateView() {
  _controls->UpdateView();
  _interiorGachaResultCanvas->Controls()->UpdateView();
}

// ---------------------------------------------------------------- draws
// A single free place is enough for ten: what does not fit goes to the mail box.
Task<> InteriorGachaWindow::DrawGacha(InteriorGacha gachaId) {
  // The checks go from price to storage to the question, so a player short of both hears about the
  // coins. With a limit of 100, holding 99 leads to the question and holding 100 to the limit
  // window.
  if (!_prices.Of(gachaId).IsAffordable())
    ShowWindow<InteriorGachaConfirmWindow, &InteriorGachaConfirmWindow::InitNeedCostMode>();
  else if (HotelTotalInteriorPanel::TotalAmount() >= UserHotelData::Inst()->MyHotel.max_interior_amount)
    ShowWindow<InteriorGachaConfirmWindow, &InteriorGachaConfirmWindow::InitLimitMode>(
        {this, &InteriorGachaWindow::UpdateView});
  else if (co_await AskYesNo({.Title = "確認", .Message = "ガチャを引きますか？"}).With(token()))
    co_await Draw(gachaId);
}
Task<APIResult> InteriorGachaWindow::RequestDraw(InteriorGacha gachaId) {
  auto reply = co_await Server::Change("InteriorGacha", "drawGacha", {{"gacha_id", int(gachaId)}});
  // The hotel data is updated before the reply is handed back, so the counters refreshed by
  // SetResultShown already include the draw.
  if (auto* dorm = UserHotelData::Find()) dorm->UpdateMyHotelData(reply.GetNestResult("UserData"));
  co_return reply;
}
Task<> InteriorGachaWindow::Draw(InteriorGacha gachaId) {
  const auto reply = co_await RequestDraw(gachaId).With(token());
  _onDrawgacha();
  // This only stores the steps, as the gauge is hidden behind the result. A reply without the
  // value adds none.
  _bonusGauge->AddSteps(reply["GachaBonusGaugeReward"]["add_bonus_amount"].Or(0));
  // Appended, not assigned, because one can draw again from the result. The bonuses of several
  // draws then come up together when it is closed.
  Append(_pendingBonus.added, reply["GachaBonus"]["addGift"]);
  Append(_pendingBonus.sent, reply["GachaBonus"]["sendGift"]);
  // The canvas is made active before its boxes start to play.
  SetResultShown(true);
  co_await _interiorGachaResultCanvas->UpdateView(
      GiftData::SetGiftDataAddAndSendList(reply["GachaResult"], "addGift", "sendGift"));
}
void InteriorGachaWindow::SetResultShown(bool isShown) {
  _textTitle->text = isShown ? "ガチャリザルト" : "インテリアガチャ";
  _rootWindow->SetActive(!isShown);
  _btnClose->object()->SetActive(!isShown);
  _interiorGachaResultCanvas->object()->SetActive(isShown);
  UpdateView();
}
Task<> InteriorGachaWindow::HideGachaResult() {
  SetResultShown(false);
  // A bonus means that a lap was completed, so the lap and description have to be fetched anew.
  // SetStatus leaves the cached steps alone, and Run still animates them. If the request is
  // dropped, the stored status stays and the gauge runs all the same.
  if (!_pendingBonus.added.empty() || !_pendingBonus.sent.empty())
    if (auto reply = co_await UnlessDropped(Server::Change("InteriorGacha", "getCurrentGachaBonus"), token()))
      _bonusGauge->SetStatus(BonusStatusOf(*reply));
  // Taken after the request, so it blocks touches for the gauge's run and not for the wait on the
  // server.
  const TouchGuardScope guard;
  co_await _bonusGauge->Run();
  // Emptied as it is read, so the next closing does not show the same gifts again. The notice
  // follows the gauge, which the player sees filling up first.
  const auto bonus = std::exchange(_pendingBonus, {});
  ShowRewards(bonus);
}

// ---------------------------------------------------------------- windows
Task<> InteriorGachaWindow::OpenProbabilityWindow() {
  // The odds are requested at each press and not kept.
  const auto reply = co_await Server::Change("InteriorGacha", "getGachaProb").With(token());
  ShowWindow<InteriorGachaProbabilityWindow>(
      ReadRecords<InteriorGachaProbabilityWindow::InteriorGachaProb>(reply["MasterData"]["GachaLot"]));
}
Task<> InteriorGachaWindow::OpenGachaHistoryWindow() {
  const auto reply = co_await Server::Change("InteriorGacha", "getGachaHistory").With(token());
  // History entries carry just the id of the gacha, so the names are collected first and looked up
  // for each entry.
  Map<int, std::string> names;
  for (auto& gacha : reply.GetNestResultList("MstInteriorGachaName"))
    names.Set(gacha.GetValue<int>("gacha_id"), gacha.GetValue("gacha_name", ""));
  std::vector<UserGachaHistory> history;
  // The reward type is filled in here, since the history window takes general gacha entries and
  // this reply is read as interiors throughout.
  for (auto& entry : reply.GetNestResultList("UserInteriorGachaHistory"))
    history.push_back({.reward_type = int(GiftData::GiftType::INTERIOR),
                       .reward_id = entry.GetValue<int>("reward_id"),
                       .amount = entry.GetValue<int>("amount"),
                       .gacha_name = names.Get(entry.GetValue<int>("gacha_id")),
                       .create_time = entry.GetValue<DateTime>("create_time")});
  ShowWindow<GachaHistoryWindow>(std::move(history));
}
