#include "Screens/Tutorial/FirstTutorialSelectUnitSceneManager.h"

#include "Engine/Motion/FadeAlpha.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(FirstTutorialSelectUnitSceneManager, Component, _imageBg, _imageUnit, _imageWhiteFade,
          _rootUnitIcons, _highlightUnitIcon, _btnArrowLeft, _btnArrowRight, _btnDecision, _btnVoice,
          _textName, _textDress, _textWord, _textBirthday, _textHometown, _textHobby, _textStrongPoint,
          _textCv)
REGISTER ScreenTemplate<FirstTutorialSelectUnitSceneManager>(ScreenName::SelectFirstUnit);

void FirstTutorialSelectUnitSceneManager::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  Common::Inst()->RefreshCameraList();
  const auto offer = APIResult(parameters->GetValue<Value>("selectable_units"))["FirstTutorial"];
  for (auto& entry : offer["SelectableUnits"].Rows()) entry.Into(_unitDatas.emplace_back());
  Init().Forget();
}

Task<> FirstTutorialSelectUnitSceneManager::Init() {
  constexpr float WHITE_FADE_SECONDS = .75f;
  if (!_unitDatas.empty()) {
    _btnArrowLeft->clicked.Add(this, [this] { Move(-1); });
    _btnArrowRight->clicked.Add(this, [this] { Move(1); });
    _btnDecision->clicked.Add(this, [this] { return OnSelectUnit(_unitDatas[_currentIndex]); });
    _btnVoice->clicked.Add(this, &FirstTutorialSelectUnitSceneManager::PlaySample);
    CreateIcons();
    co_await UpdateView();
  }
  TutorialScreens::SlideOutFrame();
  Common::Inst()->Fade->In().Forget();
  co_await FadeAlpha(this, _imageWhiteFade, 0, WHITE_FADE_SECONDS).With(token());
  _imageWhiteFade->object()->SetActive(false);
  _isFinishedFadeIn = true;
  SoundManager::Inst()->PlayBGM(SoundData::BGM::BGM_0030);
}
void FirstTutorialSelectUnitSceneManager::CreateIcons() {
  for (auto& unit : _unitDatas) {
    auto icon = UnitListIcon::Create(_rootUnitIcons, 1);
    icon->Set(unit.unit_id, unit.rank, unit.level);
    icon->TxtUnitLevel()->object()->SetActive(false);
    icon->ImgCamp()->object()->SetActive(false);
    icon->RegisterOnClickAction([this, index = int(_unitIcons.size())] {
      _currentIndex = index;
      UpdateView().Forget();
    });
    _unitIcons.push_back(icon->object());
  }
}

// ---------------------------------------------------------------- browsing
void FirstTutorialSelectUnitSceneManager::Move(int step) {
  const int count = int(_unitDatas.size());
  _currentVoiceIndex = 0;
  _voice.Cancel();
  SoundManager::Inst()->StopVoice();
  _currentIndex = (_currentIndex + step + count) % count;
  UpdateView().Forget();
}
Task<> FirstTutorialSelectUnitSceneManager::UpdateView() {
  _highlightUnitIcon->SetParent(_unitIcons[_currentIndex]);
  _highlightUnitIcon->SetActive(true);
  ShowUnit(_unitDatas[_currentIndex].unit_id);
  _imageBg->sprite = co_await TryLoadSprite(Format(BG_PATH, _currentIndex + 1), _picture.Renew(token()));
}
void FirstTutorialSelectUnitSceneManager::ShowUnit(int unitId) {
  constexpr float APPEAR_SECONDS = .25f;
  _imageUnit->address = Format("unit_full/unit_full_{0}", unitId);
  _imageUnit->color.a = 0;
  FadeAlpha(this, _imageUnit, 1, APPEAR_SECONDS);

  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* character = unit ? MasterData::Inst().MstCharacterDict.Find(unit->character_id) : nullptr;
  if (!character) return;
  _textName->text = unit->name;
  _textDress->text = Format("【{0}】", unit->dress_name);
  _textWord->text = Format("「{0}」", character->word);
  _textBirthday->text = Format("{0:M月d日}", character->birthday);
  _textHometown->text = character->hometown;
  _textHobby->text = character->hobby;
  _textStrongPoint->text = character->strong_point;
  _textCv->text = character->cv;
}
Task<> FirstTutorialSelectUnitSceneManager::PlaySample() {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(_unitDatas[_currentIndex].unit_id);
  if (!unit) co_return;
  const std::string file = Format(BASE_VOICE_PATH, unit->character_id, _currentVoiceIndex + 1);
  _currentVoiceIndex = (_currentVoiceIndex + 1) % MAX_VOICE_COUNT;
  SoundManager::Inst()->StopVoice();
  co_await SoundManager::Inst()->PreloadVoice(file).With(_voice.Renew(token()));
  SoundManager::Inst()->PlayVoice(unit->unit_id, file);
}

// ---------------------------------------------------------------- the choice
Task<> FirstTutorialSelectUnitSceneManager::OnSelectUnit(UnitData unitData) {
  _voice.Cancel();
  SoundManager::Inst()->StopVoice();
  TouchGuardScope guard;
  MasterData::Inst().UpdateData(co_await TutorialAPI::Load(
      "selectUnit", {{"next", TutorialAPI::NextProgress()}, {"unit_id", unitData.unit_id}}, token()));
  SoundManager::Inst()->StopBGM();
  const auto changer = ScreenChanger::Current();
  const auto introduction = co_await NewUnitSequence::Open(changer, unitData, token());
  guard.Release();
  co_await NewUnitSequence::UntilSeen(introduction, token());
  object()->SetActive(false);  // it lies below the introduction, and is removed a moment later
  changer->Remove(ScreenName::NewUnitSequence);
  _isFinishedSelectSequence = true;
}
