// Lets the player choose one of the backgrounds that they own for the home screen.
#pragma once
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class HomeBgViewItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Btn;
  void SetViewData(const MstHomeBg& bg, bool isLock, bool isSelect);

 private:
  Engine::Ptr<Engine::Image> _bgImage;
  Engine::Ptr<Engine::Label> _titleText, _detailText;
  Engine::Ptr<Engine::SceneObject> _lockObject;
  std::vector<Engine::Ptr<Engine::SceneObject>> _selectObjects;
  // Id of the background whose image was last requested; 0 before the first. `SetViewData`
  // compares against it.
  int _bgId = 0;
};

class HomeBgSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnSelect = std::function<void(const MstHomeBg&)>;
  void Init(int bgId, Table<MstHomeBg> backgrounds, Table<UserHomeBg> owned, OnSelect onSelect);

 private:
  void OnShowItem(Engine::Ptr<Engine::Element> view, int index);
  void Select(int bgId);
  // Looks the id up afresh at each call and gives null when no row has it, as after a deselection.
  // The pointer leads into `_mstHomeBgList`, so it must not outlive that table or a change to it.
  const MstHomeBg* Selected() const { return _mstHomeBgList.Find(&MstHomeBg::home_bg_id, _selectedBgId); }

  Engine::Ptr<HomeBgViewItem> _viewItem;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Button> _okBtn, _cancelBtn;
  Engine::Vector2 _spacing;
  int _columnCount = 1;

  Table<MstHomeBg> _mstHomeBgList;
  Table<UserHomeBg> _userHomeBgList;
  int _selectedBgId = 0;
};
