// The tabs at the bottom of every screen: home, field, territory, idols and recruiting. They also lead back
// from a battle.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Global/UICanvasSettings.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class AutoProgressBackgroundNotice;

class GlobalFooter : public Engine::Component {
 public:
  HAS_FIELDS
  enum { INDEX_GACHA, INDEX_CHARA, INDEX_TERRITORY, INDEX_FIELD, INDEX_HOME, TAB_COUNT };
  struct ContentReleaseObj {  // the cover of a tab that is not released yet
    Engine::Ptr<Engine::SceneObject> ObjContentRelease;
    Engine::Ptr<Engine::Button> BtnContentRelease;
    Engine::Ptr<Engine::Image> ImageGrayout, ImageLock;
    FIELDS(ObjContentRelease, BtnContentRelease, ImageGrayout, ImageLock)
  };

  Engine::Task<> InitAsync();
  void SlideInUI(ScreenName screen = ScreenName::Invalid);
  void SlideOutUI();
  void SetActiveUI(bool isActive) { object()->SetActive(isActive); }

  // ---- marks
  void UpdateFieldBadge();
  void UpdateTerritoryBadge();
  void SetUnitBadge(bool on) { _tabs[INDEX_CHARA].badge->SetActive(on); }
  void SetGachaFreeIcon(bool on);
  void SetGachaStepUpEventIcon(bool on);
  void SetGachaPackBadge(bool on);
  void SetHotelBadge(bool) {}  // the dorm has no mark here

  // ---- which tab is chosen, and which are locked
  // None is chosen in the middle of a live or a labyrinth: then the whole footer is as dark as the stage.
  void ChangeSelectIcon(Engine::Ptr<Engine::SceneObject> tab);
  void DeactivateSelectIcon() { ChangeSelectIcon(nullptr); }
  void ChangeSelectIconBySceneName(const std::string& name);
  void SceneContents(ScreenName screen);
  void ActivateContent();
  void RegisterContentReleaseLockImageSet();

  // ---- the ways to other screens
  void TransitionToHomeFromBattle(ScreenName screen);  // one that belongs to a tab, not any screen
  // Sends a running battle to the background first.
  Engine::Task<> TransitionToScreen(ScreenName screen, Engine::Ptr<Engine::SceneObject> tab);
  Engine::Task<> TransitionToScreenDirect(ScreenName screen, Engine::Ptr<Engine::SceneObject> tab);
  void TransitionTo(ScreenName screen);  // from another scene

  Engine::Ptr<AutoProgressBackgroundNotice> FieldAutoProgressBackGroundNotice() const {
    return _fieldAutoProgressBackGroundNotice;
  }
  Engine::Ptr<Engine::Button> ButtonUnit() const { return _tabs[INDEX_CHARA].button; }
  Engine::Ptr<Engine::Button> ButtonGacha() const { return _tabs[INDEX_GACHA].button; }
  Engine::Ptr<Engine::SceneObject> ObjButtonUnitHighlight() const { return _tabs[INDEX_CHARA].highlight; }
  Engine::Ptr<Engine::SceneObject> ObjButtonGachaHighlight() const { return _tabs[INDEX_GACHA].highlight; }
  UICanvasSettings& CanvasSetting() { return *_canvasSetting; }

 private:
  struct Tab {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::Label> symbol, caption;
    Engine::Ptr<Engine::SceneObject> badge, highlight;
    ContentReleaseObj lock;
    FIELDS(button, symbol, caption, badge, highlight, lock)
  };
  Engine::Task<> OnClickTab(int index);
  void SlideTo(float y);
  void ShowGachaMarks(bool on);

  std::vector<Tab> _tabs;
  Engine::Ptr<Engine::Canvas> _footerCanvas;
  Engine::Ptr<AutoProgressBackgroundNotice> _fieldAutoProgressBackGroundNotice;
  Engine::Ptr<Engine::CanvasGroup> _gachaFreeIcon, _gachaStepUpEventIcon;
  Engine::Ptr<Engine::Image> _background;
  Engine::Color _symbolColor, _captionColor, _selectedColor, _stageColor;
  std::optional<UICanvasSettings> _canvasSetting;
  Engine::Tween _slide;
  bool _isLeaving = false;  // a tab was tapped, and its change has not begun yet
};
