// Pages with the icons and the shared widgets of the game.
#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Sample/EnterWorld.h"
#include "Sample/Page.h"
#include "Screens/Bag/BagItemSellDescriptionWindow.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/GoodsIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/MemoryIcon.h"
#include "Scripts/Common/Icon/MemorySeriesIconS.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstProfile.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Reward/GiftBalloon.h"
#include "Scripts/Common/Reward/MiniTextPopup.h"
#include "Scripts/Common/Reward/RewardBox.h"
#include "Scripts/Common/UI/BuffStatusView.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CharacterFilter.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UI/RichTextWithUpDownButton.h"
#include "Scripts/Common/UI/ScrollBannerUI.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UI/TextCountUpAnim.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/UserAccountSelectWindow.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

static Ptr<SceneObject> Surface(const char* name) {
  auto root = SceneObject::Create(name);
  root->Add<Element>();
  root->Add<Canvas>();
  auto back = Make::Box("Back", root, {.top = {255, 244, 250}, .bottom = {224, 236, 255}});
  back->Get<Element>()->Fill();
  auto page = Make::Line("Page", root, Direction::COLUMN, 12, Sides::Of(30, 20));
  page->Get<Element>()->Fill();
  return page->object();
}
template <class T>
static Ptr<T> Part(const char* name, Ptr<SceneObject> parent, const std::string& text = "") {
  auto part = SceneObject::Create(name, parent)->template Add<T>();
  BuildOwnLook(part, text);
  return part;
}

static Task<> BuildIcons() {
  co_await EnterSampleWorld();
  auto page = Surface("Icons");
  auto& master = MasterData::Inst();
  constexpr float scale = .73f;
  auto row = [&](const char* title) {
    auto line = Make::Line(title, page, Direction::ROW, 10);
    Make::Text("Title", line->object(), title, {.size = 24, .weight = Weight::BOLD, .color = Palette::DEEP})
        ->Get<Element>()
        ->wish.x = 120;
    return line->object();
  };
  auto gift = [&](Ptr<SceneObject> on, GiftType type, int id, int64_t amount, int d1 = 0, int d2 = 0,
                  bool up = false) {
    auto icon = GiftIcon::Create(on);
    icon->Init(GiftData(type, id, amount, d1, d2, false, up), scale);
    return icon;
  };
  auto idols = row("アイドル");
  int rank = 2;
  for (auto& unit : master.MASTER_UNIT_LIST)
    if (!unit.is_enemy && rank <= 13) {
      auto icon = UnitListIcon::Create(idols, scale);
      icon->Set(unit.unit_id, rank, rank * 17);
      ++rank;
    }
  auto marks = row("目印");
  int i = 0;
  for (auto& unit : master.MASTER_UNIT_LIST) {
    if (unit.is_enemy || i > 11) continue;
    auto icon = UnitListIcon::Create(marks, scale);
    icon->Set(unit.unit_id, 5, 40);
    if (i == 0) icon->SetSelectIndicatorActive(true);
    if (i == 1) icon->SetLockIndicatorActive(true);
    if (i == 2) icon->SetBgGrayOut(true);
    if (i == 3) icon->SetBadgeActive(true);
    if (i == 4) icon->SetSamePartyIndicatorActive(true);
    if (i == 5) icon->SetOtherPartyIndicatorActive(2);
    if (i == 6) icon->SetOnGrowthSyncIndicatorActive(true);
    if (i == 7) icon->SetMaxRankIndicatorActive(true);
    if (i == 8) icon->SetBlank(), icon->SetPlusIndicator(true);
    if (i == 9) icon->SetBlank();
    if (i == 10) icon->Set(unit.unit_id, 5, 40, false, 0, true);
    if (i == 11) icon->ShowUnitTotalPowerText(1234567);
    ++i;
  }
  auto items = row("アイテム");
  i = 0;
  for (auto& item : master.MASTER_ITEM_LIST)
    if (i++ < 12) gift(items, GiftType::ITEM, item.item_id, int64_t(std::pow(7, i)), 0, 0, i == 4);
  auto equipment = row("衣装");
  i = 0;
  for (auto& it : master.MASTER_EQUIPMENT_LIST)
    if (i++ % 7 == 0 && i < 84) gift(equipment, GiftType::EQUIP, it.equipment_id, i, i % 8, i % 6);
  auto others = row("その他");
  for (auto& it : master.MASTER_ARTIFACT_LIST) {
    ArtifactIcon::Create(others, scale)->Set(it.artifact_id, 3);
    break;
  }
  ArtifactIcon::Create(others, scale)->Set(0, 0);
  gift(others, GiftType::VIP_POINT, 0, 100);
  for (auto& it : master.MASTER_EVENT_BADGE_LIST) {
    gift(others, GiftType::BADGE, it.badge_id, 1);
    break;
  }
  for (auto& it : master.MASTER_FAVORITE_ICON_FRAME_LIST) {
    gift(others, GiftType::FAVORITE_ICON_FRAME, it.frame_id, 1);
    break;
  }
  for (auto& it : master.MASTER_HOTEL_INTERIOR) {
    gift(others, GiftType::INTERIOR, it.interior_id, 3);
    break;
  }
  gift(others, GiftType::ACHIEVEMENT_POINT, 0, 50);
  gift(others, GiftType::MUSIC, 1, 1);
  gift(others, GiftType::DREAM_TOUR_ENERGY, 0, 12345);
  for (auto& it : master.MASTER_MEMORY_LIST) {
    MemoryIcon::Create(others, scale)->Init(it.memory_id);
    break;
  }
  FavoriteIcon::Create(others)->Init(master.MASTER_UNIT_LIST.begin()->unit_id, 1);
  for (int level : {3, 35}) Part<VipIcon>("Vip", others)->SetVipImage(level);

  auto small = row("縮小");
  for (float s : {1.f, .6f, .4f}) {
    auto icon = ItemIcon::Create(small, s);
    icon->Init(master.MASTER_ITEM_LIST.begin()->item_id, 12345678);
    auto unit = UnitListIcon::Create(small, s);
    unit->Set(master.MASTER_UNIT_LIST.begin()->unit_id, 9, 180);
  }
  for (auto& series : master.MASTER_MEMORY_SERIES_LIST) {
    Part<MemorySeriesIconS>("Series", small)->Init(series.series_id);
    break;
  }
  auto balloon = Part<GiftBalloon>("Balloon", small);
  balloon->Get<Element>()->across = Place::CENTRE;
  balloon->InitView({GiftData(GiftType::ITEM, 1010001, 50), GiftData(GiftType::ITEM, 2050001, 20000)}, .5f);
  auto popup = Part<MiniTextPopup>("Popup", small);
  popup->Get<Element>()->across = Place::CENTRE;
  popup->Init("シャイニング", "アピールが20%アップ\\n(3回まで)");
  popup->Show();
  auto staging = Part<CongratulationsController>("Staging", page);
  staging->SetStagingType(CongratulationsController::StagingTypeEnum::LevelUp);
  staging->Play();
}
REGISTER Page("icons", [] { BuildIcons().Forget(); });

static Task<> BuildParts() {
  co_await EnterSampleWorld();
  auto page = Surface("Parts");
  auto& master = MasterData::Inst();
  auto columns = Make::Line("Columns", page, Direction::ROW, 24);
  columns->Get<Element>()->grow = 1;
  auto column = [&](const char* name, float width) {
    auto c = Make::Line(name, columns->object(), Direction::COLUMN, 16, Sides::All(24));
    c->Get<Element>()->wish.x = width;
    c->object()->Add<Image>()->look = Make::PanelLook();
    return c->object();
  };
  auto left = column("Left", 640), middle = column("Middle", 700), right = column("Right", 470);
  auto line = [](Ptr<SceneObject> on) { return Make::Line("Line", on, Direction::ROW, 14)->object(); };

  auto money = line(left);
  CurrencyViewExtensions::SetupByItem(Part<CurrencyView>("Gold", money), 2050001,
                                      CurrencyViewExtensions::OWNED, [] {});
  CurrencyViewExtensions::SetupByItem(Part<CurrencyView>("Gems", money), 1010001);
  auto costs = line(left);
  for (int64_t cost : {300, 1'200'000'000}) {
    auto view = Part<CurrencyCostView>("Cost", costs);
    view->SetIconImage(2050001);
    view->SetCurrencyText(cost, 120'000);
  }
  auto change = Part<CurrencyFluctuationView>("Change", left);
  change->SetItemIcon(1010001);
  change->Output(500, -20);
  auto sort = Part<DropDownUI>("Sort", left);
  sort->ConstructByStringList({"レベル", "レアリティ", "アイドル力", "入手順"});
  sort->SetItemSelected(1);
  Part<RichTextWithUpDownButton>("Count", left)->Init(0, 3, 99);
  Part<CheckBoxButton>("Check", left, "今日は表示しない")->Initialize(true);
  auto power = Make::Text("Power", left, "", {.size = 48, .weight = Weight::EXTRA, .color = Palette::PINK});
  auto count = power->object()->Add<TextCountUpAnim>();
  count->SetValue(1200);
  auto roll = Make::Button("Roll", left, "数字を増やす", Make::Face::WHITE);
  roll->clicked.Add(roll.get(), [count, n = 1200]() mutable { count->SetValue(n += 123456, true); });
  Part<BuffStatusView>("Buff", left)->Show("HP", 1500, 1650, false);
  Part<BuffStatusView>("Buff", left)->Show("クリティカル率", 12.5, 12.5, true);

  auto tab = Part<ToggleTab>("Tab", middle, "すべて,衣装,素材");
  tab->SetTabSelect(0);
  Part<CharacterFilter>("Filter", middle)->SetCharaFilter();
  auto banners = Part<ScrollBannerUI>("Banner", middle);
  auto banner = Make::Box("Item", banners->object(), BoxStyle::Flat({}));
  banner->radius = 20;
  banner->object()->SetActive(false);
  banners->Init(banner->object(), {652, 190}, 3);
  banners->Get<Element>()->wish = {652, 190};
  banners->Show<Image>(std::vector{1, 2, 3, 4}, [](Image& banner, int number) {
    banner.address = Format("Banner/gacha_{0:D3}.png", number);
  });
  auto boxes = line(middle);
  boxes->Get<Flow>()->spacing.x = 60;
  for (int i = 0; i < 4; ++i) {
    auto box = Part<RewardBox>("Box", boxes);
    box->TextPoint()->text = std::to_string((i + 1) * 25);
    box->SetRewardList({GiftData(GiftType::ITEM, 1010001, 50), GiftData(GiftType::ITEM, 2050001, 20000)},
                       .5f);
    box->SetAcquirableRewardWindowOpenAction();
    box->ObjGray()->SetActive(i == 0);
    if (i == 1) box->PlayAnime(RewardBox::BoxAnimation::Move);
  }
  auto goods = line(middle);
  for (int i = 0; i < 2; ++i) {
    auto icon = Part<GoodsIcon>("Goods", goods);
    icon->SetItemNameText(i ? "レッスンノート" : "ジェム");
    GiftIcon::Create(icon->GoodsIconRoot())->Init(GiftData(GiftType::ITEM, i ? 2050002 : 1010001, 100), .85f);
    icon->SetPaymentIcon(2050001).Forget();
    icon->SetPaymentAmountText(2050001, i ? 1'200'000'000 : 1500, false);
    icon->SetLimitText(i ? 0 : 3, 5);
    icon->SetSaleView(i ? 0 : 30);
    icon->ShowBadgeView(i == 0);
    icon->ShowRootBoughtView(i == 1);
  }
  auto figure = Part<SimpleUiSkeletonView>("Figure", goods);
  figure->Get<Element>()->wish = {150, 344};
  figure->Show(master.MASTER_UNIT_LIST.begin()->unit_id, SimpleUiSkeletonView::SD_MOTION_STEP_S).Forget();

  auto windows = line(middle);
  auto open = [&](const char* name, std::function<void()> show) {
    auto button = Make::Button(name, windows, name, Make::Face::WHITE);
    button->Get<Element>()->least.x = 0;
    button->Get<Flow>()->padding = Sides::Of(16, 0);
    button->object()->Find("Text")->Get<Label>()->fontSize = 26;
    button->clicked.Add(button.get(), std::move(show));
  };
  open("サーバー", [] { ShowWindow<UserAccountSelectWindow>(UserAccountSelectWindow::Mode::Option); });
  open("アイテム", [] { ShowWindow<BagItemSellDescriptionWindow>(2050002, 1234); });
  open("報酬", [] {
    ShowRewards(
        {.added = {GiftData(GiftType::ITEM, 1010001, 50)}, .sent = {GiftData(GiftType::ITEM, 2050001, 9)}});
  });
  open("アイドル", [] { UnitDetailWindow::Create(MasterData::Inst().MASTER_UNIT_LIST[0].unit_id, 5, 1); });

  auto scroll = SceneObject::Create("List", right)->Add<ScrollView>();
  Make::Dress(*scroll, Direction::COLUMN, 10);
  scroll->Get<Element>()->grow = 1;
  auto list = scroll->object()->Add<CachedVerticalList>();
  Interface::LayOut();
  list->Init(Templates::Get("UnitListIcon"), {128, 128}, {12, 12}, 3);
  std::vector<int> ids;
  for (auto& unit : master.MASTER_UNIT_LIST)
    for (int copy = 0; copy < 5 && !unit.is_enemy; ++copy) ids.push_back(unit.unit_id);
  list->IsPlayingAnimation = true;
  list->Show<UnitListIcon>(ids, [](UnitListIcon& icon, int id, int i) { icon.Set(id, i % 12 + 2, i + 1); });
}
REGISTER Page("parts", [] { BuildParts().Forget(); });
