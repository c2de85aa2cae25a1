// The map with its positions and buttons. It opens what a position offers, and tells what the player chose.
#pragma once
#include "Screens/Galge/Data/GalgeEventData.h"
#include "Screens/Galge/Map/GalgeSelectViewItemData.h"

// Declares the map as a view that takes position data in and gives the player's choices out as
// events. The owner first creates the items, then refreshes them as the day changes, and calls
// PlayEvent for the event to be opened.
class GalgeSelectViewItem;

class GalgeMainView : public Engine::Component {
 public:
  HAS_FIELDS
  using Positions = std::vector<GalgeSelectViewItemData>;
  // Each tells the position.
  Engine::Event<int> OnClickButtonPosView, OnDecideWindowEvent, OnPlayADVEvent, OnReadyBattleEvent;
  Engine::Event<int, int> OnSelectCatalystEvent;                   // the catalyst, and the position
  Engine::Event<std::optional<GalgeEventData>> OnOpenEventWindow;  // none when it has closed
  // This and the three getters below hand out the button's own event, so a listener subscribes to
  // the button directly, and _btnReturn must be set by then.
  Engine::Event<>& OnClickReturnButton() const { return _btnReturn->clicked; }
  Engine::Event<>& OnClickCatalystConfirmButton() const { return _catalystConfirmButton->clicked; }
  Engine::Event<>& OnClickUnitConfirmButton() const { return _unitConfirmButton->clicked; }
  Engine::Event<>& OnClickEventResetButton() const { return _resetButton->clicked; }

  void SetBg(Engine::Picture sprite) { _imgBg->sprite = std::move(sprite); }
  // Creates one item for each position, so call it once for a map and use UpdateSelectViewList
  // afterwards.
  void InitSelectViewList(const Positions& positions);
  void UpdateSelectViewList(const Positions& positions);
  void PlayEvent(const GalgeEventData& data);

 private:
  void ShowEventConfirmWindow(const GalgeEventData& data, const char* decision, std::string message);
  void ShowEnemyInfoWindow(const GalgeEventData& data);
  void ShowCatalystSelectWindow(const GalgeEventData& data);
  void PlayScene(const GalgeEventData& data);
  Engine::Action<> Telling(Engine::Event<int>& event, int posId);
  Engine::Action<> TellingOfWindow(std::optional<GalgeEventData> data);

  Engine::Ptr<Engine::Button> _btnReturn, _catalystConfirmButton, _unitConfirmButton, _resetButton;
  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<Engine::SceneObject> _viewItemRoot, _grayOutImage;
  Engine::Ptr<GalgeSelectViewItem> _viewItem;
  // Filled by InitSelectViewList. A position that is not in here is skipped by updates.
  Engine::Map<int, Engine::Ptr<GalgeSelectViewItem>> _viewItems;  // by position
};
