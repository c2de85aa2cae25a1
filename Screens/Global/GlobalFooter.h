// The tabs at the bottom of every screen: home, field, territory, recruiting and idols. They also lead back
// from a battle.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class AutoProgressBackgroundNotice;

// Sorting that others may change for a while.
class UICanvasSettings {
 public:
  UICanvasSettings(Engine::Ptr<Engine::Canvas> canvas, int sortOrderId, int sortLayerId)
      : _initSortOrderId(sortOrderId), _initSortLayerId(sortLayerId), _canvas(canvas) {}
  // With `isOverrideDefaultData` the first values come back, whatever is asked for.
  void SetCanvasSorting(int sortLayerId, int sortingOrder, bool isOverrideDefaultData) {
    _canvas->sortingLayer = isOverrideDefaultData ? _initSortLayerId : sortLayerId;
    _canvas->sortingOrder = isOverrideDefaultData ? _initSortOrderId : sortingOrder;
  }

 private:
  int _initSortOrderId, _initSortLayerId;
  Engine::Ptr<Engine::Canvas> _canvas;
};

class GlobalFooter : public Engine::Component {
 public:
  enum { INDEX_GACHA, INDEX_CHARA, INDEX_TERRITORY, INDEX_FIELD, INDEX_HOME, TAB_COUNT };
  struct ContentReleaseObj {
    Engine::Ptr<Engine::SceneObject> ObjContentRelease;
    Engine::Ptr<Engine::Button> BtnContentRelease;
    Engine::Ptr<Engine::Image> ImageGrayout, ImageLock;
  };

  Engine::Task<> InitAsync();
  void TransitionToHomeFromBattle(ScreenName screen);  // home or one of the other tabs, not any screen
  void SlideInUI(ScreenName screen = ScreenName::Invalid);
  void SlideOutUI();
  void SetActiveUI(bool isActive) { object()->SetActive(isActive); }

  void UpdateFieldBadge(), UpdateTerritoryBadge();
  void SetUnitBadge(bool on) { _tabs[INDEX_CHARA].badge->SetActive(on); }
  void SetGachaFreeIcon(bool on), SetGachaStepUpEventIcon(bool on), SetGachaPackBadge(bool on);
  void SetHotelBadge(bool) {}  // the dorm has no mark here

  void ChangeSelectIcon(Engine::Ptr<Engine::SceneObject> tab);
  void DeactivateSelectIcon() { ChangeSelectIcon(nullptr); }
  void ChangeSelectIconBySceneName(const std::string& name) {
    if (name == "Main") SceneContents(ScreenName::Home);
  }
  void SceneContents(ScreenName screen);
  void ActivateContent();
  void RegisterContentReleaseLockImageSet();

  Engine::Task<> TransitionToScreen(ScreenName screen, Engine::Ptr<Engine::SceneObject> tab);
  Engine::Task<> TransitionToScreenDirect(ScreenName screen, Engine::Ptr<Engine::SceneObject> tab);
  void TransitionTo(ScreenName screen);

  // Opens a screen over the present ones. One that is not there yet is named instead.
  static Engine::Task<> OpenStacked(ScreenName screen, SceneParameters parameters = {});
  static bool CanShow(ScreenName screen);

  Engine::Ptr<AutoProgressBackgroundNotice> FieldAutoProgressBackGroundNotice() const { return _fieldNotice; }
  Engine::Ptr<Engine::Button> ButtonUnit() const { return _tabs[INDEX_CHARA].button; }
  Engine::Ptr<Engine::Button> ButtonGacha() const { return _tabs[INDEX_GACHA].button; }
  Engine::Ptr<Engine::SceneObject> ObjButtonUnitHighlight() const { return _tabs[INDEX_CHARA].highlight; }
  Engine::Ptr<Engine::SceneObject> ObjButtonGachaHighlight() const { return _tabs[INDEX_GACHA].highlight; }
  UICanvasSettings& CanvasSetting() { return *_canvasSetting; }

  static Engine::Ptr<GlobalFooter> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  struct Tab {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::SceneObject> badge, highlight;
    ContentReleaseObj lock;
  };
  void SlideTo(float y);
  void ShowMarks(bool on);
  std::vector<Tab> _tabs;
  Engine::Ptr<Engine::Canvas> _footerCanvas;
  Engine::Ptr<AutoProgressBackgroundNotice> _fieldNotice;
  Engine::Ptr<Engine::SceneObject> _gachaFreeIcon, _gachaStepUpEventIcon, _activeFooterButton;
  std::unique_ptr<UICanvasSettings> _canvasSetting;
  Engine::Tween _slide;
};
