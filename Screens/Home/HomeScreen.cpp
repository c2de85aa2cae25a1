#include "Screens/Home/HomeScreen.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/LiveBackgroundNotice.h"
#include "Screens/Home/MainQuestBattleAPI.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

FIELDS_IN(HomeScreen, BaseLoadWaitScreen, _buttonQuest, _buttonUnit, _buttonTitle, _textPlayer)
static const ScreenTemplate<HomeScreen> home(ScreenName::Home);

Task<> HomeScreen::Init(SceneParametersPtr) {
  Common::Inst()->SceneChanger->RemoveParamIfNeeded("from_title");
  Common::Inst()->GlobalMenu()->SlideInUI();
  Common::Inst()->GlobalFooter()->SlideInUI(ScreenName::Home);
  auto& status = *UserData::Inst().USER_STATUS;
  _textPlayer->text = Format("{0}　Lv.{1}", status.name, status.level);
  _buttonTitle->clicked.Add(this, [] { Common::Inst()->ReturnTitle(); });
  LiveBackgroundNotice::Make(_buttonQuest->object(), {BattleConst::StageMode::AREA});
  _buttonQuest->clicked.Add(this, [] { return MainQuestBattleAPI::ToBattleAsync(0, false, true); });
  _buttonUnit->clicked.Add(this, [this]() -> Task<> {
    auto changer = Get<ScreenInstance>()->SceneChanger;
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Unit);
    changer->Execute(ScreenName::Unit);
  });
  co_return;
}
void HomeScreen::Build(Ptr<HomeScreen> screen) {
  auto root = screen->object();
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_000001.png";
  auto player = Make::Text("Player", root, "", {.size = 36, .weight = Weight::BOLD, .color = Palette::WHITE, .outline = 5});
  player->Get<Element>()->SetAnchors(0, 0, 0, 0);
  player->Get<Element>()->SetOffsets({60, 40}, {900, 100});
  screen->_textPlayer = player;
  auto menu = Make::Line("Menu", root, Direction::COLUMN, 24);
  auto place = menu->Get<Element>();
  place->SetAnchors(1, .5f, 1, .5f);
  place->pivot = {1, .5f};
  place->position = {-80, 0};
  place->size.x = 420;
  place->fitHeight = true;
  screen->_buttonQuest = Make::Button("Quest", menu->object(), "ライブ", Make::Face::PINK, "music_note");
  screen->_buttonUnit = Make::Button("Unit", menu->object(), "アイドル");
  screen->_buttonTitle = Make::Button("ReturnTitle", menu->object(), "タイトルへ戻る", Make::Face::WHITE);
}
