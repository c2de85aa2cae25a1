#include "Screens/Unit/NewUnitSequence.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(NewUnitSequence, Component, _back, _imageUnit, _flash, _canvasGroupUI, _textSerif, _textDressName, _textName,
          _buttonNext)
static const ScreenTemplate<NewUnitSequence> screen(ScreenName::NewUnitSequence);

void NewUnitSequence::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  Common::Inst()->RefreshCameraList();
  _buttonNext->clicked.Add(this, [this] { _isEnd = true; });
  Play(parameters->GetValue<int>("unitID"), parameters->GetValue<std::string>("serif"),
       parameters->GetValue<std::string>("voice_path"))
      .Forget();
}
Task<> NewUnitSequence::Play(int unitId, std::string serif, std::string voicePath) {
  _imageUnit->address = "unit_full/unit_full_" + std::to_string(unitId);
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId)) {
    _textName->text = unit->name;
    _textDressName->text = Format("【{0}】", unit->dress_name);
  }
  _textSerif->text = serif;
  _textSerif->object()->parent()->SetActive(!serif.empty());
  _canvasGroupUI->alpha = 0;
  Common::Inst()->Fade->In(0.1f).Forget();
  _isFinishLoaded = true;
  if (!voicePath.empty()) {
    const std::string file = "Sound/Voice/" + voicePath + ".ogg";
    co_await SoundManager::Inst()->PreloadVoice(file).With(token());
    SoundManager::Inst()->PlayVoice(unitId, file);
  }
  Animate(this, 1.15f, 1.f, 0.6f, [this](float scale) { _imageUnit->element()->scale = {scale, scale}; });
  co_await Animate(this, 255, 0, 0.6f, [this](int a) { _flash->color.a = uint8_t(a); }).With(token());
  _flash->object()->SetActive(false);
  Animate(this, 0.f, 1.f, 0.3f, [this](float a) { _canvasGroupUI->alpha = a; });
}

void NewUnitSequence::Build(Ptr<NewUnitSequence> screen) {
  auto root = screen->object();
  auto back = Make::Node("Background", root);
  back->Fill();
  screen->_back = back->object()->Add<Image>();
  screen->_back->address = "Bg/common/bg_900002.png";
  auto light = Make::Box("Light", root, {.top = {255, 255, 255, 40}, .bottom = {255, 130, 190, 170}});
  light->element()->Fill();
  auto unit = Make::Node("ImageUnit", root, {1050, 1720});
  unit->SetAnchors(.5f, 1, .5f, 1);
  unit->pivot = {.5f, 1};
  unit->position = {-260, -20};
  screen->_imageUnit = unit->object()->Add<Image>();
  screen->_imageUnit->preserveAspect = true;

  auto group = Make::Node("UI", root);
  group->Fill();
  screen->_canvasGroupUI = group->object()->Add<CanvasGroup>();
  auto text = [&](const char* name, float size, Vector2 min, Vector2 max, Color outline) {
    auto label = Make::Text(name, group->object(), "", {.size = size, .weight = Weight::EXTRA, .color = Palette::WHITE, .outline = 8,
                                                        .outlineColor = outline});
    label->element()->SetAnchors(.5f, .5f, .5f, .5f);
    label->element()->SetOffsets(min, max);
    return label;
  };
  text("New", 46, {130, 230}, {900, 310}, {255, 170, 40})->text = "NEW IDOL!";
  screen->_textDressName = text("TextDressName", 38, {110, 150}, {900, 220}, {214, 60, 130});
  screen->_textName = text("TextName", 92, {130, 20}, {900, 150}, {214, 60, 130});
  auto balloon = Make::Box("Serif", group->object(), Make::PanelLook());
  balloon->element()->SetAnchors(.5f, .5f, .5f, .5f);
  balloon->element()->SetOffsets({120, -230}, {880, -20});
  screen->_textSerif = Make::Text("TextSerif", balloon->object(), "",
                                  {.size = 34, .weight = Weight::BOLD, .color = Palette::DEEP, .wrap = true, .lineSpacing = 1.5f});
  screen->_textSerif->element()->Fill(44, 24, 44, 24);
  screen->_buttonNext = Make::Button("ButtonNext", group->object(), "次へ");
  screen->_buttonNext->Get<Element>()->SetAnchors(1, 0, 1, 0);
  screen->_buttonNext->Get<Element>()->SetOffsets({-420, 60}, {-80, 152});
  screen->_flash = Make::Box("Flash", root, BoxStyle::Flat(Palette::WHITE));
  screen->_flash->element()->Fill();
}
