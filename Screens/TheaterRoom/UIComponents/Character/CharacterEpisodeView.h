// The page of one character: herself in each of her costumes, her trust, and four tabs of what there is to
// read and hear. The tab stays chosen from one set-up to the next.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCharacterData.h"

class CharacterEpisodeListView;
class CharacterEpisodeProfileView;
class CharacterEpisodeVoiceListView;
class ToggleTab;
class TrustGaugeView;
class UnitEpisodeView;
class UnitVisualView;

struct MstCharacter;

class CharacterEpisodeView : public Engine::Component {
 public:
  HAS_FIELDS
  enum Tab { Unit, EPISODE, VOICE, PROFILE };
  static constexpr const char* UNIT_SIGN_PATH = "Icon/sign/unit_sign_{0:D3}.png";

  void Init(int showUnitId, const EpisodeCharacterData& data,
            Engine::Action<EpisodeInGeneric> onClickEpisode);
  void Refresh() {
    _currentTabIndex = Unit;
    _unitIds.clear();
  }

 private:
  void Construct();
  void ShowName(const MstCharacter& character);
  void ShowTrust(const MstCharacter& character, const TrustDisplayData& trust);
  void ShowUnits(int charaId, int showUnitId);
  void StepUnit(int step);

  Engine::Ptr<Engine::Label> _textFurigana, _textCharaName, _textCv, _textTrustLevel;
  Engine::Ptr<Engine::Image> _imageCampBg, _imageCharaNameBg, _imageSign;
  Engine::Ptr<TrustGaugeView> _trustGaugeView;
  Engine::Ptr<Engine::Button> _btnTrustDetailView, _btnSwitchUnitLeft, _btnSwitchUnitRight;
  Engine::Ptr<Engine::SceneObject> _maskBtnTrustDetailView, _badgeUnit, _badgeTrust;
  Engine::Ptr<UnitVisualView> _charaPuppet;
  Engine::Ptr<UnitEpisodeView> _unitListView;
  Engine::Ptr<CharacterEpisodeListView> _episodeListView;
  Engine::Ptr<CharacterEpisodeVoiceListView> _voiceListView;
  Engine::Ptr<CharacterEpisodeProfileView> _profileView;
  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<int> _unitIds;
  int _currentTabIndex = Unit, _currentUnitIndex = 0;
  bool _isInitialized = false;
};
