#include "Screens/Global/GlobalFooter.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/LiveBackgroundNotice.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

namespace ContentID = AppConstData::ContentRelease::ContentID;
static bool IsReleased(int id) { return UserContentRelease::IsContentRelease(id); }

namespace {
struct TabKind {
  int index;
  ScreenName screen;
  int content;
  const char *node, *caption, *symbol;
};
constexpr TabKind TABS[] = {
    // from left to right
    {GlobalFooter::INDEX_HOME, ScreenName::Home, 0, "ButtonHome", "ホーム", "home"},
    {GlobalFooter::INDEX_CHARA, ScreenName::Unit, 0, "ButtonUnit", "アイドル", "groups"},
    {GlobalFooter::INDEX_FIELD, ScreenName::Field, ContentID::CONTENT_ID_FIELD, "ButtonField", "フィールド",
     "map"},
    {GlobalFooter::INDEX_TERRITORY, ScreenName::Territory, ContentID::CONTENT_ID_TERRITORY, "ButtonTerritory",
     "テリトリー", "apartment"},
    {GlobalFooter::INDEX_GACHA, ScreenName::Gacha, ContentID::CONTENT_ID_GACHA, "ButtonGacha", "ガチャ",
     "auto_awesome"},
};
constexpr float HEIGHT = 118;
}  // namespace

Task<> GlobalFooter::InitAsync() {
  for (auto& tab : _tabs) tab.badge->SetActive(false);
  for (auto& kind : TABS) {
    auto& tab = _tabs[kind.index];
    tab.button->OnlyOnClick(this, [this, &kind, node = tab.button->object()] {
      if (kind.screen != ScreenName::Territory) Common::Inst()->UpdateTotalPower();
      TransitionToScreen(kind.screen, node).Forget();
    });
  }
  SceneContents(ScreenName::Home);
  SetActiveUI(false);
  _fieldNotice->ShowAutoProgressAnim(AutoProgressBackgroundNotice::Mode::NONE);
  _canvasSetting = std::make_unique<UICanvasSettings>(_footerCanvas, _footerCanvas->sortingOrder,
                                                      _footerCanvas->sortingLayer);
  co_return;
}

// ---------------------------------------------------------------- the ways
bool GlobalFooter::CanShow(ScreenName screen) {
  if (ScreenNameToPathConverter::Exists(screen)) return true;
  MiniMessageWindow::CreateDevelopMessage(*NamesOf(screen).Find(int64_t(screen)));
  return false;
}
Task<> GlobalFooter::OpenStacked(ScreenName screen, SceneParameters parameters) {
  auto changer = ScreenChanger::Current();
  if (!changer || !CanShow(screen)) co_return;
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (changer) changer->Execute(int(screen), std::move(parameters), LoadSceneMode::Stack);
}
Task<> GlobalFooter::TransitionToScreen(ScreenName screen, Ptr<SceneObject> tab) {
  auto launcher = BattleLauncher::Inst();
  if (launcher && launcher->IsRunningAsForeground()) {
    if (!launcher->CanBackground()) co_return;
    co_await launcher->DoBackgroundAsync();
  }
  co_await TransitionToScreenDirect(screen, tab);
}
Task<> GlobalFooter::TransitionToScreenDirect(ScreenName screen, Ptr<SceneObject> tab) {
  auto changer = ScreenChanger::Current();
  if (changer && changer->IsChangingScene()) co_return;  // a tap starts no second change
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  if (top && top->SceneID == int(screen)) co_return ChangeSelectIcon(tab);
  if (!CanShow(screen)) co_return;
  ChangeSelectIcon(tab);
  if (!changer) co_return TransitionTo(screen);
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (changer) changer->Execute(int(screen), {}, LoadSceneMode::Single);
}
void GlobalFooter::TransitionTo(ScreenName screen) {
  auto hub = Common::Inst();
  hub->SceneChanger->SetParam(MainSceneHost::FirstSceneKey, screen);
  FadeHandler::SetupFadeImage(screen, FadeHandler::TRANTION_TYPE_EXECUTE).Forget();
  hub->SceneChanger->ChangeSceneFromLocal("Main", 0.1f, true, true);
  SoundManager::Inst()->PlayButtonSE();
}
void GlobalFooter::TransitionToHomeFromBattle(ScreenName screen) {
  static const std::map<ScreenName, int> tabs = {
      {ScreenName::Home, INDEX_HOME},           {ScreenName::GiftPack, INDEX_HOME},
      {ScreenName::Field, INDEX_FIELD},         {ScreenName::Pvp, INDEX_FIELD},
      {ScreenName::PvpHigh, INDEX_FIELD},       {ScreenName::PvpGlory, INDEX_FIELD},
      {ScreenName::Territory, INDEX_TERRITORY}, {ScreenName::UnitRankUp, INDEX_TERRITORY},
      {ScreenName::Market, INDEX_TERRITORY},    {ScreenName::Gacha, INDEX_GACHA},
      {ScreenName::Unit, INDEX_CHARA}};
  auto tab = tabs.find(screen);
  if (tab == tabs.end())
    throw std::invalid_argument("no tab leads to " + *NamesOf(screen).Find(int64_t(screen)));
  TransitionToScreenDirect(screen, _tabs[tab->second].button->object()).Forget();
}

// ---------------------------------------------------------------- looks
void GlobalFooter::ChangeSelectIcon(Ptr<SceneObject> tab) {
  if (_activeFooterButton) _activeFooterButton->SetActive(false);
  _activeFooterButton = tab ? tab->Find("ImageSelect") : nullptr;
  if (_activeFooterButton) _activeFooterButton->SetActive(true);
}
void GlobalFooter::SceneContents(ScreenName screen) {
  for (auto& kind : TABS)
    if (kind.screen == screen) ChangeSelectIcon(_tabs[kind.index].button->object());
}
void GlobalFooter::SlideTo(float y) {
  _slide.Kill();
  auto rect = Get<Element>();
  _slide = Animate(this, rect->position.y, y, 0.2f, [rect](float at) { rect->position.y = at; });
}
void GlobalFooter::ShowMarks(bool on) {  // the footer leaves them behind otherwise
  for (auto& mark : {_gachaFreeIcon, _gachaStepUpEventIcon}) mark->Get<CanvasGroup>()->alpha = on;
}
void GlobalFooter::SlideOutUI() {
  ShowMarks(false);
  SlideTo(-Get<Element>()->height() - 20);
}
void GlobalFooter::SlideInUI(ScreenName screen) {
  if (screen != ScreenName::Invalid)
    SceneContents(screen);
  else
    ChangeSelectIconBySceneName(Common::Inst()->SceneChanger->GetHighPrioritySceneName());
  SetActiveUI(true);
  ShowMarks(true);
  SlideTo(0);
  ActivateContent();
}
void GlobalFooter::ActivateContent() {
  for (auto& kind : TABS) {
    auto& tab = _tabs[kind.index];
    const bool isLocked = kind.content != 0 && !IsReleased(kind.content);
    tab.lock.ObjContentRelease->SetActive(isLocked);
    tab.lock.BtnContentRelease->OnlyOnClick(this, [id = kind.content] {
      MiniMessageWindow::Create(UserContentRelease::GetConditionContentRelease(id));
    });
    if (isLocked) tab.badge->SetActive(false);
  }
}
void GlobalFooter::RegisterContentReleaseLockImageSet() {
  for (int index : {INDEX_GACHA, INDEX_TERRITORY, INDEX_FIELD})
    for (auto& kind : TABS)
      if (kind.index == index)
        Common::Inst()->GlobalMenu()->RegisterContentReleaseLockImageSet(
            kind.content, _tabs[index].lock.ImageGrayout, _tabs[index].lock.ImageLock);
}

// ---------------------------------------------------------------- badges
void GlobalFooter::UpdateFieldBadge() {
  auto& user = UserData::Inst();
  const std::pair<int, bool> reasons[] = {
      {ContentID::CONTENT_ID_PVP_TOP, user.IsPvpBadgeActive},
      {ContentID::CONTENT_ID_PVP_HIGH, user.IsPvpHighBadgeActive},
      {ContentID::CONTENT_ID_PVP_EXTRA, user.IsPvpExtraBadgeActive},
      {ContentID::CONTENT_ID_PVP_GLORY, user.IsPvpGloryBadgeActive},
      {ContentID::CONTENT_ID_PVP_SURVIVAL, user.IsPvpSurvivalBadgeActive},
      {ContentID::CONTENT_ID_DUNGEON_EVENT_TOP, user.USER_EVENT_DUNGEON_IS_BADGE},
      {ContentID::CONTENT_ID_SUGOROKU, user.IsSugorokuBadgeActive},
      {ContentID::CONTENT_ID_LEGION, user.USER_LEGION_IS_BADGE == 1 || user.USER_LEGION_IS_BADGE == 2}};
  _tabs[INDEX_FIELD].badge->SetActive(
      IsReleased(ContentID::CONTENT_ID_FIELD) &&
      std::ranges::any_of(reasons, [](auto& reason) { return reason.second && IsReleased(reason.first); }));
}
void GlobalFooter::UpdateTerritoryBadge() {
  auto& user = UserData::Inst();
  const bool isNewDay = Common::Inst()->SharedPrefs->Get<std::string>("rank_up_scene_open_day") !=
                        Format("{0:yyyyMMdd}", ServerTimeKeeper::Inst().Now());
  const std::pair<int, bool> reasons[] = {
      {ContentID::CONTENT_ID_UNIT_RANK_UP, isNewDay && user.IsUnitRankUpBadgeActive},
      {ContentID::CONTENT_ID_UNIT_DIARY, isNewDay && user.IsUnitDiaryBadgeActive},
      {ContentID::CONTENT_ID_JOB_BUFF, isNewDay && user.IsJobBuffBadgeActive},
      {ContentID::CONTENT_ID_THEATER_ROOM, user.IsTheaterRoomBadgeActive}};
  _tabs[INDEX_TERRITORY].badge->SetActive(
      IsReleased(ContentID::CONTENT_ID_TERRITORY) &&
      std::ranges::any_of(reasons, [](auto& reason) { return reason.second && IsReleased(reason.first); }));
}
void GlobalFooter::SetGachaFreeIcon(bool on) {
  _gachaFreeIcon->SetActive(on && IsReleased(ContentID::CONTENT_ID_GACHA));
}
void GlobalFooter::SetGachaStepUpEventIcon(bool on) {
  _gachaStepUpEventIcon->SetActive(on && IsReleased(ContentID::CONTENT_ID_GACHA));
}
void GlobalFooter::SetGachaPackBadge(bool on) {
  _tabs[INDEX_GACHA].badge->SetActive(on && IsReleased(ContentID::CONTENT_ID_GACHA));
}

// ---------------------------------------------------------------- template
static Ptr<SceneObject> Ribbon(const char* name, Ptr<SceneObject> tab, const char* text, float y) {
  auto plate = Make::Box(name, tab, Make::FaceOf(Make::Face::PINK, 16), {96, 34});
  plate->raycastTarget = false;
  plate->object()->Add<CanvasGroup>()->blocksTouches = false;
  auto place = plate->Get<Element>();
  place->SetAnchors(1, 1, 1, 1);
  place->position = {-56, y};
  place->loose = true;
  auto label =
      Make::Text("Text", plate->object(), text,
                 {.size = 22, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  label->Get<Element>()->Fill();
  label->raycastTarget = false;
  plate->object()->SetActive(false);
  return plate->object();
}
Ptr<GlobalFooter> GlobalFooter::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("GlobalFooter", parent);
  root->SetAnchors(0, 0, 1, 0);
  root->pivot = {.5f, 0};
  root->SetOffsets({0, 0}, {0, HEIGHT});
  auto footer = root->object()->Add<GlobalFooter>();
  footer->_footerCanvas = root->object()->Add<Canvas>();
  footer->_footerCanvas->overrideSorting = false;
  auto ground = Make::Box("BG", root->object(),
                          {.top = {255, 255, 255, 250},
                           .bottom = {246, 240, 252, 250},
                           .radius = 34,
                           .shadow = 18,
                           .drop = -4,
                           .shade = {70, 30, 100, 90}});
  ground->Get<Element>()->Fill(300, -40, 300, 8);
  auto row = Make::Line("GroupButton", ground->object(), Direction::ROW, 4);
  row->Get<Element>()->Fill(18, 40, 18, 0);
  footer->_tabs.resize(TAB_COUNT);
  for (auto& kind : TABS) {
    auto node = Make::Node(kind.node, row->object());
    node->grow = 1;
    auto& tab = footer->_tabs[kind.index];
    tab.button = node->object()->Add<Button>();
    node->object()->Add<Image>()->color = {0, 0, 0, 0};
    auto part = [&](const char* name, const BoxStyle& look, float inset) {
      auto image = Make::Box(name, node->object(), look);
      image->raycastTarget = false;
      image->Get<Element>()->Fill(inset, inset, inset, inset);
      return image;
    };
    part("ImageSelect", {.top = {255, 226, 240}, .bottom = {255, 196, 222}, .radius = 24}, 7)
        ->object()
        ->SetActive(false);
    tab.highlight = part("Highlight",
                         {.top = {255, 255, 255, 0},
                          .bottom = {255, 255, 255, 0},
                          .radius = 26,
                          .border = 5,
                          .line = {255, 200, 60}},
                         3)
                        ->object();
    tab.highlight->SetActive(false);
    auto icon = Make::Icon("Symbol", node->object(), kind.symbol, 56);
    icon->Get<Element>()->SetAnchors(0, .34f, 1, 1);
    icon->Get<Element>()->SetOffsets({0, 0}, {0, -8});
    icon->align = Align::CENTRE;
    icon->raycastTarget = false;
    auto caption =
        Make::Text("Caption", node->object(), kind.caption,
                   {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
    caption->Get<Element>()->SetAnchors(0, 0, 1, .38f);
    caption->Get<Element>()->SetOffsets({0, 8}, {0, 0});
    caption->raycastTarget = false;
    tab.badge = Make::Dot(node->object());

    auto cover = part("ContentRelease", BoxStyle::Flat({0, 0, 0, 0}), 7);
    cover->raycastTarget = true;
    tab.lock.ObjContentRelease = cover->object();
    tab.lock.BtnContentRelease = cover->object()->Add<Button>();
    auto grey = Make::Box("Grayout", cover->object(), BoxStyle::Flat({60, 50, 80, 150}, 24));
    grey->Get<Element>()->Fill();
    grey->raycastTarget = false;
    tab.lock.ImageGrayout = grey;
    auto lock = Make::Box("Lock", cover->object(), BoxStyle::Flat({255, 255, 255, 235}, 24), {48, 48});
    lock->raycastTarget = false;
    auto symbol = Make::Icon("Symbol", lock->object(), "lock", 32, Palette::DEEP);
    symbol->Get<Element>()->Fill();
    symbol->align = Align::CENTRE;
    symbol->raycastTarget = false;
    tab.lock.ImageLock = lock;
    cover->object()->SetActive(false);
    if (kind.index == INDEX_GACHA) {
      footer->_gachaFreeIcon = Ribbon("GachaFreeIcon", node->object(), "無料", -6);
      footer->_gachaStepUpEventIcon = Ribbon("GachaStepUpEventIcon", node->object(), "STEP", -44);
    }
    if (kind.index == INDEX_FIELD) footer->_fieldNotice = AutoProgressBackgroundNotice::Make(node->object());
  }
  return footer;
}
