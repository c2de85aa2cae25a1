// The banner of one dungeon in the list.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

class DungeonEventBannerController : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Set(MstDungeon mstDungeon, bool isShowBadge, Engine::Action<int> onClickAction);
  int DungeonId() const { return _dungeonId; }
  void SetSelectButton(bool isOn) { _imageButtonOn->SetActive(isOn); }

 private:
  Engine::Ptr<Engine::Image> _imgBanner;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::Button> _btnBanner;
  Engine::Ptr<Engine::SceneObject> _objAttention, _imageButtonOn;
  int _dungeonId = 0;
};
