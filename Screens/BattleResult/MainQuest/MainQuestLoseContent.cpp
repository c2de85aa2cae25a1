#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/BattleResult/MainQuest/MainQuestContent.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

// Where the player can grow stronger.
void MainQuestLoseContent::Setup(int sceneID, Value apiResult) {
  MainQuestContentBase::Setup(sceneID, apiResult);
  struct Shortcut {
    const char *name, *caption, *symbol;
    ScreenName screen;
    int contentId;
  };
  const Shortcut kShortcuts[] = {
      {"ButtonGacha", "スカウト", "auto_awesome", ScreenName::Gacha, 0},
      {"ButtonIdol", "アイドル", "groups", ScreenName::Unit, 0},
      {"ButtonReinforce", "ランクアップ", "upgrade", ScreenName::UnitRankUp, 10},
      {"ButtonShop", "ショップ", "storefront", ScreenName::Market, 14}};
  for (auto& shortcut : kShortcuts) {
    const bool isReleased = !shortcut.contentId || UserContentRelease::IsContentRelease(shortcut.contentId);
    auto button = Make::Button(shortcut.name, _row, shortcut.caption, Make::Face::MINT, shortcut.symbol);
    if (!isReleased) button->object()->Add<CanvasGroup>()->alpha = .45f;
    button->clicked.Add(this, [this, isReleased, screen = shortcut.screen, id = shortcut.contentId] {
      if (!isReleased) return MiniMessageWindow::Create(UserContentRelease::GetConditionContentRelease(id));
      TryBackWithAbortConfirmAsync([this, screen] {
        Start(this, [screen]() -> Task<> {
          co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
          if (auto changer = ScreenChanger::Current()) changer->Execute(int(screen), {}, LoadSceneMode::Single);
        }).Forget();
      }).Forget();
    });
  }
}
