// The plain pages: idols for gems or tickets, and for friend points. The featured idols take turns on them.
#pragma once
#include "Screens/Gacha/GachaPageBase.h"

// Presents one featured idol: grade, costume, label, name.
class GachaUnitInfoView : public Engine::Component {
 public:
  void SetUnitInfo(int unitId, int unitRank);
  static Engine::Ptr<GachaUnitInfoView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::Label> _rarity, _dressNameText, _unitName;
  Engine::Ptr<Engine::Image> _campIcon, _illust;
};

// Fades from one featured idol to the next.
class GachaTransitionController : public Engine::Component {
 public:
  // Call it before PlayTransition, which takes the count once; a shorter list set during a run
  // could leave the index past its end.
  void Construct(std::vector<int> pickUpUnitIds) { _showUnitIdArray = std::move(pickUpUnitIds); }
  // Runs until it is cancelled, or returns at once when there are no idols.
  Engine::Task<> PlayTransition(Engine::Token token, int startIndex = 0);
  void Dispose() { _cts.Cancel(); }
  // Fires at the start of each turn, before the wait, and again and again for a lone idol.
  Engine::Event<int> shown;  // the idol
  static Engine::Ptr<GachaTransitionController> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  // One layer of the slideshow. Its canvas fades the ground and the idol together.
  struct TransitionViewData {
    Engine::Ptr<Engine::CanvasGroup> Canvas;
    Engine::Ptr<GachaUnitInfoView> UnitInfoView;
    Engine::Ptr<Engine::Image> BgImage;
  };
  void Show(const TransitionViewData& view, int index);
  // Between fades _currentView shows the idol at _currentIndex and _beforeView is transparent.
  TransitionViewData _currentView, _beforeView;
  // In seconds of real time, so a turn takes about 5.8 s.
  float _waitTime = 5, _fadeTime = 0.8f;
  std::vector<int> _showUnitIdArray;
  int _currentIndex = 0;
  Engine::CancelSource _cts;
};

class GachaPageNormal : public GachaPageBase {
 public:
  void Dispose() override { _transitionController->Dispose(); }
  Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID) override;
  void UpdateUI() override;
  // The page comes with its widgets but without contents; Init must follow.
  static Engine::Ptr<GachaPageNormal> Build(Engine::Ptr<Engine::SceneObject> parent) {
    return Fill(SceneFor(parent)->Add<GachaPageNormal>());
  }

 protected:
  static Engine::Ptr<Engine::SceneObject> SceneFor(Engine::Ptr<Engine::SceneObject> parent);
  // A template, so that Build of a derived page gets back a Ptr of its own type.
  template <class Page>
  static Engine::Ptr<Page> Fill(Engine::Ptr<Page> page) {
    page->FillPage();
    return page;
  }
  void FillPage();

 private:
  Engine::Task<> SetUpHeader();
  Engine::Ptr<Engine::Button> _buttonProbability;
  Engine::Ptr<Engine::Label> _textGachaTitle, _textGachaDetail;
  Engine::Ptr<GachaTransitionController> _transitionController;
};

class GachaPageFriendPoint : public GachaPageNormal {  // without a bonus gauge
 public:
  // Hides the inherited Build, which would make a GachaPageNormal instead.
  static Engine::Ptr<GachaPageFriendPoint> Build(Engine::Ptr<Engine::SceneObject> parent) {
    return Fill(SceneFor(parent)->Add<GachaPageFriendPoint>());
  }
};
