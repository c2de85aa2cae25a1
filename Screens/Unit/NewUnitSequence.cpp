#include "Screens/Unit/NewUnitSequence.h"

#include <cstring>

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;
using namespace AppConstData::Unit;

FIELDS_IN(NewUnitSequence, Component, _imgBg, _veil, _imgUnit, _flash, _effImgCamp, _imagePuppetOrigin,
          _stage, _plates, _canvasGroupUI, _textSerif, _textRarity, _effTextDressName, _effTextUnitName,
          _rootEffect4, _rootEffect05, _buttonNext, _buttonTap)
static const ScreenTemplate<NewUnitSequence> newUnit(ScreenName::NewUnitSequence);

static constexpr float LETTERS_PER_SECOND = 18;

void NewUnitSequence::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  Common::Inst()->RefreshCameraList();
  _buttonTap->clicked.Add(this, [this] { _isTapped = true; });
  _buttonNext->OnlyOnClick(this, [this, parameters] {
    if (std::exchange(_isEnd, true)) return;
    if (auto onEnd = parameters->GetValue<std::function<void()>>("onEnd")) onEnd();
  });
  Play(parameters).Forget();
}
void NewUnitSequence::OnDestroy() {
  if (!SoundManager::HasInstance()) return;
  SoundManager::Inst()->StopSE(SoundData::SE::Type::NONE);
  SoundManager::Inst()->StopVoice(.1f);
}

// What cannot be loaded is left out: whoever waits for the end must get it.
static Task<> OrWithout(Task<> part) {
  try {
    co_await part;
  } catch (const std::exception& error) {
    Log::Write(LogType::WARNING, std::string("new idol: ") + error.what());
  }
}

bool NewUnitSequence::IsHighRank(const SceneParameters& parameters, const MstUnit* unit) const {
  if (parameters.ContainsKey("is_preregister"))
    return parameters.GetValue<int>("override_rank") > int(Rank::RARE_PLUS);
  return unit && int(BaseRank_Grade.GetOrDefault(unit->grade)) > int(Rank::RARE_PLUS);
}
Task<> NewUnitSequence::Play(SceneParametersPtr parameters) {
  const int unitId = parameters->GetValue<int>("unitID");
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  const bool isHighRank = IsHighRank(*parameters, unit),
             hidesRank =
                 parameters->ContainsKey("is_preregister") && !parameters->ContainsKey("override_rank");
  _canvasGroupUI->alpha = 0;
  _stage->object()->SetActive(false);
  _imgBg->address = Format("Gacha/Bg/gacha_label_bg{0:D2}.png", unit ? unit->camp_id : 1);
  SetUpPlates(unit, hidesRank ? 0 : parameters->GetValue<int>("rank"));
  co_await OrWithout(SetUpFigure(unitId, isHighRank));
  _isFinishLoaded = true;
  Common::Inst()->Fade->In(.1f).Forget();
  if (isHighRank)
    co_await OrWithout(Greet(unitId, parameters->GetValue<std::string>("serif"),
                             parameters->GetValue<std::string>("voice_path")));
  co_await PlayMainEffect(isHighRank);
}
void NewUnitSequence::SetUpPlates(const MstUnit* unit, int rank) {
  const bool isStar = rank >= int(Rank::MYTH);
  _textRarity->text = RankTextDict.GetOrDefault(Rank(rank), "");
  _textRarity->outlineColor =
      isStar ? Color{230, 60, 140} : RankColorDict.GetOrDefault(Rank(rank), Palette::DEEP);
  _plates->object()->SetActive(unit);
  if (!unit) return;
  _effImgCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  _effTextDressName->text = Format("【{0}】", unit->dress_name);
  _effTextUnitName->text = unit->name;
}
Task<> NewUnitSequence::SetUpFigure(int unitId, bool isHighRank) {
  _imagePuppetOrigin->object()->SetActive(isHighRank);
  _imgUnit->object()->SetActive(!isHighRank);
  if (!isHighRank) {
    _imgUnit->sprite = co_await Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(unitId, token());
    co_return;
  }
  auto puppet = co_await Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, token());
  _imagePuppetOrigin->SetScale(.88f);
  _imagePuppetOrigin->SetModelPositionOffset(0, -.3f, 0);
  _imagePuppetOrigin->Show(puppet, 1, unitId);
  for (auto& idol : _imagePuppetOrigin->Controllers) {
    idol->StartAutoEyeBlink();
    idol->SetExpression("happy", 0);
  }
}

// Her first words, before anybody sees her.
Task<> NewUnitSequence::Greet(int unitId, std::string serif, std::string voicePath) {
  if (serif.empty()) co_return;
  _rootEffect4->Play();
  DelayPlaySEAsync("se_gacha_serif_kirakira", .3f).Forget();
  if (!voicePath.empty()) {
    const std::string file = "Sound/Voice/" + voicePath + ".ogg";
    co_await OrWithout(SoundManager::Inst()->PreloadVoice(file));
    SoundManager::Inst()->PlayVoice(unitId, file);
  }
  const size_t stop = std::strlen("。");  // a line for each sentence
  for (size_t at = serif.find("。"); at != serif.npos && at + stop < serif.size();
       at = serif.find("。", at + stop))
    serif.insert(at + stop, "\n");
  _textSerif->text = serif;
  const int letters = _textSerif->CharacterCount();
  _isTapped = false;
  for (float shown = 0; shown < float(letters) && !_isTapped; shown += LETTERS_PER_SECOND / 60) {
    _textSerif->maxVisibleCharacters = int(shown);
    co_await Seconds(1 / 60.0, token());
  }
  _textSerif->maxVisibleCharacters = -1;
  co_await Pause(1);
  co_await Animate(this, 1.f, 0.f, .25f, [this](float a) {
    _textSerif->color.a = uint8_t(a * 255);
  }).With(token());
}
Task<> NewUnitSequence::Pause(float seconds) {
  _isTapped = false;
  const double end = World::current->now[int(Clock::GAME)] + seconds;
  co_await Until([this, end] { return _isTapped || World::current->now[int(Clock::GAME)] >= end; }, token());
}

// She steps into a flash of light; then her name comes.
Task<> NewUnitSequence::PlayMainEffect(bool isHighRank) {
  DelayPlaySEAsync(isHighRank ? "se_gacha_result_kirakira_SSR" : "se_gacha_result_kirakira_SR", .3f).Forget();
  _veil->object()->SetActive(false);
  _stage->object()->SetActive(true);
  _rootEffect05->Play();
  Animate(this, 1.25f, 1.f, .7f, [this](float s) { _stage->scale = {s, s}; }).SetEase(Ease::OUT_CUBIC);
  Animate(this, 1.f, 0.f, .7f, [this](float a) {
    _flash->color.a = uint8_t(a * 255);
  }).SetEase(Ease::IN_QUAD);
  co_await Pause(isHighRank ? .9f : .45f);
  Animate(this, 0.f, 1.f, .25f, [this](float a) { _canvasGroupUI->alpha = a; });
  Animate(this, 140.f, 0.f, .45f, [this, at = _plates->position](float x) {
    _plates->position = {at.x + x, at.y};
  }).SetEase(Ease::OUT_BACK);
  _buttonTap->object()->SetActive(false);
}
Task<> NewUnitSequence::DelayPlaySEAsync(std::string seName, float delaySecond) {
  co_await Seconds(delaySecond, token());
  SoundManager::Inst()->PlaySE(seName);
}

// ---------------------------------------------------------------- the looks
static Ptr<UIParticle> Sparks(const char* name, Ptr<SceneObject> parent, int count, float size) {
  auto node = Make::Node(name, parent);
  node->Fill();
  auto sparks = node->object()->Add<UIParticle>();
  sparks->PlayOnAwake = false;
  sparks->Count = count;
  sparks->SparkSize = size;
  sparks->Rise = 160;
  sparks->raycastTarget = false;
  return sparks;
}
void NewUnitSequence::Build(Ptr<NewUnitSequence> screen) {
  auto root = screen->object();
  auto whole = [&](const char* name, Ptr<SceneObject> parent, const BoxStyle& look) {
    auto box = Make::Box(name, parent, look);
    box->element()->Fill();
    return box;
  };
  screen->_imgBg = whole("Background", root, BoxStyle::Flat({}));
  screen->_stage = Make::Node("Stage", root);
  screen->_stage->Fill(0, 0, 800, 0);
  screen->_imgUnit = Make::Box("ImageUnit", screen->_stage->object(), BoxStyle::Flat({}), {1050, 1720});
  screen->_imgUnit->element()->SetAnchors(.5f, 1, .5f, 1);
  screen->_imgUnit->element()->pivot = {.5f, 1};
  screen->_imgUnit->element()->position = {0, -20};
  screen->_imgUnit->preserveAspect = true;
  auto puppet = Make::Node("ImagePuppet", screen->_stage->object());
  puppet->Fill();
  puppet->object()->Add<RawImage>()->raycastTarget = false;
  screen->_imagePuppetOrigin = puppet->object()->Add<PuppetImage>();
  screen->_rootEffect05 = Sparks("Effect05", root, 46, 70);

  screen->_veil = whole("Veil", root, {.top = {40, 22, 84, 235}, .bottom = {150, 50, 130, 225}});
  screen->_rootEffect4 = Sparks("Effect04", screen->_veil->object(), 30, 48);
  screen->_textSerif = Make::Text("Serif", screen->_veil->object(), "",
                                  {.size = 52,
                                   .weight = Weight::BOLD,
                                   .color = Palette::WHITE,
                                   .align = Align::CENTRE,
                                   .wrap = true,
                                   .lineSpacing = 1.7f});
  screen->_textSerif->element()->Fill(260, 200, 260, 200);
  screen->_flash = whole("Flash", root, BoxStyle::Flat(Palette::WHITE));
  screen->_flash->color.a = 0;
  screen->_flash->raycastTarget = false;

  auto group = Make::Node("UI", root);
  group->Fill();
  screen->_canvasGroupUI = group->object()->Add<CanvasGroup>();
  auto plates = Make::Line("Plates", group->object(), Direction::COLUMN, 6);
  screen->_plates = plates->Get<Element>();
  screen->_plates->SetAnchors(1, .5f, 1, .5f);
  screen->_plates->pivot = {1, .5f};
  screen->_plates->position = {-40, 60};
  screen->_plates->size = {820, 0};
  screen->_plates->fitHeight = true;
  auto text = [&](const char* name, Ptr<SceneObject> on, float size, Color outline, float width) {
    return Make::Text(name, on, "",
                      {.size = size,
                       .weight = Weight::EXTRA,
                       .color = Palette::WHITE,
                       .lineSpacing = 1.25f,
                       .outline = width,
                       .outlineColor = outline});
  };
  auto top = Make::Line("Top", plates->object(), Direction::ROW, 26);
  screen->_effImgCamp = Make::Box("Camp", top->object(), BoxStyle::Flat({}), {120, 120});
  screen->_effImgCamp->preserveAspect = true;
  screen->_textRarity = text("Rarity", top->object(), 130, Palette::DEEP, 12);
  screen->_effTextDressName = text("DressName", plates->object(), 42, {214, 60, 130}, 7);
  screen->_effTextUnitName = text("UnitName", plates->object(), 104, {214, 60, 130}, 11);

  auto tap = whole("Tap", root, BoxStyle::Flat(Color::Clear()));
  screen->_buttonTap = tap->object()->Add<Button>();
  screen->_buttonTap->pressedScale = 1;
  group->object()->SetAsLastSibling();
  tap->object()->SetAsLastSibling();
  screen->_buttonNext =
      Make::Button("ButtonNext", group->object(), "次へ", Make::Face::PINK, "chevron_right");
  auto next = screen->_buttonNext->Get<Element>();
  next->SetAnchors(1, 0, 1, 0);
  next->pivot = {1, 0};
  next->position = {-70, 60};
  next->size.x = 340;
}
