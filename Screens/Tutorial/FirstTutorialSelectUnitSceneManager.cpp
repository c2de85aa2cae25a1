#include "Screens/Tutorial/FirstTutorialSelectUnitSceneManager.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Screens/Unit/UnitListIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(FirstTutorialSelectUnitSceneManager, Component, _imageBg, _imageUnit, _rootUnitIcons,
          _highlightUnitIcon, _btnArrowLeft, _btnArrowRight, _btnDecision, _btnVoice, _imageWhiteFade,
          _textName, _textDress, _textWord, _textProfile)
static constexpr int MUSIC_ID = 17;
static const ScreenTemplate<FirstTutorialSelectUnitSceneManager> screen(ScreenName::SelectFirstUnit);

void FirstTutorialSelectUnitSceneManager::Construct(Ptr<ScreenInstance> host, SceneParametersPtr parameters) {
  Common::Inst()->RefreshCameraList();
  _host = host;
  Init(parameters).Forget();
}
Task<> FirstTutorialSelectUnitSceneManager::Init(SceneParametersPtr parameters) {
  auto reply = APIResult(parameters->GetValue<Value>("selectable_units")).GetNestResult("FirstTutorial");
  _unitDatas = reply.GetArrayClass<UnitData>("SelectableUnits", [](const APIResult& entry) {
    UnitData unit;
    Fill(unit, entry.Map());
    return unit;
  });
  _btnArrowLeft->clicked.Add(this, [this] { Move(-1); });
  _btnArrowRight->clicked.Add(this, [this] { Move(1); });
  _btnDecision->clicked.Add(this, [this] {
    SoundManager::Inst()->StopVoice(0.1f);
    if (!_unitDatas.empty()) OnSelectUnit(_unitDatas[size_t(_currentIndex)]).Forget();
  });
  _btnVoice->clicked.Add(this, [this] { PlaySample().Forget(); });
  _highlightUnitIcon->object()->SetActive(false);
  CreateIcons();
  co_await UpdateView();
  auto hub = Common::Inst();
  if (auto menu = hub->GlobalMenu()) menu->SlideOutUI();
  if (auto footer = hub->GlobalFooter()) footer->SlideOutUI();
  hub->Fade->In(0.1f).Forget();
  co_await Animate(this, 255, 0, 0.75f, [this](int a) {
    _imageWhiteFade->color.a = uint8_t(a);
  }).With(token());
  _imageWhiteFade->object()->SetActive(false);
  _isFinishedFadeIn = true;
  SoundManager::Inst()->PlayBGM(MUSIC_ID);
}
void FirstTutorialSelectUnitSceneManager::CreateIcons() {
  for (int i = 0; i < int(_unitDatas.size()); ++i) {
    auto& unit = _unitDatas[size_t(i)];
    auto icon = UnitListIcon::Create(_rootUnitIcons, 1);
    icon->Set(unit.unit_id, unit.rank, unit.level);
    icon->TxtUnitLevel()->object()->SetActive(false);
    icon->ImgCamp()->object()->SetActive(false);
    icon->RegisterOnClickAction([this, i] {
      _currentIndex = i;
      UpdateView().Forget();
    });
    _unitIcons.push_back(icon->Get<Element>());
  }
}
void FirstTutorialSelectUnitSceneManager::Move(int step) {
  const int count = int(_unitDatas.size());
  if (!count) return;
  _currentVoiceIndex = 0;
  SoundManager::Inst()->StopVoice(0.1f);
  _currentIndex = (_currentIndex + step + count) % count;
  UpdateView().Forget();
}
Task<> FirstTutorialSelectUnitSceneManager::UpdateView() {
  const int index = _currentIndex;
  const bool hasIcon = index < int(_unitIcons.size());
  _highlightUnitIcon->object()->SetActive(hasIcon);
  if (hasIcon) {
    _highlightUnitIcon->object()->SetParent(_unitIcons[size_t(index)]->object());
    _highlightUnitIcon->Fill(-8, -8, -8, -8);
    ShowProfile(_unitDatas[size_t(index)].unit_id);
  }
  auto picture =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(Format(BG_PATH, index + 1), token());
  if (index == _currentIndex) _imageBg->sprite = picture;  // else another one was chosen meanwhile
}
void FirstTutorialSelectUnitSceneManager::ShowProfile(int unitId) {
  _imageUnit->address = "unit_full/unit_full_" + std::to_string(unitId);
  Animate(this, 60.f, 0.f, 0.25f, [this](float x) {
    _imageUnit->element()->position.x = -330 - x;
    _imageUnit->color.a = uint8_t(255 - x * 4);
  });
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  auto* character = unit ? MasterData::Inst().MstCharacterDict.Find(unit->character_id) : nullptr;
  if (!character) return;
  _textName->text = unit->name;
  _textDress->text = Format("【{0}】", unit->dress_name);
  _textWord->text = Format("「{0}」", character->word);
  _textProfile->text =
      Format("誕生日　{0:M月d日}\n出身　　{1}\n趣味　　{2}\n特技　　{3}\nＣＶ　　{4}", character->birthday,
             character->hometown, character->hobby, character->strong_point, character->cv);
}
Task<> FirstTutorialSelectUnitSceneManager::PlaySample() {
  if (_unitDatas.empty()) co_return;
  const int unitId = _unitDatas[size_t(_currentIndex)].unit_id;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) co_return;
  const std::string file = Format(BASE_VOICE_PATH, unit->character_id, _currentVoiceIndex + 1);
  _currentVoiceIndex = (_currentVoiceIndex + 1) % MAX_VOICE_COUNT;
  SoundManager::Inst()->StopVoice(0.1f);
  co_await SoundManager::Inst()->PreloadVoice(file).With(token());
  SoundManager::Inst()->PlayVoice(unitId, file);
}

Task<> FirstTutorialSelectUnitSceneManager::OnSelectUnit(UnitData unitData) {
  TouchGuardScope guard;
  TutorialAPI::Merge(co_await TutorialAPI::Load(
      "selectUnit", {{"next", TutorialAPI::NextProgress()}, {"unit_id", unitData.unit_id}}, token()));
  SoundManager::Inst()->StopBGM(0.25f);
  auto changer = _host->SceneChanger;
  SceneParameters parameters{{"unitID", unitData.unit_id},
                             {"rank", unitData.rank},
                             {"level", unitData.level},
                             {"serif", unitData.serif},
                             {"voice_path", unitData.voice_path}};
  auto operation = changer->Add(int(ScreenName::NewUnitSequence), std::move(parameters));
  co_await operation->AwaitInstantiateFinished(token());
  guard.Release();
  auto sequence = operation->SceneInstance()->object()->GetInChildren<NewUnitSequence>();
  co_await Until([sequence] { return !sequence || sequence->IsEnd(); }, token());
  changer->Remove(int(ScreenName::NewUnitSequence));
  _isFinishedSelectSequence = true;
}

// ---------------------------------------------------------------- looks
void FirstTutorialSelectUnitSceneManager::Build(Ptr<FirstTutorialSelectUnitSceneManager> screen) {
  auto root = screen->object();
  auto picture = [&](const char* name) {
    auto image = Make::Node(name, root)->object()->Add<Image>();
    image->raycastTarget = false;
    image->element()->Fill();
    return image;
  };
  screen->_imageBg = picture("ImageBg");
  screen->_imageBg->raycastTarget = true;
  auto veil = picture("Veil");
  veil->look = {.top = {255, 250, 253, 60}, .bottom = {255, 200, 226, 150}};
  screen->_imageUnit = picture("ImageUnit");
  screen->_imageUnit->preserveAspect = true;
  auto place = screen->_imageUnit->element();
  place->SetAnchors(.5f, 1, .5f, 1);
  place->pivot = {.5f, 1};
  place->size = {1000, 1500};
  place->position = {-330, -84};

  auto title = Make::Text("Title", root, "最初にプロデュースするアイドルを選んでください",
                          {.size = 42,
                           .weight = Weight::EXTRA,
                           .color = Palette::WHITE,
                           .align = Align::CENTRE,
                           .outline = 7,
                           .outlineColor = {214, 60, 130}});
  title->element()->SetAnchors(0, 1, 1, 1);
  title->element()->SetOffsets({0, -100}, {0, -24});

  auto card = Make::Line("Profile", root, Direction::COLUMN, 14, Sides::Of(48, 36));
  card->object()->Add<Image>()->look = Make::PanelLook();
  card->Get<Element>()->SetAnchors(1, .5f, 1, .5f);
  card->Get<Element>()->SetOffsets({-900, -240}, {-130, 390});
  auto text = [&](const char* name, float size, Weight weight, Color color) {
    return Make::Text(name, card->object(), "",
                      {.size = size, .weight = weight, .color = color, .wrap = true, .lineSpacing = 1.5f});
  };
  screen->_textDress = text("TextDress", 28, Weight::BOLD, Palette::PINK);
  screen->_textName = text("TextName", 60, Weight::EXTRA, Palette::DEEP);
  screen->_textWord = text("TextWord", 30, Weight::BOLD, Palette::TEAL);
  screen->_textProfile = text("TextProfile", 28, Weight::MEDIUM, Palette::INK);
  screen->_btnVoice =
      Make::Button("ButtonVoice", card->object(), "ボイスを聞く", Make::Face::WHITE, "volume_up");

  auto hang = [&](Ptr<Button> button, Vector2 anchor, Vector2 min, Vector2 max) {
    button->Get<Element>()->SetAnchors(anchor, anchor);
    button->Get<Element>()->SetOffsets(min, max);
    return button;
  };
  screen->_btnArrowLeft =
      hang(Make::Round("ButtonLeft", root, "chevron_left", 96), {0, .5f}, {24, -48}, {120, 48});
  screen->_btnArrowRight =
      hang(Make::Round("ButtonRight", root, "chevron_right", 96), {1, .5f}, {-120, -48}, {-24, 48});
  auto icons = Make::Line("UnitIcons", root, Direction::ROW, 26);
  icons->Get<Element>()->SetAnchors(.5f, 0, .5f, 0);
  icons->Get<Element>()->pivot = {.5f, 0};
  icons->Get<Element>()->position = {-330, 40};
  icons->Get<Element>()->fitWidth = icons->Get<Element>()->fitHeight = true;
  screen->_rootUnitIcons = icons->object();
  auto frame = Make::Box("Highlight", root,
                         {.top = {255, 255, 255, 0},
                          .bottom = {255, 255, 255, 0},
                          .radius = 26,
                          .border = 8,
                          .line = Palette::PINK});
  frame->raycastTarget = false;
  frame->element()->loose = true;
  screen->_highlightUnitIcon = frame->element();
  screen->_btnDecision =
      hang(Make::Button("ButtonDecision", root, "このアイドルに決める", Make::Face::PINK, "favorite"), {1, 0},
           {-760, 70}, {-250, 170});
  screen->_imageWhiteFade = Make::Box("WhiteFade", root, BoxStyle::Flat(Palette::WHITE));
  screen->_imageWhiteFade->element()->Fill();
}
