// The trust of one character: its level and bonus, and where its points come from. Levels that wait to be
// taken are taken here, each with its story.
#pragma once
#include "Screens/TheaterRoom/TrustDisplayData.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class TrustGaugeView;
class UnitTrustDetailConditionIcon;
class UnitTrustStatusParamView;
struct MstUnit;

class UnitTrustDetailSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnLoaded() override;

 private:
  using Icons = std::map<int64_t, Engine::Ptr<UnitTrustDetailConditionIcon>>;  // of what the player owns
  Engine::Task<> OnSetUp(int charaId);
  Engine::Task<> GetCharacterData();
  Engine::Task<> TakeWaitingLevels();
  void ShowCharacter(const MstUnit& first);
  void CreateConditionIcons();
  void ShowTrustStatus();
  void ShowConditions();
  void SetButtons();

  Engine::Ptr<Engine::Image> _background, _imageUnit;
  Engine::Ptr<Engine::Label> _textUnitName, _textTrustLevel, _textCurrentTrustLevel, _textNextTrustLevel;
  Engine::Ptr<TrustGaugeView> _trustGaugeView;
  Engine::Ptr<Engine::Button> _btnTrustLevelInfo, _btnGoToTheaterRoom, _btnBack;
  Engine::Ptr<Engine::SceneObject> _maskGoToTheaterRoom, _badgeGoToTheaterRoom;
  Engine::Ptr<Engine::SceneObject> _rootTrustStatus, _rootNotExistTrust, _rootTrustLevelUpCondition;
  Engine::Ptr<UnitTrustStatusParamView> _currentStatusView, _nextStatusView;
  Engine::Ptr<UnitTrustDetailConditionIcon> _conditionIconTemplate;
  Engine::Ptr<Engine::Label> _textTrustPointJoinUnit, _textTrustPointRankUpUnit, _textTrustPointHasMemory;
  Engine::Ptr<Engine::SceneObject> _rootTrustPointUnitIcon, _rootTrustPointMemory;

  int _characterId = 0, _categoryId = 0;
  APIResult _characterData;
  TrustDisplayData _trustDisplayData;
  Icons _userUnitIcons, _userMemoryIcons;
};
