// Lets the player arrange the home screen: how many idols stand there, who they are, and before which
// background. Whoever has opened it saves the choice and closes it.
#pragma once
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/VantorWindow.h"

class HomeUnitSettingPage;
class ToggleTab;

struct HomeSettingData {
  std::vector<int> UnitIds;  // by place: an idol, -1 for any, 0 for nobody
  int DistanceMode = 0, BgId = 0;
  static std::string GetHomeUnitIdToString(const std::vector<int>& ids) { return Engine::Join(",", ids); }
};

class HomeSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnSave = Engine::Action<HomeSettingData, Engine::Ptr<HomeSettingWindow>>;
  void Init(OnSave onSave) { _onSave = std::move(onSave); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void InitPageView();
  void SetPageView(int distanceMode);
  HomeUnitSettingPage& ShownPage() const;
  void SetUnit(int slotIndex, int unitId);  // on every page that has this place
  void ChooseUnit(int slotIndex, int unitId);
  void ChooseBg();
  void SetBg(int bgId, std::string address);
  void OpenGraphicsSetting();
  void UpdateLock();
  void OnDecide();

  Engine::Ptr<ToggleTab> _tab;
  std::vector<Engine::Ptr<HomeUnitSettingPage>> _unitSettingPages;  // by distance
  Engine::Ptr<Engine::Button> _graphicsConfigButton, _homeBgSettingButton, _onDecideButton, _onCancelButton;
  Engine::Ptr<Engine::Image> _bgImage;

  UserHomeSetting _userHomeSettingData;
  Table<MstHomeBg> _mstHomeBgList;
  Table<UserHomeBg> _userHomeBgList;
  int _settingBgId = 1;
  OnSave _onSave;
};
