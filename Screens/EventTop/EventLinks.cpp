/*
 * Leads from the event pages to other screens. The shop, gacha, memory and lesson room links build
 * their parameters and go through Open, which asks ContentLock before it changes the screen. Links
 * of missions take another path: they are handed to TransitionSceneChanger together with the scene
 * that hosts the event screen.
 */
#include "Screens/EventTop/EventLinks.h"

#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Const/GalgeConst.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

void EventLinks::Open(ScreenName screen, SceneParameters parameters) {
  // When the content is not admitted nothing is opened, and callers get no sign of it, as Open
  // returns nothing.
  if (ContentLock::Admit(ScreenNameToPathConverter::ContentIdOf(screen)))
    ScreenFlows::Open(screen, std::move(parameters)).Forget();
}
void EventLinks::OpenShop(GiftPackConst::MenuEnum menu, int eventCategory) {
  Open(ScreenName::GiftPack,
       {{GiftPackConst::SelectMenuKey, int(menu)}, {GiftPackConst::SelectSubMenuEventKey, eventCategory}});
}
void EventLinks::OpenGacha(int pageId) {
  Open(ScreenName::Gacha, {{GachaSceneManager::GACHA_SHOW_PAGE_ID, pageId}});
}

// Goes from the item to its gift_id and looks that up as a memory_id. The result is null when the
// item is unknown or its gift_id matches no memory, and both IsMemory and OpenMemoryOfItem rely on
// that.
static const MstMemory* MemoryOf(int itemId) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  return item ? MasterData::Inst().MASTER_MEMORY_LIST.Find(&MstMemory::memory_id, item->gift_id) : nullptr;
}
bool EventLinks::IsMemory(int itemId) { return MemoryOf(itemId) != nullptr; }
void EventLinks::OpenMemoryOfItem(int itemId) {
  auto* memory = MemoryOf(itemId);
  if (!memory) return;
  SceneParameters parameters{{"SeriesId", memory->series_id}};
  // The detail screen gets a list with this one series besides the single ID.
  parameters.SetValue("SeriesIdList", std::vector{memory->series_id});
  Open(ScreenName::UnitMemoryDetail, std::move(parameters));
}

void EventLinks::OfferLessonRoom() {
  auto go = [] {
    SoundManager::Inst()->PlayOKButtonSE();
    // Runs only after a yes, and Open can still refuse here if the lesson room is locked.
    Open(ScreenName::UnitRankUp);
  };
  AskYesNo({.Title = "確認",
            .Message = "レッスンルームに移動してゲストアイドルと絆を結びます。\n※ゲストアイドルは"
                       "通常のアイドルとは異なり、\n絆を結んで育成を行えます",
            .YesButtonText = "絆を結ぶ"})
      .IfYes(go);
}

void EventLinks::Follow(const std::string& link, std::optional<SceneParameters> parameters,
                        std::function<void()> onCloseWindow) {
  auto screen = World::current->First<EventTopSceneManager>();
  // Without an event screen in the current world, or with an empty link, nothing happens, and
  // onCloseWindow is not called either.
  if (!screen || link.empty()) return;
  TransitionSceneChanger().TransitionScene(screen->HostScene(), link, std::move(parameters),
                                           std::move(onCloseWindow));
}
