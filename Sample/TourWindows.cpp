// The windows of the territory tour that none of its screens opens: `--page tour`.
#include "Engine/Ui/Make.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMission/LegionMissionLotResultWindow.h"
#include "Screens/Legion/LegionRegister/LegionRegisterEntryConfirmWindow.h"
#include "Screens/Legion/LegionRewardWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponDetailWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponGetContent.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponListWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

// The page is filled only after both waits, because the buttons below carry rows taken from the
// store's dictionary, and LoadData has to finish before these are read.
static Task<> ShowTourWindows() {
  co_await EnterSampleWorld();
  LegionAPI::Create();
  auto store = LegionAPI::Inst();
  co_await store->LoadData();

  auto root = SceneObject::Create("Tour");
  root->Add<Element>();
  root->Add<Canvas>();
  Make::Box("Back", root, {.top = {255, 244, 250}, .bottom = {224, 236, 255}})->Get<Element>()->Fill();
  auto page = Make::Line("Page", root, Direction::COLUMN, 16, Sides::Of(500, 40));
  page->Get<Element>()->Fill();
  // Captures by reference, which holds because it is called only while this function runs. The
  // handlers handed to it are clicked later, so they capture their own data by value. The caption
  // serves as object name and as text.
  auto add = [&](const char* caption, auto open) {
    Make::Button(caption, page->object(), caption)->OnlyOnClick(root.get(), open);
  };

  // Copies rather than references, so that the handlers can carry them on after this coroutine has
  // ended.
  const MstLegionWeaponMaterial first = store->MstLegionWeaponMaterialDict[0],
                                last = store->MstLegionWeaponMaterialDict[5];
  const GiftData gems(GiftData::GiftType::ITEM, AppConstData::Item::ItemId::FREE_GEM, 300);

  add("本気申請の確認", [] { ShowWindow<LegionRegisterEntryConfirmWindow>({}); });
  add("抽選の商品", [gems] {
    ShowWindow<LegionMissionLotResultWindow>({{.gift_item_id = gems.ID, .quantity = gems.Amount}});
  });
  add("かけら一覧", [] { ShowWindow<LegionWeaponListWindow>(); });
  add("かけらの生成", [last] {
    // The second template argument picks the method that receives these arguments.
    ShowWindow<LegionWeaponDetailWindow, &LegionWeaponDetailWindow::InitForSlot>(
        last, AppConstData::Unit::Job::WARRIOR, 6, {});
  });
  add("報酬", [first, last, gems] {
    ShowWindow<LegionRewardWindow>("獲得報酬", {12000, {{first, 3}, {last, 1}}, {gems}});
  });
  // No window: it is built straight into the page below the buttons, and so shows without a click.
  Templates::Create<LegionWeaponGetContent>("LegionWeaponGetContent", page->object())
      ->SetLegionWeaponData("ライブハウス", 3, {{first.weapon_material_id, 2}, {last.weapon_material_id, 1}});
}
REGISTER Page("tour", [] { ShowTourWindows().Forget(); });
