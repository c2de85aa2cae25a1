#include "Screens/Tutorial/FirstTutorialContents.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

static const ScreenTemplate<FirstTutorialScene> screen(ScreenName::FirstTutorial);

void FirstTutorialScene::Build(Ptr<FirstTutorialScene> screen) {
  auto background = Make::Node("Background", screen->object());
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_000006.png";
}
void FirstTutorialScene::Construct(Ptr<ScreenInstance>, SceneParametersPtr) {
  Common::Inst()->RefreshCameraList();
  if (auto menu = Common::Inst()->GlobalMenu()) menu->SlideOutUI();
  if (auto footer = Common::Inst()->GlobalFooter()) footer->SlideOutUI();
}

void FirstTutorialContentBase::Setup(int sceneID, const APIResult&) {
  if (auto changer = ScreenChanger::Current())
    for (auto& info : changer->AliveSceneInstances())
      if (info.SceneID == sceneID) {
        if (auto stats = info.Scene->object()->Find("ButtonStats")) stats->SetActive(false);
        break;
      }
  _btnNext->OnlyOnClick(this, &FirstTutorialContentBase::GoOn);
}
Task<> FirstTutorialContentBase::GoOn() {
  _btnNext->interactable = false;  // one press is enough
  auto changer = ScreenChanger::Current();
  SoundManager::Inst()->PlayButtonSE();
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::FirstTutorial);
  if (!changer) co_return;
  changer->Remove(int(ScreenName::BattleResultWin));
  changer->Execute(int(ScreenName::FirstTutorial));
}

Ptr<FirstTutorialWinContent> FirstTutorialWinContent::Create(Ptr<SceneObject> parent) {
  auto panel = Make::Line("FirstTutorialWinContent", parent, Direction::ROW, 40, Sides::Of(48, 24));
  panel->object()->Add<Image>()->look = Make::PanelLook();
  panel->Get<Element>()->SetAnchors(0, 0, 1, 0);
  panel->Get<Element>()->SetOffsets({60, 40}, {-60, 320});
  auto content = panel->object()->Add<FirstTutorialWinContent>();
  auto left = Make::Line("Left", panel->object(), Direction::COLUMN, 14);
  left->Get<Element>()->grow = 1;
  Make::Text("Title", left->object(), "クリア報酬",
             {.size = 34, .weight = Weight::EXTRA, .color = Palette::DEEP});
  content->_rootReward = Make::Line("Rewards", left->object(), Direction::ROW, 18)->object();
  auto right = Make::Line("Buttons", panel->object(), Direction::COLUMN, 0);
  right->along = Place::CENTRE;
  right->Get<Element>()->wish.x = 360;
  content->_btnNext = Make::Button("ButtonNext", right->object(), "次へ");
  return content;
}
void FirstTutorialWinContent::Setup(int sceneID, const APIResult& apiResult) {
  FirstTutorialContentBase::Setup(sceneID, apiResult);
  for (auto& gift : apiResult.GetNestResult("Gift").GetNestResultList("addGift")) {
    GiftData data(GiftData::GiftType(gift.GetValue<int>("gift_type")), gift.GetValue<int>("gift_id"),
                  gift.GetValue<int64_t>("amount"));
    GiftIcon::Create(_rootReward)->Init(data, 0.8182f);
  }
}
