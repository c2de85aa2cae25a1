#include "Screens/EventTop/SampleDungeon/EventSampleDungeon.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Dungeon/Window/DungeonChallengeWindow.h"
#include "Screens/EventTop/EventLinks.h"
#include "Screens/EventTop/EventMessages.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopLimitTime.h"
#include "Screens/EventTop/Featuring/EventFeaturingRentalConfirmWindow.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(EventTopContents14Toggle, Component, Tab, ToggleName, Badge)
COMPONENT(EventSampleDungeon)
FIELDS_IN(EventSampleDungeon, EventContentsBase, _contentButton, _contentMask, _toggleTab, _toggleTemplate,
          _unitInfo, _shopBtnPascue, _exchangeBtnPascue, _imgUnit, _objLimitTime, _rewardBadge,
          _sampleDungeonBadge, _objCleared, _shopMaskPascue, _viewTypeCommon, _viewTypePascue, _trialState)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventContentsBase::TYPE_SAMPLE_DUNGEON),
                         "EventSampleDungeon");

static constexpr int SHOP_SUB_MENU_PASCUE = 5;

static std::string NameOf(int unitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  return unit ? unit->name : "";
}

void EventSampleDungeon::OnCreate() {
  _contentButton[SampleDungeon]->OnlyOnClick(this, &EventSampleDungeon::OnSampleDungeon);
  _contentButton[SampleUnit]->OnlyOnClick(this, &EventSampleDungeon::OnSampleUnit);
  _contentButton[Gacha]->OnlyOnClick(this, &EventSampleDungeon::OnGacha);
  _contentButton[Reward]->OnlyOnClick(this, [this] {
    if (Admit(Reward)) EventLinks::Open(ScreenName::GiftPack);
  });
  _unitInfo->OnlyOnClick(this, &EventSampleDungeon::OnUnitInfo);
  _shopBtnPascue->OnlyOnClick(this, &EventSampleDungeon::OnShopPascue);
  _exchangeBtnPascue->OnlyOnClick(this, [] { Tell("ゲスト交換イベントは開催していません"); });
  _toggleTab->OnChangeTab = [this](int) { UpdateUI(); };
}
void EventSampleDungeon::Init() {
  SetAPIResult(ParentData->APIResult);
  BuildTabs();
  _toggleTab->ChangeTabIndex(TakeRememberedTab());
  EndInitialize();
}
void EventSampleDungeon::SetAPIResult(const APIResult& reply) {
  const auto master = reply["MasterData"];
  if (ReadReply(master, {"MstEventSampleUnit", _mstEventSampleUnitList})) {
    std::erase_if(_mstEventSampleUnitList, [](const Idol& idol) { return idol.IsEnded(); });
    SortBy(_mstEventSampleUnitList, Descending{&Idol::limit_time});
  }
  ReadReply(master, {{"MstDungeon", _mstDungeonList},
                     {"MstDungeonReward", _dungeonRewards.MstDungeonRewardList},
                     {"MstDungeonRewardSet", _dungeonRewards.MstDungeonRewardSetList}});
  ReadReply(reply, {"UserDungeon", _userAllDungeonList});
  ReadReply(reply["UserData"], {{"UserDungeon", _userAllDungeonList},
                                {"UserDungeonReward", _dungeonRewards.UserDungeonRewardList}});
}
void EventSampleDungeon::BuildTabs() {
  _toggleList.HideAll();
  _toggleTab->ResetTab();
  for (auto& idol : _mstEventSampleUnitList) {
    auto toggle = _toggleList.Next(_toggleTemplate);
    toggle->ToggleName->text = NameOf(idol.unit_id);
    _toggleTab->AddToggleElement(toggle->Tab);
  }
}
int EventSampleDungeon::TakeRememberedTab() const {
  auto scene = Common::Inst()->SceneChanger;
  const int64_t eventUnitId =
      scene->GetParam<Value>(TAB_SELECT_KEY).Or(scene->GetParam<int64_t>(PAGE_SELECT_CASH_KEY));
  scene->RemoveParamIfNeeded(PAGE_SELECT_CASH_KEY);
  scene->RemoveParamIfNeeded(TAB_SELECT_KEY);
  auto found = std::ranges::find(_mstEventSampleUnitList, eventUnitId, &Idol::event_unit_id);
  return found == _mstEventSampleUnitList.end() ? 0 : int(found - _mstEventSampleUnitList.begin());
}

const EventSampleDungeon::Idol* EventSampleDungeon::Selected() const {
  const size_t index = size_t(_toggleTab->CurrentTabIndex());
  return index < _mstEventSampleUnitList.size() ? &_mstEventSampleUnitList[index] : nullptr;
}
bool EventSampleDungeon::IsOn(ContentButtonEnum button) const {
  const Idol* idol = Selected();
  if (!idol || idol->IsEnded()) return false;
  if (button == SampleDungeon) return idol->is_open_sample_dungeon;
  if (button == SampleUnit) return idol->is_open_sample_unit && !idol->is_rental_sample_unit;
  if (button == Gacha) return idol->is_open_gacha;
  return idol->is_open_reward && !idol->is_all_reward_received;
}
bool EventSampleDungeon::IsOwned() const {
  return Selected() && UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, Selected()->unit_id);
}
void EventSampleDungeon::UpdateUI() {
  const Idol* idol = Selected();
  const bool isPascue = idol && idol->UiType() == Idol::UIType::Pascue;
  _viewTypeCommon->SetActive(!isPascue);
  _viewTypePascue->SetActive(isPascue);
  _imgUnit->object()->SetActive(idol != nullptr);
  _objLimitTime->object()->SetActive(idol != nullptr);
  _objCleared->SetActive(idol && idol->is_open_sample_unit && idol->is_clear_sample_dungeon);
  _shopMaskPascue->SetActive(IsOwned());
  UpdateButtons();
  if (!idol) return;
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imgUnit, idol->unit_id, token());
  _objLimitTime->CloseTime = idol->limit_time;
}
void EventSampleDungeon::UpdateButtons() {
  for (auto button : {SampleDungeon, SampleUnit, Gacha, Reward})
    _contentMask[button]->SetActive(!IsOn(button));
  if (const Idol* idol = Selected())
    _trialState->text = EventMessages::TrialNote(IsOn(SampleUnit), idol->user_rental_end_time);
  _rewardBadge->SetActive(IsOn(Reward) && Selected()->RewardBadgeActive());
  _sampleDungeonBadge->SetActive(IsOn(SampleDungeon) && Selected()->SampleDungeonBadgeActive());
  for (size_t i = 0; auto& idol : _mstEventSampleUnitList)
    _toggleList.All()[i++]->Badge->SetActive(!idol.IsEnded() &&
                                             (idol.RewardBadgeActive() || idol.SampleDungeonBadgeActive()));
}
bool EventSampleDungeon::Admit(ContentButtonEnum button) {
  UpdateButtons();
  if (IsOn(button)) return true;
  if (button == SampleUnit && Selected())
    EventMessages::TellTrialUnavailable(Selected()->user_rental_end_time);
  else
    EventMessages::TellEnded();
  return false;
}

void EventSampleDungeon::OnSampleUnit() {
  if (!Admit(SampleUnit)) return;
  Action<> onLent;
  if (Selected()->UiType() == Idol::UIType::Pascue) onLent = {this, [] { EventLinks::OfferLessonRoom(); }};
  ShowWindow<EventFeaturingRentalConfirmWindow>(*Selected(), onLent, {this, &EventSampleDungeon::OnRented});
}
void EventSampleDungeon::OnRented(const APIResult& reply) {
  const auto status = reply["ActivateSampleUnitStatus"].As<UserSampleUnitStatus>();
  for (auto& idol : _mstEventSampleUnitList) {
    if (idol.event_unit_id != status.event_unit_id) continue;
    idol.is_rental_sample_unit = true;
    idol.user_rental_end_time = status.limit_time;
  }
  UpdateButtons();
  ReloadEventTopButton();
}
void EventSampleDungeon::OnGacha() {
  if (!Admit(Gacha)) return;
  Common::Inst()->SceneChanger->SetParam(PAGE_SELECT_CASH_KEY, Selected()->event_unit_id);
  EventLinks::OpenGacha(Selected()->gacha_page_id);
}
void EventSampleDungeon::OnUnitInfo() {
  if (!Selected()) return EventMessages::TellEnded();
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(Selected()->unit_id))
    UnitDetailWindow::Create(UnitDetailWindow::WindowParam::AtBest(*unit));
}
void EventSampleDungeon::OnShopPascue() {
  if (IsOwned()) return void(Tell(NameOf(Selected()->unit_id) + "は所持済みです"));
  GlobalResourcesView::OpenShop(int(GiftPackConst::MenuEnum::INDEX_NORMAL), SHOP_SUB_MENU_PASCUE).Forget();
}

void EventSampleDungeon::OnSampleDungeon() {
  if (!Admit(SampleDungeon)) return;
  const Idol idol = *Selected();
  auto* dungeon = _mstDungeonList.Find(&MstDungeon::dungeon_id, idol.dungeon_id);
  if (!dungeon) return EventMessages::TellNotOpen();
  auto* visit = _userAllDungeonList.Find(&UserAllDungeon::dungeon_id, idol.dungeon_id);
  const bool isInProgress = visit && visit->is_progress == 1;

  DungeonChallengeWindow::WindowParam param;
  param.MstDungeon = *dungeon;
  param.IsPlayDungeon = isInProgress;
  param.Rewards = _dungeonRewards;
  param.OnResultYes = Action<>(this, [this, idol, dungeon = *dungeon] { EnterDungeon(dungeon, idol); });
  param.OnResultNo = Action<>(this, [=, this] { return CloseDungeon(idol.dungeon_id, isInProgress); });
  ShowWindow<EventChronicleChallengeWindow>(std::move(param));
}
void EventSampleDungeon::EnterDungeon(const MstDungeon& dungeon, const Idol& idol) {
  EventLinks::Open(ScreenName::Dungeon, {{"dungeonId", dungeon.dungeon_id},
                                         {"dungeonCategory", dungeon.category},
                                         {"sample_dungeon_main_unit_id", idol.unit_id},
                                         {"sample_dungeon_main_skin_id", 0},
                                         {PAGE_SELECT_CASH_KEY, idol.event_unit_id}});
}
Task<> EventSampleDungeon::CloseDungeon(int dungeonId, bool isInProgress) {
  if (isInProgress) {
    SetAPIResult(
        co_await Server::Change("Dungeon", "closeDungeon", {{"dungeon_id", dungeonId}}).With(token()));
    BuildTabs();
    _toggleTab->ChangeTabIndex(_toggleTab->CurrentTabIndex());
  }
  if (auto window =
          Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, "EventChronicleChallengeWindow"))
    window->Close();
  if (isInProgress) Tell("ダンジョンを閉じました");
}
