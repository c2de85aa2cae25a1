#include "Screens/Gacha/Page/GachaPageBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Gacha/GachaDrawButton.h"
#include "Screens/Gacha/GachaNewUnits.h"
#include "Screens/Gacha/GachaPayment.h"
#include "Screens/Gacha/GachaPresentationScope.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/GachaSequence.h"
#include "Screens/Gacha/Page/GachaBonusGaugeView.h"
#include "Screens/Gacha/Probability/GachaProbabilityWindow.h"
#include "Screens/Gacha/Window/GachaConfirmWindow.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/Detail/UnitDetailEntryPoint.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(GachaPageBase, Component, _rootUI, _textGachaTitle, _textGachaDetail, _buttonDrawOnce,
          _buttonDraw10Times, _buttonUnitDetail, _buttonProbability, _bonusGaugeView)

static constexpr float BACK_FADE_SECONDS = 0.3f;

static Task<> WhiteOut(float seconds) {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR);
  fade->SetColor({255, 255, 255});
  co_await fade->Out(seconds, true, false);
}

std::string GachaPageBase::AddressOf(GachaConst::Category category) {
  return Format("Gacha/PrefabPage/GachaPage_{0:D4}.template", int(category));
}
const MstGacha* GachaPageBase::FindGacha(int gachaType) const {
  return MasterData::Inst().MASTER_GACHA_LIST.Find(&MstGacha::page_id, _mstGachaPage.page_id,
                                                   &MstGacha::gacha_type, gachaType);
}
const MstGacha& GachaPageBase::FirstGacha() const {
  static const MstGacha none;
  auto* gacha = FindGacha(GACHA_TYPE_SINGLE);
  if (!gacha) gacha = FindGacha(GACHA_TYPE_MULTIPLE);
  return gacha ? *gacha : none;
}
Ptr<GachaDrawButton> GachaPageBase::ButtonOf(int gachaType) const {
  return gachaType == GACHA_TYPE_SINGLE ? _buttonDrawOnce : _buttonDraw10Times;
}

// ---------------------------------------------------------------- the page
Task<> GachaPageBase::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  _gachaSceneManager = gachaSceneManager;
  if (auto* page = GachaSceneManager::FindPage(pageID)) _mstGachaPage = *page;
  _textGachaTitle->text = _mstGachaPage.name;
  _textGachaDetail->text = _mstGachaPage.detail;
  _buttonProbability->OnlyOnClick(this, [this] { OnClickProbability(); });
  if (_bonusGaugeView) _bonusGaugeView->UpdateBonusGauge(false);
  co_return;
}
void GachaPageBase::UpdateUI() {
  UpdateHeader();
  for (int type : {GACHA_TYPE_SINGLE, GACHA_TYPE_MULTIPLE}) {
    auto* gacha = FindGacha(type);
    ButtonOf(type)->object()->SetActive(gacha);
    if (!gacha) continue;
    ButtonOf(type)->SetUI(*gacha, GachaPayment::GetRemainingFreeDrawCount(*gacha), MayUseMainItem(*gacha));
    ButtonOf(type)->ResetOnClick([this, record = *gacha] { OnClickDrawGacha(record); });
  }
}
void GachaPageBase::UpdateHeader() {
  auto header = Common::Inst()->GlobalMenu()->ResourcesView;
  header->EnableAllView(false);
  const int gems = ShowsGems() ? AppConstData::Item::ItemId::FREE_GEM : 0;
  for (int itemId : {gems, FirstGacha().payment_item_id_main, FirstGacha().payment_item_id_sub}) {
    if (itemId <= 0) continue;
    header->AddView({.ItemId = itemId}).Forget();
    header->UpdateView({.ItemId = itemId});
    header->EnableView(true, itemId);
  }
}
void GachaPageBase::SetDrawButtonsGrayOut(bool isActive) {
  for (auto& button : {_buttonDrawOnce, _buttonDraw10Times}) button->SetGrayOutView(isActive, true);
}
void GachaPageBase::SetUnitIdToUnitDetailButton(int unitId) {
  using namespace AppConstData::Unit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  _buttonUnitDetail->object()->SetActive(unit);
  if (!unit) return;
  const Rank rank = MaxRank_Grade.GetOrDefault(unit->grade);
  SceneParameters parameters{{"level", MaxLevel_RankDict.GetOrDefault(rank)},
                             {"interiorSkillLevel", MstUnitPotential::GetMaxSkillLevel(unitId)}};
  parameters.SetValue("sceneMode", UnitDetailEntryPoint::SceneMode::GachaUnitDetail);
  parameters.SetValue("unit", unit);
  parameters.SetValue("rank", rank);
  _buttonUnitDetail->OnlyOnClick(
      this, [parameters] { return ScreenFlows::Open(ScreenName::UnitDetail, parameters); });
}
Task<> GachaPageBase::OpenProbability() {
  const MstGacha gacha = FirstGacha();
  const auto reply =
      co_await Server::Change("Gacha", "getGachaProb", {{"gacha_id", gacha.gacha_id}}).With(token());
  const auto odds = reply["GachaProb"];
  ShowWindow<GachaProbabilityWindow>(gacha, odds["UserGachaProb"].Rows<UserGachaProb>(),
                                     odds["GachaCategoryProb"].Rows<GachaCategoryProb>());
}

// ---------------------------------------------------------------- before the draw
void GachaPageBase::OnClickDrawGacha(MstGacha gacha) {
  if (!_isEnableButtonGacha) return;
  if (GachaPayment::GetRemainingFreeDrawCount(gacha) > 0) return DrawGacha(gacha).Forget();
  if (OpenAttentionDialogIfNeeded(gacha)) return;
  if (GachaConfirmWindow::IsSkippedToday()) return DrawGacha(gacha).Forget();
  const auto payment = GachaPayment::Of(gacha);
  const auto message =
      Format("{0}を{1}消費して\nガチャを{2}回引きますか?", payment.ItemName(), payment.Price, gacha.amount);
  const Action<> draw(this, [this, gacha] { return DrawGacha(gacha); });
  ShowWindow<GachaConfirmWindow>(message, payment.ItemId, payment.Price, draw);
}
bool GachaPageBase::OpenAttentionDialogIfNeeded(const MstGacha& gacha) {
  const auto payment = GachaPayment::Of(gacha, MayUseMainItem(gacha));
  if (payment.IsAffordable()) return false;
  const auto [menu, sub] = GiftPackConst::ConvertShopScenePathToIndex(gacha.scene_path, -1, -1);
  if (menu < 1)
    Tell("アイテム不足", payment.ItemName() + "が不足しています");
  else
    ShopNavigation::AskForShop(payment.ItemName()).IfYes([menu, sub] {
      ChangeSceneToShop(menu, sub).Forget();
    });
  return true;
}
Task<> GachaPageBase::ChangeSceneToShop(int menuIndex, int subIndex) {
  Common::Inst()->Fade->SetColor({255, 255, 255});
  return GlobalResourcesView::OpenShop(menuIndex, subIndex);
}

// ---------------------------------------------------------------- the draw
Task<> GachaPageBase::DrawGacha(MstGacha gacha) {
  if (!std::exchange(_isEnableButtonGacha, false)) co_return;
  Finally enable([this] { _isEnableButtonGacha = true; });
  GachaPresentationScope presentation;
  const auto reply = co_await RequestDraw(gacha.gacha_id);
  ApplyDraw(reply);
  auto results = reply["UserData"]["UserGachaResult"].Rows<UserGachaResult>();
  _gachaSceneManager->RootCanvas()->SetActive(false);
  IsPlayingGachaSequence = true;
  OnStartGachaSequence();
  co_await OrWithout(PlayGachaSequence(results));  // what was paid for is shown in any case
  co_await ShowResults(std::move(results), gacha.gacha_type);
}
// Behind a white cover. Without a reply the player is back where the button was pressed.
Task<APIResult> GachaPageBase::RequestDraw(int gachaID) {
  auto hub = Common::Inst();
  _gachaSceneManager->SetLockCheckUpdateTime(true);
  auto cover = WhiteOut(FadeController::DefaultFadeTime);
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  hub->GlobalMenu()->panelTitleView->Hide().Forget();
  SoundManager::Inst()->PauseBGM();
  try {
    auto reply = co_await Server::Change(
                     "Gacha", "drawGacha",
                     {{"gacha_id", gachaID},
                      {"client_show_date", Format("{0:yyyy/MM/dd}", _gachaSceneManager->InitializedTime())}},
                     {.onError = GachaSceneManager::OnError})
                     .With(token());
    co_await cover.With(token());  // the page goes unseen, also when the answer comes at once
    co_return reply;
  } catch (const Cancelled&) {
    if (destroyed()) throw;
    hub->Fade->In().Forget();
    SoundManager::Inst()->UnPauseBGM();
    _gachaSceneManager->SetLockCheckUpdateTime(IsPlayingGachaSequence);
    IsPlayingGachaSequence ? GachaResult::ShowHeader() : _gachaSceneManager->ShowFrame();
    throw;
  }
}
void GachaPageBase::ApplyDraw(const APIResult& reply) {
  Common::Inst()->GlobalFooter()->SetGachaFreeIcon(reply["IsExistFreeGacha"].Or(0) != 0);
  _gachaSceneManager->LoadMasterData(reply);
  if (const auto gauge = reply["GachaBonusGaugeReward"]; _bonusGaugeView) {
    _bonusGaugeView->AddCachedGachaCount(gauge["add_bonus_amount"].Or(0));
    for (auto& reward : gauge["ary_reward"].Rows())
      _bonusGaugeView->AddGaugeBonusReward(reward["item_id"].Or(0), reward["amount"].Or(int64_t(0)));
  }
  UpdateUI();
}
Task<> GachaPageBase::PlayGachaSequence(std::vector<UserGachaResult> results) {
  TouchGuardScope guard;
  co_await Seconds(0.5, token());
  ClearPresentation();
  _gachaSequence = GachaSequence::Create(_gachaSceneManager->object());
  co_await _gachaSequence->Initialize(std::move(results));
  Common::Inst()->Fade->In().Forget();
  co_await Seconds(0.15, token());
  guard.Release();
  co_await _gachaSequence->AwaitPlaying();
  co_await WhiteOut(FadeController::DefaultFadeTime).With(token());
  _gachaSequence->Close();
}
Task<> GachaPageBase::ShowResults(std::vector<UserGachaResult> results, int gachaType) {
  auto screen = _gachaSceneManager->object();
  auto changer = screen->Get<ScreenInstance>()->SceneChanger;
  Picture lastNewUnit = co_await OrWithout(GachaNewUnits::Present(changer, results, token()));
  _gachaResult = GachaResult::Create(screen);
  _gachaResult->SetTexture(std::move(lastNewUnit));
  co_await NextFrame(token());
  GachaNewUnits::Remove(changer);
  auto button = ButtonOf(gachaType);
  co_await _gachaResult->Play(std::move(results), {button, RemainingCountText()},
                              Action<>(this, &GachaPageBase::BackFromResult),
                              Action<>(button, &GachaDrawButton::InvokeOnClick));
}
void GachaPageBase::ClearPresentation() {
  if (_gachaSequence) _gachaSequence->object()->Destroy();
  if (_gachaResult) _gachaResult->object()->Destroy();
}
Task<> GachaPageBase::BackFromResult() {
  if (!std::exchange(IsPlayingGachaSequence, false)) co_return;
  const TouchGuardScope guard;  // until the gauge fills, which brings rewards
  co_await WhiteOut(BACK_FADE_SECONDS).With(token());
  ClearPresentation();
  _gachaSceneManager->RootCanvas()->SetActive(true);
  SoundManager::Inst()->PlayHomeBGM();
  SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
  _gachaSceneManager->ShowFrame();
  Common::Inst()->Fade->In().Forget();
  OnEndGachaSequence();
  co_await Seconds(BACK_FADE_SECONDS, token());
  _gachaSceneManager->SetLockCheckUpdateTime(false);
  if (_bonusGaugeView) _bonusGaugeView->UpdateBonusGauge(true);
}
