#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeView.h"

#include "Screens/TheaterRoom/TrustGaugeView.h"
#include "Screens/TheaterRoom/UIComponents/Character/CampPictures.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeListView.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeProfileView.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeVoiceListView.h"
#include "Screens/TheaterRoom/UIComponents/Character/UnitEpisodeView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(CharacterEpisodeView)
FIELDS_IN(CharacterEpisodeView, Component, _textFurigana, _textCharaName, _textCv, _textTrustLevel,
          _imageCampBg, _imageCharaNameBg, _imageSign, _trustGaugeView, _btnTrustDetailView,
          _btnSwitchUnitLeft, _btnSwitchUnitRight, _maskBtnTrustDetailView, _badgeUnit, _badgeTrust,
          _charaPuppet, _unitListView, _episodeListView, _voiceListView, _profileView, _toggleTab)

static constexpr uint8_t NAME_ALPHA = 191;
static constexpr Color CAMP_NAME_BG_COLOR[] = {{255, 77, 173, NAME_ALPHA}, {255, 77, 77, NAME_ALPHA},
                                               {255, 140, 7, NAME_ALPHA},  {77, 211, 255, NAME_ALPHA},
                                               {255, 200, 0, NAME_ALPHA},  {160, 70, 255, NAME_ALPHA},
                                               {170, 200, 220, NAME_ALPHA}};

void CharacterEpisodeView::Init(int showUnitId, const EpisodeCharacterData& data,
                                Action<EpisodeInGeneric> onClickEpisode) {
  if (!std::exchange(_isInitialized, true)) Construct();
  const int charaId = data.CharacterId;
  if (auto* character = MasterData::Inst().MstCharacterDict.Find(charaId)) {
    ShowName(*character);
    ShowTrust(*character, data.TrustDisplayData);
    _profileView->Init(*character);
  }
  ShowUnits(charaId, showUnitId);
  _toggleTab->ChangeTabIndex(_currentTabIndex);
  _episodeListView->Init(data.EpisodeDetailList, onClickEpisode);
  _unitListView->Init(charaId, data.UnitDataList, onClickEpisode);
  _voiceListView->Init(charaId, data.VoiceDataList);
  _badgeUnit->SetActive(std::ranges::any_of(data.UnitDataList, &EpisodeInGeneric::IsNew));
  _badgeTrust->SetActive(std::ranges::any_of(data.EpisodeDetailList, &EpisodeInCharacter::IsNew));
}
void CharacterEpisodeView::Construct() {
  _charaPuppet->Construct(true, false);
  _toggleTab->SetContents({_unitListView->object(), _episodeListView->object(), _voiceListView->object(),
                           _profileView->object()});
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = [this](int index) { _currentTabIndex = index; };
  _btnSwitchUnitLeft->OnlyOnClick(this, [this] { StepUnit(-1); });
  _btnSwitchUnitRight->OnlyOnClick(this, [this] { StepUnit(1); });
}

void CharacterEpisodeView::ShowName(const MstCharacter& character) {
  _textFurigana->text = character.furigana;
  _textCharaName->text = character.short_name;
  _textCv->text = "cv." + character.cv;
  CampPictures::ShowBackground(_imageCampBg, character.camp_id);
  if (const size_t camp = character.camp_id - 1; camp < std::size(CAMP_NAME_BG_COLOR))
    _imageCharaNameBg->color = CAMP_NAME_BG_COLOR[camp];
  ImageAttach::Load(_imageSign, ImageAttach::Hide::OBJECT, Format(UNIT_SIGN_PATH, character.character_id));
}
void CharacterEpisodeView::ShowTrust(const MstCharacter& character, const TrustDisplayData& trust) {
  const bool isGuest = CampPictures::IsGuest(character.camp_id);
  _textTrustLevel->text = isGuest ? "-" : std::to_string(trust.UserCharacter.trust_level);
  _trustGaugeView->SetGauge(isGuest ? nullptr : &trust.UserCharacter, &trust.MstEpisodeTrustLevelNext);
  _maskBtnTrustDetailView->SetActive(isGuest);
  _btnTrustDetailView->interactable = !isGuest;
  _btnTrustDetailView->OnlyOnClick(this, [charaId = character.character_id] {
    return ScreenFlows::Open(ScreenName::UnitTrustDetail, {{"CharacterId", charaId}});
  });
}

void CharacterEpisodeView::ShowUnits(int charaId, int showUnitId) {
  const int shown = _unitIds.empty() ? 0 : _unitIds[_currentUnitIndex];
  _unitIds.clear();
  _currentUnitIndex = 0;
  for (auto& unit : MasterData::Inst().MASTER_UNIT_LIST.All(&MstUnit::character_id, charaId)) {
    if (!unit.IsReleaseAndNotEnemy()) continue;
    if (unit.unit_id == showUnitId) _currentUnitIndex = int(_unitIds.size());
    _unitIds.push_back(unit.unit_id);
  }
  _btnSwitchUnitLeft->interactable = _btnSwitchUnitRight->interactable = _unitIds.size() > 1;
  const bool isThere = _charaPuppet->Puppet()->object()->active();
  if (isThere && !_unitIds.empty() && _unitIds[_currentUnitIndex] == shown) return;  // she would vanish
  _charaPuppet->Hide();
  if (!_unitIds.empty()) _charaPuppet->Show(_unitIds[_currentUnitIndex]);
}
void CharacterEpisodeView::StepUnit(int step) {
  const int count = int(_unitIds.size());
  _currentUnitIndex = (_currentUnitIndex + step + count) % count;
  _charaPuppet->Show(_unitIds[_currentUnitIndex]);
}
