/*
 * Moves the player between the main screens by five tabs, and keeps the look, locks and marks of
 * those tabs. A tap runs through OnClickTab, which lets a labyrinth go to the background, then
 * TransitionToScreen, which does the same for a battle, then TransitionToScreenDirect, which
 * lights the tab and opens the screen. Without a ScreenChanger the way leads through a change to
 * the "Main" scene. ChangeSelectIcon does all the colouring, and ActivateContent refreshes the
 * locks at each slide in.
 */
#include "Screens/Global/GlobalFooter.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/AutoProgressBackgroundNotice.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Field/FieldBadgeUtil.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Territory/TerritoryBadgeUtil.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

COMPONENT(GlobalFooter)
FIELDS_IN(GlobalFooter, Component, _tabs, _footerCanvas, _fieldAutoProgressBackGroundNotice, _gachaFreeIcon,
          _gachaStepUpEventIcon, _background, _symbolColor, _captionColor, _selectedColor, _stageColor)

namespace {
struct TabTarget {
  ScreenName screen;
  int contentId;
};
// Must keep the order of the INDEX values in the header, since a tab's index picks both its entry
// in _tabs and its target here. NONE stands for a tab without a content to release.
constexpr TabTarget TARGETS[GlobalFooter::TAB_COUNT] = {{ScreenName::Gacha, CONTENT_ID_GACHA},
                                                        {ScreenName::Unit, ContentLock::NONE},
                                                        {ScreenName::Territory, CONTENT_ID_TERRITORY},
                                                        {ScreenName::Field, CONTENT_ID_FIELD},
                                                        {ScreenName::Home, ContentLock::NONE}};
constexpr float SLIDE_SECONDS = 0.2f, SHADOW_HEIGHT = 20;
}  // namespace

// CanvasSetting() may only be called after this has run, as the optional is filled here, with the
// sorting order and layer the canvas has at that moment.
Task<> GlobalFooter::InitAsync() {
  for (int i = 0; i < TAB_COUNT; ++i) _tabs[i].button->OnlyOnClick(this, [this, i] { return OnClickTab(i); });
  SceneContents(ScreenName::Home);
  SetActiveUI(false);
  _fieldAutoProgressBackGroundNotice->ShowAutoProgressAnim(AutoProgressBackgroundNotice::Mode::NONE);
  _canvasSetting.emplace(_footerCanvas, _footerCanvas->sortingOrder, _footerCanvas->sortingLayer);
  co_return;
}
Task<> GlobalFooter::OnClickTab(int index) {
  // A second tap while the first is still under way ends here. It returns before the Finally
  // exists, so it can't clear the flag of the first; that one clears it on every way out, early
  // returns included.
  if (std::exchange(_isLeaving, true)) co_return;
  Finally arrived([this] { _isLeaving = false; });
  if (LabyrinthAPI::HasInstance())
    if (auto labyrinth = LabyrinthAPI::Inst(); labyrinth->CanPlayBackGround && !labyrinth->IsPlayBackGround) {
      // The notice is handed over before the sequence starts, and the screen changes only after
      // the sequence has been awaited.
      labyrinth->AddAutoProgressNotice("GlobalFooter", _fieldAutoProgressBackGroundNotice);
      co_await labyrinth->PlayBackGroundSequence();
    }
  if (index != INDEX_TERRITORY) Common::Inst()->UpdateTotalPower();
  co_await TransitionToScreen(TARGETS[index].screen, _tabs[index].button->object());
}

// ---------------------------------------------------------------- the ways
Task<> GlobalFooter::TransitionToScreen(ScreenName screen, Ptr<SceneObject> tab) {
  // With no launcher, or a battle that is not in the foreground, the change goes straight on. A
  // foreground battle that can't be sent to the background cancels the tap before the chosen tab
  // changes.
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
  // Done before the current screen is compared, so a tap on the tab of the open screen still
  // lights it again, for instance after DeactivateSelectIcon.
  ChangeSelectIcon(tab);
  if (ScreenFlows::Current() == screen) co_return;
  // No changer means that no screen flow can be used from here, so the whole scene is changed
  // instead.
  if (!changer) co_return TransitionTo(screen);
  co_await ScreenFlows::Open(screen, {}, ScreenFlows::How::Single);
}
void GlobalFooter::TransitionTo(ScreenName screen) {
  auto hub = Common::Inst();
  // The wanted screen is stored before the change is asked for, so that it is already there when
  // "Main" starts.
  hub->SceneChanger->SetParam(MainSceneHost::FirstSceneKey, screen);
  FadeHandler::SetupFadeImage(screen, FadeHandler::TRANTION_TYPE_EXECUTE).Forget();
  hub->SceneChanger->ChangeSceneFromLocal("Main", 0.1f, true, true);
  SoundManager::Inst()->PlayButtonSE();
}
// The table only picks the tab to light; the screen opened is the one passed in. Market, for
// example, opens Market with the territory tab lit. The direct way is taken, so no battle is sent
// to the background here.
void GlobalFooter::TransitionToHomeFromBattle(ScreenName screen) {
  static const std::map<ScreenName, int> tabs = {{ScreenName::Home, INDEX_HOME},
                                                 {ScreenName::GiftPack, INDEX_HOME},
                                                 {ScreenName::Field, INDEX_FIELD},
                                                 {ScreenName::Pvp, INDEX_FIELD},
                                                 {ScreenName::PvpHigh, INDEX_FIELD},
                                                 {ScreenName::PvpGlory, INDEX_FIELD},
                                                 {ScreenName::PvpSurvival, INDEX_FIELD},
                                                 {ScreenName::Territory, INDEX_TERRITORY},
                                                 {ScreenName::UnitRankUp, INDEX_TERRITORY},
                                                 {ScreenName::Market, INDEX_TERRITORY},
                                                 {ScreenName::Gacha, INDEX_GACHA},
                                                 {ScreenName::Unit, INDEX_CHARA}};
  auto tab = tabs.find(screen);
  // A screen missing from the table throws instead of lighting a wrong tab, so a new way back from
  // battle needs its entry above.
  if (tab == tabs.end())
    throw std::invalid_argument("no tab leads to " + *NamesOf(screen).Find(int64_t(screen)));
  TransitionToScreenDirect(screen, _tabs[tab->second].button->object()).Forget();
}

// ---------------------------------------------------------------- looks
void GlobalFooter::ChangeSelectIcon(Ptr<SceneObject> node) {
  // With null no tab matches: the ground takes the stage colour, no ImageSelect is shown, and
  // every symbol and caption gets the selected colour. With a tab the ground is white and only
  // that tab gets the selected colour. The grayouts take the same colour as the ground.
  const Color ground = node ? Palette::WHITE : _stageColor;
  _background->color = ground;
  for (auto& tab : _tabs) {
    const bool isSelected = tab.button->object() == node;
    tab.button->object()->Find("ImageSelect")->SetActive(isSelected);
    tab.symbol->color = isSelected || !node ? _selectedColor : _symbolColor;
    tab.caption->color = isSelected || !node ? _selectedColor : _captionColor;
    tab.lock.ImageGrayout->color = ground;
  }
}
// Any other scene name leaves the chosen tab as it was.
void GlobalFooter::ChangeSelectIconBySceneName(const std::string& name) {
  if (name == "Main") SceneContents(ScreenName::Home);
}
// A screen that is no tab's own target, such as Market, changes nothing here.
void GlobalFooter::SceneContents(ScreenName screen) {
  for (int i = 0; i < TAB_COUNT; ++i)
    if (TARGETS[i].screen == screen) ChangeSelectIcon(_tabs[i].button->object());
}
// The running slide is stopped first, or two would move the footer at once. The new one starts
// from the present height, so turning back halfway makes no jump.
void GlobalFooter::SlideTo(float y) {
  _slide.Kill();
  auto rect = Get<Element>();
  _slide = Animate(this, rect->position.y, y, SLIDE_SECONDS, [rect](float at) { rect->position.y = at; });
}
// They stand out above the footer, and would stay in sight when it leaves.
void GlobalFooter::ShowGachaMarks(bool on) { _gachaFreeIcon->alpha = _gachaStepUpEventIcon->alpha = on; }
void GlobalFooter::SlideOutUI() {
  ShowGachaMarks(false);
  // A footer 160 high goes to -160 - 20 = -180, so that the strip of SHADOW_HEIGHT above it is out
  // of sight too. The object stays active.
  SlideTo(-Get<Element>()->height() - SHADOW_HEIGHT);
}
void GlobalFooter::SlideInUI(ScreenName screen) {
  // Invalid is the default and means that the tab is taken from the scene's name.
  if (screen != ScreenName::Invalid)
    SceneContents(screen);
  else
    ChangeSelectIconBySceneName(Common::Inst()->SceneChanger->GetHighPrioritySceneName());
  SetActiveUI(true);
  ShowGachaMarks(true);
  SlideTo(0);
  ActivateContent();
}
// Hides the badge of a locked tab but does not bring it back on release; the badge setters have to
// do that. The click handler is set again at each call, which OnlyOnClick is used for.
void GlobalFooter::ActivateContent() {
  for (int i = 0; i < TAB_COUNT; ++i) {
    const int contentId = TARGETS[i].contentId;
    const bool isLocked = !ContentLock::IsOpen(contentId);
    _tabs[i].lock.ObjContentRelease->SetActive(isLocked);
    _tabs[i].lock.BtnContentRelease->OnlyOnClick(this, [contentId] { ContentLock::Explain(contentId); });
    if (isLocked) _tabs[i].badge->SetActive(false);
  }
}
void GlobalFooter::RegisterContentReleaseLockImageSet() {
  // Just the tabs that have a content id in TARGETS; the other two have NONE and are never
  // registered.
  for (int i : {INDEX_GACHA, INDEX_TERRITORY, INDEX_FIELD})
    Common::Inst()->GlobalMenu()->RegisterContentReleaseLockImageSet(
        TARGETS[i].contentId, _tabs[i].lock.ImageGrayout, _tabs[i].lock.ImageLock);
}

// ---------------------------------------------------------------- marks
void GlobalFooter::UpdateFieldBadge() {
  _tabs[INDEX_FIELD].badge->SetActive(FieldBadgeUtil::ShouldFooterBadge());
}
void GlobalFooter::UpdateTerritoryBadge() {
  _tabs[INDEX_TERRITORY].badge->SetActive(TerritoryBadgeUtil::ShouldFooterBadge());
}
// This switches the object, while ShowGachaMarks sets the alpha. Both must be on for the icon to
// be seen, so a call while the footer is out does not make it appear.
void GlobalFooter::SetGachaFreeIcon(bool on) {
  _gachaFreeIcon->object()->SetActive(on && ContentLock::IsOpen(CONTENT_ID_GACHA));
}
void GlobalFooter::SetGachaStepUpEventIcon(bool on) {
  _gachaStepUpEventIcon->object()->SetActive(on && ContentLock::IsOpen(CONTENT_ID_GACHA));
}
void GlobalFooter::SetGachaPackBadge(bool on) {
  _tabs[INDEX_GACHA].badge->SetActive(on && ContentLock::IsOpen(CONTENT_ID_GACHA));
}
