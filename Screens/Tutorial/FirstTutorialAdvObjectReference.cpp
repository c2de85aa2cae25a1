#include "Screens/Tutorial/FirstTutorialAdvObjectReference.h"

#include "Engine/Engine.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/Unit/UnitListIcon.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using Progress = AppConstData::Tutorial::Progress;
using Found = Ptr<SceneObject>;

namespace {
constexpr const char
    *PARTY_EDIT = "Host/PartyEdit(Clone)/Canvas/Container/",
    *UNIT_DETAIL = "Host/UnitDetail(Clone)/Canvas/Container/",
    *FOOTER = "Common/GlobalCanvasRoot/GlobalCanvas(Clone)/Container/GlobalMenu/GlobalFooter/BG/GroupButton/",
    *STORY = "Common/AdvManager/ADVSystem/ADVSystem(Clone)/ADVUICanvas/PanelScreen",
    *QUEST = "Host/Home(Clone)/HomeScreen/Container/Live/ButtonQuest";

// The parts of a screen are named after the fields that hold them.
Found Part(Found root, std::string_view name) { return root ? root->Find(name) : nullptr; }
Found Footer(Ptr<Button> (GlobalFooter::*button)() const) {
  auto footer = Common::Inst()->GlobalFooter();
  auto found = footer ? ((*footer).*button)() : nullptr;
  return found ? found->object() : nullptr;
}
// The number at the end of "NAME3", from `first` on; -1 when the text is another one.
int IndexAfter(std::string_view text, std::string_view name, int first, int count) {
  if (!text.starts_with(name) || text.size() != name.size() + 1) return -1;
  const int index = text.back() - '0' - first;
  return index >= 0 && index < count ? index : -1;
}
Found ShownIcon(Found screen, int index) {
  if (screen && index >= 0)
    for (auto& icon : screen->GetAll<UnitListIcon>())
      if (index-- == 0) return icon->object();
  return {};
}

Found InPartyEdit(Found screen, std::string path) {
  if (!path.starts_with(PARTY_EDIT)) return {};
  path.erase(0, std::strlen(PARTY_EDIT));
  if (path == "RootUI/RootStart/ButtonStart") return Part(screen, "ButtonStart");
  if (int slot = IndexAfter(path, "RootPlayerUnit/RootUnit", 1, 5); slot >= 0) {
    auto manager = screen ? screen->GetInChildren<PartyEditSceneManager>() : nullptr;
    auto slots = manager ? manager->RootPlayerUnitParts() : nullptr;
    return slots && slot < slots->childCount() ? slots->child(slot) : nullptr;
  }
  const bool isButton = path.ends_with("/Button");
  if (isButton) path.erase(path.size() - 7);
  auto icon = ShownIcon(
      screen, IndexAfter(path, "RootUI/RootUnitList/UIScrollView/Viewport/Content/UnitListIcon_", 0, 5));
  auto button = isButton && icon ? icon->GetInChildren<Button>() : nullptr;
  return button ? button->object() : icon;
}
}  // namespace

AdvObjectReferenceBase::Lookup FirstTutorialAdvObjectReference::GetReference(int tutorialProgress) {
  switch (Progress(tutorialProgress)) {
    case Progress::DemoBattle:
      return [](const Args& args) {
        return InPartyEdit(GetScreenInstanceObj(int(ScreenName::PartyEdit)), GetPath(args));
      };
    case Progress::ReinforceUnit:
      return [](const Args& args) -> Found {
        const auto path = GetPath(args);
        if (path == std::string(FOOTER) + "ButtonUnit") return Footer(&GlobalFooter::ButtonUnit);
        if (path == std::string(STORY) + "/PanelCircleFade/ButtonUnit(Clone)/highlight")
          return Common::Inst()->GlobalFooter()->ObjButtonUnitHighlight();
        if (path ==
            "Host/UnitList(Clone)/Canvas/Container/ListViewArea/UIScreenScrollView/Viewport/Content/"
            "UnitListIcon(Clone)")
          return ShownIcon(GetScreenInstanceObj(int(ScreenName::UnitList)), 0);
        if (path == std::string(UNIT_DETAIL) + "Control/LevelUpControlArea/LevelUpButton")
          return Part(GetScreenInstanceObj(int(ScreenName::UnitDetail)), "_levelUpButton");
        return {};
      };
    case Progress::Equip:
      return [](const Args& args) -> Found {
        const auto path = GetPath(args);
        auto screen = GetScreenInstanceObj(int(ScreenName::UnitDetail));
        const std::string root = UNIT_DETAIL;
        if (path == root + "NavigationTabs/VerticalLayout/ToEquip")
          return Part(screen, "_objTabToEquipButton");
        if (path == root + "EquipView") return Part(screen, "_equipmentView");
        if (path == root + "EquipView/BulkControlButtons/BulkEquipButton")
          return Part(screen, "_equipButton");
        if (path == "Common/GlobalCanvasRoot/GlobalCanvas(Clone)/Container/GlobalMenu/PanelTitle/home")
          return Part(Part(Common::Inst()->GlobalCanvasRoot, "PanelTitle"), "home");
        return {};
      };
    case Progress::HomeLesson:
      return [](const Args& args) -> Found {
        const auto path = GetPath(args);
        auto panel = Part(Common::Inst()->object(), "PanelScreen");
        if (path == STORY) return panel;
        if (path == std::string(STORY) + "/LessonWindow/ButtonTreasure")
          return Part(panel, "_buttonTreasure");
        if (path ==
            "Common/WindowManager/MAIN/AutoBattleWindow(Clone)/ScaleRoot/Window/BaseWindowFrontEX/ButtonType/"
            "type_RichText/ButtonYes") {
          auto window =
              Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, WindowName::AUTO_BATTLE_WINDOW);
          return window ? Part(window->object(), "_buttonYes") : nullptr;
        }
        return {};
      };
    case Progress::Gacha:
      return [](const Args& args) -> Found {
        const auto path = GetPath(args);
        if (path == std::string(FOOTER) + "ButtonGacha") return Footer(&GlobalFooter::ButtonGacha);
        if (path == std::string(STORY) + "/PanelCircleFade/ButtonGacha(Clone)/highlight")
          return Common::Inst()->GlobalFooter()->ObjButtonGachaHighlight();
        if (path == "Host/FirstTutorialGacha(Clone)/Canvas/Container/ButtonDraw")
          return Part(GetScreenInstanceObj(int(ScreenName::FirstTutorialGacha)), "ButtonDraw");
        return {};
      };
    default:
      return {};
  }
}

AdvObjectReferenceBase::Lookup MainStoryTutorialAdvObjectReference::GetReference(int) {
  return [](const Args& args) -> Found {
    static const std::map<std::string, const char*> parts = {{"", "ButtonQuest"},
                                                             {"/ImageStart", "ImageStart"},
                                                             {"/Progress", "ObjProgress"},
                                                             {"/Progress/Area", "ObjArea"},
                                                             {"/Progress/Area/AreaText", "ObjAreaText"},
                                                             {"/Progress/Area/AreaValue", "ObjAreaValue"},
                                                             {"/Progress/Area/Line", "ObjLine"}};
    const auto path = GetPath(args);
    if (!path.starts_with(QUEST)) return {};
    auto part = parts.find(path.substr(std::strlen(QUEST)));
    return part == parts.end() ? nullptr : Part(GetScreenInstanceObj(int(ScreenName::Home)), part->second);
  };
}
std::unique_ptr<AdvObjectReferenceBase> ContentTutorialAdvObjectReferenceProvider::Provide(
    int contentId) const {
  if (contentId != AppConstData::ContentRelease::ContentID::CONTENT_ID_END_OF_FIRST_TUTORIAL) return {};
  return std::make_unique<MainStoryTutorialAdvObjectReference>();
}
