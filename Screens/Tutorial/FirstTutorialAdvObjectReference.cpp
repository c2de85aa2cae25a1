#include "Screens/Tutorial/FirstTutorialAdvObjectReference.h"

#include "Libraries/Orrel/Utils/ButtonOrrel.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Adv/CustomScriptEngineADV.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Screens/Unit/Detail/UnitDetailSceneComponents.h"
#include "Screens/Unit/Equipment/UnitBulkEquipButtonView.h"
#include "Screens/Unit/Equipment/UnitEquipmentView.h"
#include "Screens/Unit/LevelUp/UnitLevelUpControlView.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
using Paths = AdvObjectReferenceBase::Table;

namespace {
const std::string GLOBAL_MENU = "Common/GlobalCanvasRoot/GlobalCanvas(Clone)/Container/GlobalMenu/";
const std::string FOOTER = GLOBAL_MENU + "GlobalFooter/BG/GroupButton/";
const std::string STORY = "Common/AdvManager/ADVSystem/ADVSystem(Clone)/ADVUICanvas/PanelScreen";
const std::string UNIT_DETAIL = "Host/UnitDetail(Clone)/Canvas/Container/";

// ---- where a row begins its search
template <class T, ScreenName screen>
Ptr<T> On() {
  return TutorialScreens::Find<T>(screen);
}
constexpr auto PartyEdit = On<PartyEditSceneManager, ScreenName::PartyEdit>;
constexpr auto UnitDetail = On<UnitDetailSceneComponents, ScreenName::UnitDetail>;
Ptr<GlobalFooter> Footer() { return Common::Inst()->GlobalFooter(); }
Ptr<GlobalMenu> Menu() { return Common::Inst()->GlobalMenu(); }
Ptr<CustomScriptEngineADV> Story() {
  return Common::Inst()->AdvManager->object()->GetInChildren<CustomScriptEngineADV>();
}
Ptr<HomeLessonWindowView> LessonInStory() {
  return Common::Inst()->AdvManager->object()->GetInChildren<HomeLessonWindowView>();
}
Ptr<AutoBattleWindow> IdleRewards() {
  return Common::Inst()
      ->WindowManager->GetWindow(LayerName::MAIN, WindowName::AUTO_BATTLE_WINDOW)
      .As<AutoBattleWindow>();
}

Ptr<SceneObject> ShownIcon(Ptr<SceneObject> list, int index) {
  const auto icons = list ? list->GetAll<UnitListIcon>() : std::vector<Ptr<UnitListIcon>>{};
  return index < int(icons.size()) ? icons[index]->object() : nullptr;
}

// ---- the tables
Paths PartyEditTable() {
  const std::string root = "Host/PartyEdit(Clone)/Canvas/Container/";
  Paths table;
  table.Add(root + "RootUI/RootStart/ButtonStart", PartyEdit, &PartyEditSceneManager::ButtonStart);
  for (int i = 0; i < PartyEditSceneManager::PARTY_UNIT_MAX; ++i) {
    const std::string path =
        Format("{0}RootUI/RootUnitList/UIScrollView/Viewport/Content/UnitListIcon_{1}", root, i);
    auto icon = [i](PartyEditSceneManager& screen) { return ShownIcon(screen.GridLayout(), i); };
    table.Add(path, PartyEdit, icon);
    table.Add(path + "/Button", PartyEdit, [icon](PartyEditSceneManager& screen) {
      return icon(screen) ? icon(screen)->GetInChildren<Button>() : nullptr;
    });
    table.Add(Format("{0}RootPlayerUnit/RootUnit{1}", root, i + 1), PartyEdit,
              [i](PartyEditSceneManager& screen) { return screen.RootPlayerUnitParts()->child(i); });
  }
  return table;
}

Paths ReinforcementTable() {
  Paths table;
  table.Add(FOOTER + "ButtonUnit", Footer, &GlobalFooter::ButtonUnit);
  table.Add(STORY + "/PanelCircleFade/ButtonUnit(Clone)/highlight", Footer,
            &GlobalFooter::ObjButtonUnitHighlight);
  table.Add(
      "Host/UnitList(Clone)/Canvas/Container/ListViewArea/UIScreenScrollView/Viewport/Content/"
      "UnitListIcon(Clone)",
      [] { return TutorialScreens::Root(ScreenName::UnitList); },
      [](SceneObject& screen) { return ShownIcon(&screen, 0); });
  table.Add(UNIT_DETAIL + "Control/LevelUpControlArea/LevelUpButton", UnitDetail,
            [](UnitDetailSceneComponents& screen) { return screen.LevelUpControlView()->LevelUpButton(); });
  return table;
}

Paths EquipmentTable() {
  Paths table;
  table.Add(UNIT_DETAIL + "NavigationTabs/VerticalLayout/ToEquip", UnitDetail,
            &UnitDetailSceneComponents::ObjTabToEquipButton);
  table.Add(UNIT_DETAIL + "EquipView", UnitDetail, &UnitDetailSceneComponents::EquipmentView);
  table.Add(UNIT_DETAIL + "EquipView/BulkControlButtons/BulkEquipButton", UnitDetail,
            [](UnitDetailSceneComponents& screen) { return screen.BulkEquipButtonView()->EquipButton(); });
  table.Add(GLOBAL_MENU + "PanelTitle/home", Menu,
            [](GlobalMenu& menu) { return menu.panelTitleView->HomeButton(); });
  return table;
}

Paths LessonTable() {
  Paths table;
  table.Add(STORY, Story, &CustomScriptEngineADV::ObjUIPanel);
  table.Add(STORY + "/LessonWindow/ButtonTreasure", LessonInStory, &HomeLessonWindowView::ButtonTreasure);
  table.Add(
      "Common/WindowManager/MAIN/AutoBattleWindow(Clone)/ScaleRoot/Window/BaseWindowFrontEX/ButtonType/"
      "type_RichText/ButtonYes",
      IdleRewards, &AutoBattleWindow::ButtonYes);
  return table;
}

Paths GachaTable() {
  Paths table;
  table.Add(FOOTER + "ButtonGacha", Footer, &GlobalFooter::ButtonGacha);
  table.Add(STORY + "/PanelCircleFade/ButtonGacha(Clone)/highlight", Footer,
            &GlobalFooter::ObjButtonGachaHighlight);
  table.Add("Host/FirstTutorialGacha(Clone)/Canvas/Container/ButtonDraw",
            On<FirstTutorialGachaSceneManager, ScreenName::FirstTutorialGacha>,
            &FirstTutorialGachaSceneManager::BtnDraw);
  return table;
}
}  // namespace

AdvObjectReferenceBase::Lookup FirstTutorialAdvObjectReference::GetReference(int tutorialProgress) {
  using AppConstData::Tutorial::Progress;
  switch (Progress(tutorialProgress)) {
    case Progress::DemoBattle:
      return PartyEditTable();
    case Progress::ReinforceUnit:
      return ReinforcementTable();
    case Progress::Equip:
      return EquipmentTable();
    case Progress::HomeLesson:
      return LessonTable();
    case Progress::Gacha:
      return GachaTable();
    default:
      return {};
  }
}
