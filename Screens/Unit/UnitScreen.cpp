#include "Screens/Unit/UnitScreen.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

FIELDS_IN(UnitScreen, BaseLoadWaitScreen, _buttonReturn, _textCount)
static const ScreenTemplate<UnitScreen> unit(ScreenName::Unit);

Task<> UnitScreen::Init(SceneParametersPtr) {
  SetPanelTitleView("アイドル", 1);
  _textCount->text = Format("所属アイドル　{0}人", int(UserData::Inst().USER_UNIT_LIST.size()));
  _buttonReturn->clicked.Add(this, [this]() -> Task<> {
    auto changer = Get<ScreenInstance>()->SceneChanger;
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Home, FadeHandler::TRANTION_TYPE_BACK_TO_STACKS);
    changer->BackToStackedScene(ScreenName::Home);
  });
  co_return;
}
void UnitScreen::Build(Ptr<UnitScreen> screen) {
  auto root = screen->object();
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_000002.png";
  screen->_textCount = Make::Text("Count", root, "", {.size = 44, .weight = Weight::BOLD, .color = Palette::WHITE,
                                                      .align = Align::CENTRE, .outline = 5});
  screen->_textCount->Get<Element>()->size = {1200, 90};
  screen->_buttonReturn = Make::Button("Return", root, "もどる", Make::Face::WHITE);
  auto place = screen->_buttonReturn->Get<Element>();
  place->SetAnchors(0, 0, 0, 0);
  place->pivot = {0, 0};
  place->position = {60, 40};
}
