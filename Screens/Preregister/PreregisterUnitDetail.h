// The profile of a campaign idol, over everything else. With arrows it leads through all of them and their
// dresses.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"

class GlobalPanelTitleView;
class PreregisterUnitPuppetView;
class UnitListIcon;

class PreregisterUnitDetail : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<MstPreregisterCharacter> characters, int unitId, bool isArrow,
            Engine::Action<> onClose);
  Engine::Task<> Close();

 private:
  void SwitchShowChara(int direction);
  void UpdateView(int unitId);
  void CreateDressIcons();
  void SwitchShowUnit(int unitId);
  Engine::Task<> PlayVoice();
  const MstPreregisterCharacter& Character() const { return _mstPreregisterCharacters[_currentCharaIndex]; }

  Engine::Ptr<GlobalPanelTitleView> _panelTitleView;
  Engine::Ptr<PreregisterUnitPuppetView> _puppetView;
  Engine::Ptr<Engine::SceneObject> _rootUnitIcons;
  Engine::Ptr<Engine::Image> _imgUnit, _imgProfileFrame;
  Engine::Ptr<Engine::Label> _textFurigana, _textName, _textDressName, _textBirth, _textHeight, _textCamp,
      _textLike, _textDisLike, _textWord;
  Engine::Ptr<Engine::Button> _btnBack, _btnVoice, _btnNextUnit, _btnBackUnit;

  std::vector<MstPreregisterCharacter> _mstPreregisterCharacters;
  size_t _currentCharaIndex = 0, _nextCharaVoiceIndex = 0;
  int _currentUnitId = 0;
  Engine::Action<> _onClose;
};
