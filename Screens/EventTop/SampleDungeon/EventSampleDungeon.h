// The page that presents trial idols, one to a tab, each with her dungeon, her rental, her gacha and rewards.
#pragma once
#include "Screens/Badge/Badge.h"
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/SampleDungeon/MstEventSampleUnit_Extension.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserDungeon.h"

class EventTopLimitTime;
class ToggleTab;

class EventTopContents14Toggle : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Toggle> Tab;
  Engine::Ptr<Engine::Label> ToggleName;
  Engine::Ptr<Engine::SceneObject> Badge;
};

class EventSampleDungeon : public EventContentsBase {
 public:
  HAS_FIELDS
  static constexpr const char *PAGE_SELECT_CASH_KEY = "8b6a331ae4fa53d69d64921fe682050c",
                              *TAB_SELECT_KEY = "unit_tab_select";
  void Init() override;

 protected:
  void OnCreate() override;

 private:
  enum ContentButtonEnum { SampleDungeon, SampleUnit, Gacha, Reward, Max };
  using Idol = MstEventSampleUnit_Extension;

  void SetAPIResult(const APIResult& reply);
  void BuildTabs();
  int TakeRememberedTab() const;
  const Idol* Selected() const;  // none when all have ended
  bool IsOn(ContentButtonEnum button) const;
  bool IsOwned() const;
  void UpdateUI();
  void UpdateButtons();
  bool Admit(ContentButtonEnum button);  // tells the player why not

  void OnSampleDungeon();
  void OnSampleUnit();
  void OnRented(const APIResult& reply);
  void OnGacha();
  void OnUnitInfo();
  void OnShopPascue();
  void EnterDungeon(const MstDungeon& dungeon, const Idol& idol);
  Engine::Task<> CloseDungeon(int dungeonId, bool isInProgress);

  std::vector<Engine::Ptr<Engine::Button>> _contentButton;
  std::vector<Engine::Ptr<Engine::SceneObject>> _contentMask;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<EventTopContents14Toggle> _toggleTemplate;
  Engine::Ptr<Engine::Button> _unitInfo, _shopBtnPascue, _exchangeBtnPascue;
  Engine::Ptr<Engine::Image> _imgUnit;
  Engine::Ptr<Engine::Label> _trialState;
  Engine::Ptr<EventTopLimitTime> _objLimitTime;
  Engine::Ptr<Engine::SceneObject> _rewardBadge, _sampleDungeonBadge, _objCleared, _shopMaskPascue,
      _viewTypeCommon, _viewTypePascue;

  std::vector<Idol> _mstEventSampleUnitList;
  ViewPool<EventTopContents14Toggle> _toggleList;
  Table<MstDungeon> _mstDungeonList;
  Table<UserAllDungeon> _userAllDungeonList;
  DungeonRewardLists _dungeonRewards;
};
