/*
 * Runs a draw from the click to the return to the page. OnClickDrawGacha checks the stock and asks
 * for consent, DrawGacha sends the request and renews the page's data, PlayGachaSequence shows the
 * presentation, the new idols and the results, and BackFromResult restores the page. A white fade
 * covers the changes between these steps. The flag _isEnableButtonGacha keeps a second draw from
 * starting until the results come, and the scene manager's time check stays locked until
 * BackFromResult.
 */
#include "Screens/Gacha/GachaPageBase.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Gacha/GachaConfirmWindow.h"
#include "Screens/Gacha/GachaResult.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/GachaSequence.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

// An id of 0 or less counts as not owned, even at price 0. A stock equal to the price is enough.
static bool Owns(int itemId, int64_t price) {
  return itemId > 0 && UserItemManager::GetAmount(itemId, true) >= price;
}
static std::string NameOf(int itemId) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  return item ? item->name : "";
}
static Task<> WhiteOut(float time) {
  auto& fade = *Common::Inst()->Fade;
  co_await fade.SetupFadeImageType(FadeController::FadeImageType::COLOR);
  fade.SetColor({255, 255, 255});
  co_await fade.Out(time, true, false);
}

const MstGacha* GachaPageBase::Find(int gachaID) {
  return MasterData::Inst().MASTER_GACHA_LIST.Find(gachaID);
}
Task<> GachaPageBase::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  _gachaSceneManager = gachaSceneManager;
  _pageID = pageID;
  for (auto& gacha : MasterData::Inst().MASTER_GACHA_LIST) {
    if (gacha.page_id != pageID) continue;
    // The first record of each kind wins. A filled slot is not overwritten, so a second run needs
    // both pointers cleared first, as DrawGacha does. Any type but GACHA_TYPE_SINGLE goes to the
    // second slot.
    auto& place = gacha.gacha_type == GACHA_TYPE_SINGLE ? _mstGachaOnce : _mstGacha10Times;
    if (!place) place = &gacha;
  }
  co_return;
}
int GachaPageBase::GetRemainingFreeDrawCount(int gachaID) {
  auto* gacha = Find(gachaID);
  if (!gacha) return 0;
  int used = 0;
  for (auto& free : UserData::Inst().USER_GACHA_FREE)
    if (free->gacha_id == gachaID) {
      used = free->draw_count;
      break;
    }
  // With a free_count of 1, no record gives 1 and one used draw gives 0. A used count above
  // free_count is cut to 0 as well.
  return std::max(gacha->free_count - used, 0);
}

// ---------------------------------------------------------------- before the draw
void GachaPageBase::OnClickDrawGacha(int gachaID) {
  // OpenAttentionDialogIfNeeded also returns true for an unknown id, which is why the result of
  // Find can be dereferenced below.
  if (!_isEnableButtonGacha || OpenAttentionDialogIfNeeded(gachaID)) return;
  if (GetRemainingFreeDrawCount(gachaID) > 0 ||
      Common::Inst()->AppData()->CONFIRMATION_DIALOG_TODAY_TOP == GachaConfirmWindow::TodayMarker())
    return DrawGacha(gachaID).Forget();
  auto& gacha = *Find(gachaID);
  // The sub item goes first: at a sub price of 1 and a main price of 300, a player with one ticket
  // is asked for the ticket, and one with none for 300 of the main item.
  const bool isSub = gacha.price_sub >= 1 && Owns(gacha.payment_item_id_sub, gacha.price_sub);
  const int item = isSub ? gacha.payment_item_id_sub : gacha.payment_item_id_main;
  const int64_t price = isSub ? gacha.price_sub : gacha.price_main;
  if (!Owns(item, price)) return;
  std::string question =
      Format("{0}を{1}消費して\nガチャを{2}回引きますか?", NameOf(item), price, gacha.amount);
  Common::Inst()->WindowManager->Open<GachaConfirmWindow>(
      LayerName::MAIN, WindowName::GACHA_CONFIRM_WINDOW,
      [this, question, item, price, gachaID](Ptr<GachaConfirmWindow> w) {
        // The page may be gone by the time the player answers, so the callback holds a Ptr and
        // tests it.
        w->Init(question, item, price, [page = Ptr(this), gachaID] {
          if (page) page->DrawGacha(gachaID).Forget();
        });
      });
}
bool GachaPageBase::OpenAttentionDialogIfNeeded(int gachaID) {
  auto* gacha = Find(gachaID);
  if (!gacha) return true;
  // The two stocks are tested apart and not added together; one that covers its price is enough.
  if (GetRemainingFreeDrawCount(gachaID) > 0 || Owns(gacha->payment_item_id_sub, gacha->price_sub) ||
      Owns(gacha->payment_item_id_main, gacha->price_main))
    return false;
  OpenItemShortageAttentionDialog(*gacha, NameOf(gacha->payment_item_id_main));
  return true;
}
void GachaPageBase::OpenItemShortageAttentionDialog(const MstGacha& gacha, const std::string& name) {
  auto [menu, sub] = GiftPackConst::ConvertShopScenePathToIndex(gacha.scene_path, -1, -1);
  if (menu < 1) return MessageWindow::Create("アイテム不足", name + "が不足しています");
  YesNoWindow::Create({.Title = "アイテム不足",
                       .Message = name + "が不足しています\n ショップに移動しますか？",
                       .OnResultYes = [page = Ptr(this), menu, sub] {
                         if (page) page->ChangeSceneToShop(menu, sub);
                       }});
}
void GachaPageBase::ChangeSceneToShop(int menuIndex, int subIndex) {
  // Tested before anything slides out, so a refusal leaves the page as it was.
  if (!GlobalFooter::CanShow(ScreenName::GiftPack)) return;
  auto hub = Common::Inst();
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SlideOutUI();
  hub->Fade->SetColor({255, 255, 255});
  GlobalFooter::OpenStacked(ScreenName::GiftPack,
                            {{"SelectGiftPackMenu", menuIndex}, {"SelectGiftPackSubMenu", subIndex}})
      .Forget();
}

// ---------------------------------------------------------------- the draw
Task<> GachaPageBase::DrawGacha(int gachaID) {
  auto hub = Common::Inst();
  _isEnableButtonGacha = false;
  _gachaSceneManager->SetLockCheckUpdateTime(true);
  Finally enable([this] { _isEnableButtonGacha = true; });  // also when the request is dropped
  TouchGuardScope guard;
  // Not awaited, so the request goes out while the screen turns white.
  WhiteOut(0.1f).Forget();
  hub->ClearMissionInfo.CanDisplay = false;
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SlideOutUI();
  hub->GlobalMenu()->panelTitleView->Hide().Forget();
  SoundManager::Inst()->PauseBGM();
  // Declared before bringBack, which holds it by reference and runs at scope exit. Locals die in
  // reverse order, so the flag is still there.
  bool isDrawn = false;
  Finally bringBack([&, this] {  // a refused draw leaves the player on the page
    if (isDrawn || !hub) return;
    hub->Fade->In(0.1f).Forget();
    hub->ClearMissionInfo.CanDisplay = true;
    SoundManager::Inst()->UnPauseBGM();
    if (_gachaSceneManager) _gachaSceneManager->ShowFrame();
  });
  // The date sent comes from the scene's InitializedTime, not from the clock at the moment of the
  // click.
  APIResult reply = co_await hub->NetManager->LoadAsync(
      "Gacha", "drawGacha",
      {{"gacha_id", gachaID},
       {"client_show_date", Format("{0:yyyy/MM/dd}", _gachaSceneManager->InitializedTime())}},
      token(), [this](const NetManager::ResultInfo& error) {
        return _gachaSceneManager && _gachaSceneManager->OnError(error);
      });
  // Reached once LoadAsync has returned. From here on bringBack does nothing, and BackFromResult
  // brings the page back instead.
  isDrawn = true;
  UserData::Inst().UpdateData(reply.Map());
  hub->GlobalFooter()->SetGachaFreeIcon(reply.GetValue("IsExistFreeGacha", 0) != 0);
  _gachaSceneManager->LoadMasterData(reply);
  // Loading master data may have replaced the records behind these pointers, and Init fills only
  // empty slots.
  _mstGachaOnce = _mstGacha10Times = nullptr;
  // Named with its class to bypass the override: GachaPageNormal::Init would add another handler
  // to its probability button and start the slideshow again.
  co_await GachaPageBase::Init(_gachaSceneManager, _pageID);
  UpdateUI();
  guard.Release();  // the cover holds until the presentation shows
  co_await PlayGachaSequence(reply);
}

Task<> GachaPageBase::PlayGachaSequence(APIResult reply) {
  auto hub = Common::Inst();
  auto results = ReadRecords<UserGachaResult>(reply["UserData"]["UserGachaResult"]);
  co_await Seconds(0.5, token());
  // A repeat starts from the results of the draw before, whose screens are still there and are
  // removed under the white.
  for (auto* old : {&_objectGachaSequence, &_objectGachaResult})
    if (*old) (*old)->Destroy();
  auto screen = _gachaSceneManager->object();
  auto sequence = GachaSequence::Create(screen);
  _objectGachaSequence = sequence->object();
  co_await sequence->Initialize(results);
  _gachaSceneManager->RootCanvas()->SetActive(false);
  IsPlayingGachaSequence = true;
  OnStartGachaSequence();
  hub->Fade->In(0.1f).Forget();
  co_await Seconds(0.15, token());
  co_await sequence->AwaitPlaying();
  co_await WhiteOut(0.1f);
  sequence->Close();

  Picture shot = co_await ShowNewUnits(results);
  auto result = GachaResult::Create(screen);
  _objectGachaResult = result->object();
  result->SetTexture(shot);
  hub->GlobalMenu()->ResourcesView->object()->SetActive(true);
  // Chosen by the number of results, 1 for the single button and 10 for the other, so the repeat
  // offers the same kind of draw.
  auto button = results.size() <= 1 ? _buttonDrawOnce : _buttonDraw10Times;
  // DrawGacha is still waiting for this task and would set the flag only at its end, too late for
  // the repeat button.
  _isEnableButtonGacha = true;
  co_await hub->Fade->In(0);
  // The repeat presses the page's own button, so it takes the same path as a click on the page.
  co_await result->Play(
      results, CreateRepeatViewData(button),
      [page = Ptr(this)] {
        if (page) page->BackFromResult().Forget();
      },
      [button] { button->InvokeOnClick(); });
  hub->ClearMissionInfo.CanDisplay = true;
}
// Each idol that is new to the player comes in person. The last one's picture stays behind the results.
Task<Picture> GachaPageBase::ShowNewUnits(std::vector<UserGachaResult> results) {
  if (!ScreenNameToPathConverter::Exists(ScreenName::NewUnitSequence))
    co_return Picture();
  std::erase_if(results, [](auto& r) { return !r.is_new; });
  auto changer = _gachaSceneManager->object()->Get<ScreenInstance>()->SceneChanger;
  Picture shot;
  for (size_t i = 0; i < results.size(); ++i) {
    auto& r = results[i];
    // Shared with the callback, so onEnd still finds it alive if the screen calls late.
    auto left = std::make_shared<Completion<>>(this);
    SceneParameters parameters{{"unitID", r.gift_id},
                               {"rank", r.detail_id_1},
                               {"level", r.detail_id_2},
                               {"serif", r.serif},
                               {"voice_path", r.voice_path}};
    parameters.SetValue("onEnd", std::function<void()>([left] { left->Set(); }));
    changer->Add(ScreenName::NewUnitSequence, std::move(parameters));
    co_await *left;
    // Taken before Remove, while the idol is still on screen. Of 3 new idols only the third is
    // captured.
    if (i + 1 == results.size()) shot = co_await Common::Inst()->Capture(1);
    changer->Remove(int(ScreenName::NewUnitSequence));
    co_await NextFrame(token());
  }
  co_return shot;
}
Task<> GachaPageBase::BackFromResult() {
  IsPlayingGachaSequence = false;
  co_await WhiteOut(0.3f);
  // The old screens go and the page is refreshed under the white, before the fade below shows it.
  for (auto* old : {&_objectGachaSequence, &_objectGachaResult})
    if (*old) (*old)->Destroy();
  _gachaSceneManager->RootCanvas()->SetActive(true);
  SoundManager::Inst()->PlayHomeBGM();
  SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
  _gachaSceneManager->ShowFrame();
  UpdateUI();
  Common::Inst()->Fade->In(0.1f).Forget();
  OnEndGachaSequence();
  // Longer than the fade of 0.1 s, so the page is in view before the time check is unlocked and
  // the gauge updated.
  co_await Seconds(0.3, token());
  _gachaSceneManager->SetLockCheckUpdateTime(false);
  UpdateBonusGauge(true);
}

void GachaPageBase::OpenProbability(int) {
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::GACHA_PROBABILITY_WINDOW);
}
void GachaPageBase::SetUnitIdToUnitDetailButton(int unitId) {
  _buttonUnitDetail->OnlyOnClick(
      this, [unitId] { GlobalFooter::OpenStacked(ScreenName::UnitDetail, {{"unitID", unitId}}).Forget(); });
}
