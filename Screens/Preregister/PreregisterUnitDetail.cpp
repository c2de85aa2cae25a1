#include "Screens/Preregister/PreregisterUnitDetail.h"

#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Preregister/PreregisterUnitPuppetView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

COMPONENT(PreregisterUnitDetail)
FIELDS_IN(PreregisterUnitDetail, Component, _panelTitleView, _puppetView, _rootUnitIcons, _imgUnit,
          _imgProfileFrame, _textFurigana, _textName, _textDressName, _textBirth, _textHeight, _textCamp,
          _textLike, _textDisLike, _textWord, _btnBack, _btnVoice, _btnNextUnit, _btnBackUnit)

namespace {

Color CampColor(int campId) {
  constexpr Color COLORS[] = {{255, 120, 175}, {230, 75, 90},  {255, 130, 40},
                              {20, 200, 190},  {195, 185, 15}, {145, 100, 180}};
  return campId >= 1 && campId <= std::ssize(COLORS) ? COLORS[campId - 1] : Palette::INK;
}
}  // namespace

void PreregisterUnitDetail::Init(std::vector<MstPreregisterCharacter> characters, int unitId, bool isArrow,
                                 Action<> onClose) {
  _mstPreregisterCharacters = std::move(characters);
  _onClose = std::move(onClose);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  const auto found = std::ranges::find(_mstPreregisterCharacters, unit ? unit->character_id : 0,
                                       &MstPreregisterCharacter::character_id);
  if (found == _mstPreregisterCharacters.end()) {
    _onClose();
    return object()->Destroy();
  }
  _currentCharaIndex = found - _mstPreregisterCharacters.begin();

  Get<Canvas>()->sortingLayer = SortingLayerID::MAIN;  // with the window of the odds, from which it opens
  _panelTitleView->Construct();
  _panelTitleView->HomeButton()->object()->SetActive(false);
  _panelTitleView->Show({"アイドル詳細", HeaderColorMode::UNIT}, true, false);
  _btnBack->OnlyOnClick(this, &PreregisterUnitDetail::Close);
  _btnVoice->OnlyOnClick(this, &PreregisterUnitDetail::PlayVoice);
  _btnNextUnit->OnlyOnClick(this, [this] { SwitchShowChara(1); });
  _btnBackUnit->OnlyOnClick(this, [this] { SwitchShowChara(-1); });
  for (auto& part : {_btnNextUnit->object(), _btnBackUnit->object(), _rootUnitIcons})
    part->SetActive(isArrow);
  UpdateView(unitId);
}
Task<> PreregisterUnitDetail::Close() {
  co_await Common::Inst()->Fade->FadeOver(token());  // the idol below was hidden, and comes back meanwhile
  _onClose();
  object()->Destroy();
}

void PreregisterUnitDetail::SwitchShowChara(int direction) {
  const size_t count = _mstPreregisterCharacters.size();
  _currentCharaIndex = (_currentCharaIndex + count + direction) % count;
  _nextCharaVoiceIndex = 0;
  UpdateView(Character().default_unit_id);
}
void PreregisterUnitDetail::UpdateView(int unitId) {
  auto& idol = Character();
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(&MstCamp::camp_id, idol.camp_id);
  _textFurigana->text = idol.furigana;
  _textName->text = idol.short_name;
  _textBirth->text = Format("{0}月{1}日", idol.birthday.Month(), idol.birthday.Day());
  _textHeight->text = idol.height;
  _textCamp->text = camp ? camp->name : "";
  _textLike->text = idol.like;
  _textDisLike->text = idol.dislike;
  _textWord->text = idol.word;
  _imgProfileFrame->color = CampColor(idol.camp_id);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imgUnit, idol.default_unit_id);
  if (_rootUnitIcons->active()) CreateDressIcons();
  SwitchShowUnit(unitId);
}
void PreregisterUnitDetail::CreateDressIcons() {
  _rootUnitIcons->DestroyChildren();
  for (auto& unit :
       MasterData::Inst().MASTER_UNIT_LIST.All(&MstUnit::character_id, Character().character_id)) {
    auto icon = UnitListIcon::Create(_rootUnitIcons, IconSize::CHOICE);
    icon->Set(unit.unit_id, int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(unit.grade)), 0);
    icon->SetOnClickEvent([this, unitId = unit.unit_id] {
      if (unitId != _currentUnitId) SwitchShowUnit(unitId);
    });
  }
}
void PreregisterUnitDetail::SwitchShowUnit(int unitId) {
  _currentUnitId = unitId;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  _textDressName->text = unit ? unit->dress_name : "";
  _puppetView->Show(unitId);
  for (auto& icon : _rootUnitIcons->GetAll<UnitListIcon>())
    icon->SetSelectIndicatorActive(icon->UnitId() == unitId);
}

Task<> PreregisterUnitDetail::PlayVoice() {
  const auto paths = Split(Character().voice_paths, ",", false);
  if (paths.empty()) co_return;
  const auto file = MstUnitSerif{.voice_path = paths[_nextCharaVoiceIndex++ % paths.size()]}.VoiceFilePath();
  auto sound = SoundManager::Inst();
  sound->StopVoice();
  co_await sound->PreloadVoice(file).With(token());
  sound->PlayVoice(_currentUnitId, file);
}
