// The row of the stories' cards.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Galge/Top/GalgeTopItemViewData.h"

class GalgeTopItemView;

class GalgeTopView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnClickItem;  // the id of a story that can be played
  Engine::Event<>& OnClickReturnButton() const { return _buttonReturn->clicked; }
  Engine::Event<>& OnClickToTheaterRoom() const { return _buttonTheaterRoom->clicked; }

  void SetBg(Engine::Picture sprite) { _imageBg->sprite = std::move(sprite); }
  void CreateGalgeSelectItems(const std::vector<GalgeTopItemViewData>& viewDatas, int selectIndex);

 private:
  Engine::Ptr<GalgeTopItemView> _itemTemplate;
  Engine::Ptr<Engine::Button> _buttonReturn, _buttonTheaterRoom;
  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<Engine::ScrollView> _scrollView;
  std::vector<Engine::Ptr<GalgeTopItemView>> _items;
};
