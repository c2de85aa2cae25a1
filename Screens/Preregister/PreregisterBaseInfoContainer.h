// The head of the top screen: the logo, the campaign's level with the way to the next, and the topics'
// banner.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"

class PreregisterSceneManager;
struct PreregisterData;

class PreregisterBaseInfoContainer : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* KEY_PREREGISTER_TOPIC_READ_LIST =
      "PreregisterBaseInfoContainer.ReadTopiclList";
  Engine::Task<> InitAsync(Engine::Ptr<PreregisterSceneManager> manager);
  void UpdateContainer(const PreregisterData& data);

 private:
  void ShowLevel(const PreregisterData& data);
  void ShowBannerBagdeIfNotRead(const std::vector<MstPreregisterTopic>& topics);
  void SetReadTopic(const std::vector<MstPreregisterTopic>& topics);

  std::string _spTitleGeneral;  // its address
  Engine::Ptr<Engine::Image> _imgTitleLogo, _gaugeLevel;
  Engine::Ptr<Engine::Button> _buttonBunner, _buttonPlayerLevelUpReward;
  Engine::Ptr<Engine::SceneObject> _objBannerBadge, _objNextLv, _imageLvMax;
  Engine::Ptr<Engine::Label> _textLv, _textNextLv;
};
